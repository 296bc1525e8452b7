/*
 * Runs the wardrobe tab, where the player picks two identical clothes and composes them. Every
 * change of the picks goes through `setPicks`, which redraws the slots, the hint, the model and
 * the grid together. A composition ends only when both its animation is over and a new wardrobe is
 * there, in whichever order they come; `showClothesCompose` is where the two meet.
 */
import { GameLanguage } from '#config/GameLanguage';
import { OUTFIT_AT_TOP_LEVEL, PICK_ANOTHER, PICK_TWO } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Image, Label } from '#engine';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { ClothesDraws } from '../ClothesDraws';
import { type Clothes, clothesRow, getBorderRes, Wardrobe } from '../Wardrobe';

type Page = ui.game.petBreed.dogClothesShopUI;

const COLUMNS = 5;
/**
 * Five full rows, so a small wardrobe still shows a filled grid of empty places.
 */
const LEAST_PLACES = 25;

/** The wardrobe tab: all clothes in a grid, of which two identical ones can be composed into a better one. */
export class WardrobePanel {
  private clothes: readonly Clothes[] = [];
  /** The grid positions that are picked: at most two, with the same clothes. */
  private picks: number[] = [];
  /** The composition whose animation is playing, or whose wardrobe hasn't arrived yet. */
  private composed: { id: number; done: () => void } | null = null;

  constructor(private readonly page: Page) {
    page.slot1.onClick(page, () => this.setPicks([]));
    // Emptying the second slot keeps the first pick, whereas emptying the first slot clears both.
    page.slot2.onClick(page, () => this.setPicks(this.picks.slice(0, 1)));
    page.btnCompose.onClick(page, () => this.onComposeItem());
    page.compose.on('complete', page, () => this.endCompose());
    this.setPicks([]);
  }

  /** Takes over the current wardrobe, unless the compose animation is playing. */
  showClothesCompose(): void {
    const clothes = Wardrobe.getInstance().getWardrobeInfo()?.clothes;
    // The array is compared by identity, so the same array counts as no news. A wardrobe that
    // arrives during the animation isn't lost, because `endCompose` calls this again.
    if (!clothes || clothes === this.clothes || this.page.compose.isPlaying) return;
    const { composed } = this;
    this.clothes = clothes;
    this.composed = null;
    // Picks the composed clothes right away if they can be composed further, so that only a
    // partner is missing. Without a composition no type matches, and the picks are cleared.
    const again = clothes.findIndex(({ type }) => type === composed?.id && clothesRow(type)!.iLevelUp > 0);
    this.setPicks(again >= 0 ? [again] : []);
    // Runs last, when the new wardrobe is already drawn and `composed` is free for another
    // composition.
    composed?.done();
  }

  /** `done` runs once the animation has ended and the new wardrobe is shown. */
  playCompose(id: number, done: () => void): void {
    this.composed = { id, done };
    // Hidden so that no second composition can be started from the button during the animation.
    this.page.btnCompose.visible = false;
    this.page.compose.play();
    notify('PLAY_EFFECT', 'ui_dog_levelup');
  }

  /**
   * Empties the slots before looking for the new wardrobe. If that hasn't arrived, `composed`
   * stays set and a later `showClothesCompose` finishes the job.
   */
  private endCompose(): void {
    this.page.compose.reset();
    this.setPicks([]);
    this.showClothesCompose();
  }

  private get picked(): Clothes | undefined {
    // Without a pick the index is -1, which reads as undefined.
    return this.clothes[this.picks[0] ?? -1];
  }

  private chooseComposeType(clothes: Clothes, index: number): void {
    const { picks, picked } = this;
    if (this.page.compose.isPlaying || (picked && picked.type !== clothes.type)) return;
    // Clothes at the top level can't be picked, but the tap still shows them on the model.
    if (clothesRow(clothes.type)!.iLevelUp <= 0) {
      this.drawModel(clothes);
      // Drops the tapped pick and those after it: with picks 4 and 7, tapping 7 leaves 4, and
      // tapping 4 leaves none. This matches the slots.
      tip(OUTFIT_AT_TOP_LEVEL);
    } else if (picks.includes(index)) this.setPicks(picks.slice(0, picks.indexOf(index)));
    else if (picks.length < 2) this.setPicks([...picks, index]);
  }

  private setPicks(picks: number[]): void {
    const { slot1, slot2, labTip, btnCompose } = this.page;
    this.picks = picks;
    for (const [i, slot] of [slot1, slot2].entries()) showClothes(slot, this.clothes[picks[i] ?? -1]);
    btnCompose.visible = picks.length === 2;
    labTip.visible = !btnCompose.visible;
    labTip.text = GameLanguage.getTextById(picks.length > 0 ? PICK_ANOTHER : PICK_TWO);
    this.drawModel(this.picked);
    this.drawGrid();
  }

  private drawGrid(): void {
    const { page, picks, picked } = this;
    // The handler captures the picks of this draw, so it is set anew before the array is assigned.
    const list = page.listClothes.onRender(page, (cell, clothes: Clothes | null, index) => {
      const tile = cell.getChildByName('tile');
      showClothes(tile, clothes ?? undefined);
      if (!clothes) return;
      const isPicked = picks.includes(index);
      // Another piece of the picked type, while one slot is still free. Once two are picked there
      // are no candidates left, and every other tile is locked.
      const isCandidate = clothes.type === picked?.type && !isPicked && picks.length < 2;
      tile.getChildByName('imgSelected').visible = isPicked;
      tile.getChildByName('imgRed').visible = isCandidate;
      tile.getChildByName('imgLock').visible = !!picked && !isPicked && !isCandidate;
      tile.alpha = tile.getChildByName('imgLock').visible ? 0.55 : 1;
      tile.onClick(page, () => this.chooseComposeType(clothes, index));
    });
    // Rounds up to whole rows: 12 clothes give 25 places, and 27 give 30. The places beyond the
    // clothes hold null and show only the empty place.
    const length = Math.max(LEAST_PLACES, Math.ceil(this.clothes.length / COLUMNS) * COLUMNS);
    list.array = Array.from({ length }, (_, i) => this.clothes[i] ?? null);
  }

  /**
   * Without clothes, the hanger takes the place of the dog.
   */
  private drawModel(clothes?: Clothes): void {
    const { imgModel, imgHanger, labModel } = this.page;
    imgModel.visible = !!clothes;
    imgHanger.visible = !clothes;
    labModel.text = clothes ? `${clothes.name.slice(2)} +${makeSplitNumberText(clothes.price)}` : '';
    if (!clothes) return;
    imgModel.showDog(clothes.pet_type, clothes.type);
    imgModel.showEffect();
  }

  private onComposeItem(): void {
    const { btnCompose, listClothes, slot1, slot2, tabDraw } = this.page;
    // Also ensures that `picked` is defined for the call below.
    if (this.picks.length < 2) return;
    ClothesDraws.getInstance().composePetClothes(this.picked!.type, [
      btnCompose,
      listClothes,
      slot1,
      slot2,
      tabDraw,
    ]);
  }
}

/**
 * Fills a slot or a grid tile alike, and hides it when there are no clothes to show.
 */
function showClothes(tile: Image, clothes?: Clothes): void {
  tile.visible = !!clothes;
  if (!clothes) return;
  tile.skin = getBorderRes(clothes.level);
  tile.getChildByName<Image>('imgItem')!.skin = clothes.icon;
  tile.getChildByName<Label>('labLevel')!.text = `Lv${clothes.level}`;
}
