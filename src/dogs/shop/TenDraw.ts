/*
 * Plays the results of a ten draw on the shop page. Calling show resets the panel and drops the
 * gift in; once it has landed, autoOpen sends out one dog after another, and a tap on the gift
 * sends one too. Both go through openNext and share openedCount, so no dog comes out twice. When
 * the last opening ends, boxOpened brings up the buttons, and confirm closes the panel and shows
 * what sold dogs have brought.
 */
import { type ItemAmount, mergeItems } from '#config/items';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, type Image, type Point, Timeline } from '#engine';
import type * as ui from '#ui/pages';
import { ShowRewardsSet } from '#ui/reward/list/ShowRewardsView';
import { showDogTile } from '../components/showDogTile';
import { PetQualificationScoreType as Grade } from '../model/enums';
import type { PetBreedInfo } from '../model/wire';

const FRAME = ANI_FRAME_INTERVAL;
/**
 * Automatic opening runs at six times the speed of a tap.
 */
const AUTO_SPEED = 6;
const AUTO_DELAY_MS = 200;
/**
 * As long as a box flies at normal speed, 5 frames to appear and 10 to travel. At automatic speed
 * the boxes follow each other every 2.5 frames.
 */
const BOX_MS = 15 * FRAME;

/** Presents a ten draw: its dogs fly out of the gift one by one, by themselves or on a tap. */
export class TenDraw {
  private dogs: readonly PetBreedInfo[] = [];
  private openedCount = 0;
  /** What the dogs that were sold for lack of room have brought since the last confirmation. */
  private soldItems: ItemAmount[] = [];
  /**
   * Read from the layout once, because fly moves the boxes to the gift and needs to know where to
   * send them back.
   */
  private readonly homes: readonly Point[];
  /**
   * In order of rarity, which openNext uses as the index.
   */
  private readonly openings: readonly Timeline[];

  constructor(private readonly page: ui.game.petBreed.DogShopUI) {
    this.homes = page.boxDogs.children.map(({ x, y }) => ({ x, y }));
    this.openings = [page.tenbox_bai, page.tenbox_zi, page.tenbox_caihong];
    page.gift.onClick(page, () => this.openNext(1), { throttle: BOX_MS });
    page.btnConfirm.onClick(page, () => this.confirm());
    for (const [i, box] of page.boxDogs.children.entries())
      box.onClick(page, () => this.openCard(i), { throttle: 1000 });
    for (const opening of this.openings) opening.on('complete', page, () => this.boxOpened());
    page.tenbox_open.on('complete', page, () => {
      page.tenbox_daiji.play(0, true);
      clock.once(AUTO_DELAY_MS, page, this.autoOpen);
    });
    page.tenbox_close.on('complete', page, () => {
      page.tenBox.visible = false;
      page.btn_back.visible = true;
    });
  }

  show(dogs: readonly PetBreedInfo[]): void {
    const { page } = this;
    // Dogs beyond the number of places in the layout are dropped.
    this.dogs = dogs.slice(0, this.homes.length);
    this.openedCount = 0;
    page.tenBox.visible = true;
    page.btn_back.visible = page.tenPriceBox.visible = page.tenBox.disabled = false;
    // The panel is used again for a further draw, so the boxes and lights of the last one must be
    // hidden first.
    for (const node of [...page.boxDogs.children, ...page.boxLights.children]) node.visible = false;
    for (const [i, dog] of this.dogs.entries()) showDogTile(page.boxDogs.children[i]!, dog);
    page.tenbox_open.play();
    notify('PLAY_EFFECT', 'ui_box_show');
    // With no dogs no opening would ever play, and so nothing would bring up the buttons.
    if (dogs.length === 0) this.boxOpened();
  }

  addSellDogItem(items: readonly ItemAmount[]): void {
    // Several draws may pass before the player confirms, so equal items are added up across them.
    this.soldItems = mergeItems([...this.soldItems, ...items]).sort((a, b) => a.type - b.type);
  }

  /**
   * An arrow function, since the clock calls it with the page as its caller. It schedules itself
   * again until openNext finds no dog left.
   */
  private readonly autoOpen = (): void => {
    if (this.openNext(AUTO_SPEED)) clock.once(BOX_MS / AUTO_SPEED, this.page, this.autoOpen);
  };

  /** Returns false if every box is open. */
  private openNext(speed: number): boolean {
    const dog = this.dogs[this.openedCount];
    if (!dog) return false;
    // Grades up to S give 0, the plainest opening, and everything from SSS up shares the last one.
    const rarity = Math.max(0, Math.min(dog.evaluate, Grade.SSS) - Grade.S);
    this.page.tenbox_daiji.reset();
    // At automatic speed the next box starts before the previous opening has ended, so that one is
    // cut off.
    for (const opening of this.openings) opening.reset();
    this.openings[rarity]!.rate = speed;
    this.openings[rarity]!.play();
    notify('PLAY_EFFECT', 'ui_box_open_01');
    if (dog.evaluate >= Grade.SSS)
      clock.once((6 * FRAME) / speed, this.page, () => notify('PLAY_EFFECT', 'ui_box_super_open'));
    // The count goes up at once, not on landing, so that a quick second call takes the next dog.
    this.fly(this.openedCount++, rarity, FRAME / speed);
    return true;
  }

  /** The light of a rare dog stays behind its box. */
  private fly(index: number, rarity: number, frame: number): void {
    const { boxDogs, boxLights, gift } = this.page;
    const [box, light] = [boxDogs.children[index]!, boxLights.children[index] as Image];
    Object.assign(box, { visible: true, x: gift.x, y: gift.y, scaleX: 0.2, scaleY: 0.2, alpha: 0 });
    Object.assign(light, {
      visible: true,
      alpha: 0,
      rotation: 0,
      skin: `game/effect/${['glow', 'glow_purple', 'rays'][rarity]}.png`,
    });
    // Only the box follows the speed. At automatic speed it lands after 2.5 frames, but its light
    // still takes 3 frames to flash and 15 to settle. A rarity of 0 fades that light out again;
    // higher ones keep it lit.
    const flight = new Timeline(this.page)
      .append(box, { alpha: 1 }, 5 * frame)
      .append(box, { ...this.homes[index], scaleX: 1, scaleY: 1 }, 10 * frame, 'backOut')
      .append(light, { alpha: 1 }, 3 * FRAME)
      .append(light, { alpha: Math.min(rarity, 1), rotation: 90 }, 15 * FRAME, 'quadOut');
    // A box in flight must not catch the taps that are meant for the gift.
    box.mouseEnabled = false;
    flight.play().once('complete', flight, () => {
      box.mouseEnabled = true;
      flight.destroy();
    });
  }

  private boxOpened(): void {
    const { page } = this;
    // While dogs remain, the gift goes back to its idle swing.
    if (this.openedCount < this.dogs.length) return void page.tenbox_daiji.play(0, true);
    page.tenPriceBox.visible = true;
    page.tenbox_over.play();
  }

  private openCard(index: number): void {
    // One layer above the shop, which would otherwise cover the dog's page.
    notify('SHOW_ADULT_PET_INFO', [{ ownerId: '', breedInfo: this.dogs[index]! }, this.page.zOrder + 1]);
  }

  private confirm(): void {
    // Blocks a second press while the panel fades; the next show lifts it.
    this.page.tenBox.disabled = true;
    this.page.tenbox_close.play();
    notify('PLAY_EFFECT', 'ui_hint');
    // Taking the items out as they are handed over keeps them from being shown again at the next
    // confirmation.
    if (this.soldItems.length > 0) ShowRewardsSet(this.page, '', this.soldItems.splice(0));
  }
}
