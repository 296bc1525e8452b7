/*
 * Draws the upper part of a pet's page from the pet's record and the config tables. show picks the
 * pet and renders everything; after that, notifications redraw just the name or the love bar for
 * the pet last shown. The figure is built on first need and then kept in its holder.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PetID } from '#player/records/homePet';
import { createSkeletonByResurl } from '#res/animation/createSkeleton';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import { homePets } from '../../requests';
import { getPetAniConfig } from '../../tables';
import { getPetExpConfig } from '../../travel/tables';
import { LoveBar } from './LoveBar';
import type { PetPage } from './PetPage';

/** `ground` is the height of the pet's feet, as a part of its holder's. */
const FIGURES = {
  dog: {
    file: 'ani/petAni/DogAnim/chaiquan/chaiquan.sk',
    holder: 'dog',
    ground: 5 / 6,
    scale: 0.58,
    animation: 0,
  },
  cat: {
    file: 'ani/petAni/CatAnim/gray/huimao.sk',
    holder: 'banner_bg',
    ground: 3 / 4,
    scale: 0.7,
    animation: 1,
  },
} as const;

/** A pet's figure, name, variety and love, kept in line with its record. */
export class PetHeader {
  private petId = '';
  private readonly love: LoveBar;

  constructor(private readonly page: PetPage) {
    this.love = new LoveBar(page);
    page.btnName.onClick(page, () => this.onBtnName(), { throttle: 500 });
    listen(page, {
      PET_CHANGE_NAME: () => this.doPetNameRender(),
      PET_DATA_CHANGE_NOTIFY: () => this.doPetLevelExpRender(),
    });
  }

  show(petId: string): void {
    // Another pet's values are set at once. For the same pet the bar runs on from what it last
    // showed, so love gained while the page was hidden is seen to grow.
    if (petId !== this.petId) this.love.reset();
    this.petId = petId;
    this.doPetNameRender();
    this.doPetLevelExpRender();
    this.doPetSkeletonRender();
  }

  private doPetNameRender(): void {
    this.page.petName.text = homePets().getPetName(this.petId);
    this.page.labelVariety.text = getPetAniConfig()[this.petId]?.cName ?? '';
  }

  private doPetLevelExpRender(): void {
    const pet = homePets().getPetData(this.petId);
    // Without a record the bar is left as it is.
    if (pet) this.love.doLevelChange(pet.level, pet.exp, getPetExpConfig()[this.petId]);
  }

  private doPetSkeletonRender(): void {
    // Both holders are hidden first, since the page may have shown the other pet. On a weak device
    // it stays that way, and no skeleton is loaded.
    this.page.dog.visible = this.page.banner_bg.visible = false;
    if (checkPerformanceLevelLow()) return;
    const { file, holder, ground, scale, animation } =
      this.petId === PetID.DEFAULT_CAT ? FIGURES.cat : FIGURES.dog;
    const box = this.page[holder];
    box.visible = true;
    // A holder with a child already has its figure; going on would add another on each show.
    if (box.children.length > 0) return;
    const skeleton = createSkeletonByResurl(file, box);
    // The holders in the header layout differ in height, and ground evens that out: 344 * 5/6 and
    // 382 * 3/4 both put the feet near 287.
    Object.assign(skeleton, { x: box.width / 3, y: box.height * ground, scaleX: scale, scaleY: scale });
    skeleton.play(0, true, animation);
  }

  private onBtnName(): void {
    // The two notifications differ in payload: the home scene's takes the bare id, the other an
    // object with the id as its type.
    if (getRunningScene()?.sceneType === SceneEnum.HOME_SCENE) notify('SHOW_PET_NAME_VIEW', this.petId);
    else notify('SHOW_TRADITION_PET_NAME_VIEW', { type: this.petId });
    notify('PLAY_EFFECT', 'common_click');
  }
}
