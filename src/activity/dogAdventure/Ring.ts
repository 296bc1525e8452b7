/*
 * Draws what can be found at each place around the dog and runs the wheel that picks one out. The
 * place to stop at is handed in by the caller; nothing is drawn by lot here. A stage is drawn
 * once, and the callback of a spin runs when the wheel reports its end. Places are counted from 0
 * throughout.
 */
import { GOLD_BOX, SILVER_BOX } from '#config/TextId';
import { getTextById } from '#config/texts';
import { clock, type Image, type Label, type Node, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { TurnTable } from '#ui/TurnTable';
import { DogAdventureMgr } from './DogAdventureMgr';
import { BoxType } from './enums';

type Page = ui.game.operatingActivities.DogAdventure.DogAdventureMainUI;

/** In places per second. */
const SPEED = 60;
/** The food pictures, each from this share of a search's price on. */
const HEAPS = [
  [20, 'icon_dogfood03'],
  [10, 'icon_dogfood02'],
  [0, 'icon_dogfood01'],
] as const;

/** The places around the dog, at one of which a search ends. */
export class Ring {
  private readonly wheel: TurnTable;
  /**
   * The stage now drawn; 0 means that none has been drawn yet.
   */
  private stage = 0;
  private ended: (() => void) | null = null;

  constructor(private readonly page: Page) {
    this.wheel = new TurnTable(page);
    this.wheel.setTurntableItem(page.boxGoods.children);
    // The pond consists of the indices themselves, so drawing [3] ends at place 3.
    this.wheel.setPond(page.boxGoods.children.map((_, i) => i));
    this.wheel.on('EVENT_END_REWARD', page, () => {
      // The callback is cleared before it runs, so it can start the next spin without having the
      // new callback wiped out.
      const { ended } = this;
      this.ended = null;
      ended?.();
    });
  }

  /** Draws the places of a stage. The one that has become richer pops up. */
  show(stage: number): void {
    if (stage === this.stage) return;
    const mgr = DogAdventureMgr.getInstance();
    // Read before the stage is overwritten. On the first drawing nothing has changed before the
    // player's eyes, so nothing pops up.
    const richer = this.stage > 0 ? mgr.getDiffRewardIndexWithLastLevel(stage) : -1;
    this.stage = stage;
    for (const [i, { contentID }] of mgr.getDogAdventureRewardPoolData(stage).entries()) {
      const place = this.place(i);
      // A negative contentID is a box, its type being the number without the sign: -2 is type 2.
      // Others are food.
      const isBox = contentID < 0;
      const part = (name: string) => place.getChildByName<Image>(name)!;
      part('Treasure').visible = isBox;
      part('textGift').visible = isBox;
      part('goods').visible = part('labNum').visible = !isBox;
      if (isBox) showBox(place, -contentID);
      else showFood(place, contentID);
    }
    if (richer < 0) return;
    const place = this.place(richer);
    // After 400 ms the place jumps to one and a half times its size and bounces back within 700
    // ms.
    clock.once(400, place, () => tween(place.scale(1.5), { scaleX: 1, scaleY: 1 }, 700, 'bounceOut'));
  }

  /** Lets the search run around the ring and end at a place, from 0. */
  spin(index: number, ended: () => void): void {
    // One callback is kept at a time, so a spin must have ended before the next begins.
    this.ended = ended;
    this.wheel.draw([index], SPEED);
  }

  place(index: number): Node {
    return this.page.boxGoods.children[index]!;
  }
}

function showBox(place: Node, type: BoxType): void {
  const skin = DogAdventureMgr.getInstance().getTreasureBoxSkin(type);
  place.getChildByName<Image>('Treasure')!.skin = skin;
  place.getChildByName<Label>('textGift')!.text = getTextById(type === BoxType.GOLD ? GOLD_BOX : SILVER_BOX);
}

function showFood(place: Node, contentID: number): void {
  // The heaps are ordered from the largest down, since the first match wins: 12 misses 20 and
  // takes the row of 10. The row of 0 catches the rest, as negative values never get here.
  const heap = HEAPS.find(([from]) => contentID >= from)![1];
  const skin = ResManager.getResDir(`operatingActivities/dogAdventure/${heap}.png`);
  place.getChildByName<Image>('goods')!.skin = skin;
  // The contentID counts tenths of a search's price, so 5 reads 50%.
  place.getChildByName<Label>('labNum')!.text = `${contentID * 10}%`;
}
