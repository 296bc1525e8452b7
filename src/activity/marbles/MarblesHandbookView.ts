import { externalTextId, type TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock, type Label, tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { wayBetween } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { pickOne } from '#util/random';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { showRoundTime } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { Bag } from './Bag';
import { Landing } from './Landing';
import { MarblesHandbookMediator } from './MarblesHandbookMediator';
import { args, marbles } from './marbles';
import { Shop } from './Shop';
import type { MarbleShop } from './wire';

const SAY_MS = 5000;
const FILL_MS = 300;

/** The shop for donuts in capsules, and the player's bag, where three equal ones merge. */
export class MarblesHandbookView extends ui.game.operatingActivities.MarblesHandbook.MarblesHandbookUI {
  static readonly mediator = MarblesHandbookMediator;

  onBuy: (slot: number) => void = () => {};
  /** Runs when the player taps a marble in the shop, or in a cell of the bag. */
  onLook: (id: number, cell?: number) => void = () => {};
  readonly shop = new Shop(this, {
    buy: (slot) => this.onBuy(slot),
    look: (id) => this.onLook(id),
  });
  readonly bag = new Bag(this, (cell) => this.onLook(marbles().bag!.bag_items[cell]!, cell));
  readonly landing = new Landing(this, this.bag);

  override init(): void {
    super.init();
    showRoundTime(this.seasonTime, Little_Activity_Id.marbles_handbook);
    this.cat_loop.play(0, true);
    clock.loop(SAY_MS, this, this.updateCatSay);
    this.updateCatSay();
  }

  updateCoins(): void {
    this.coinNum.text = makeSplitNumberText(PlayerProxy.getCurPlayerProxy().bag.coin);
  }

  updateView(): void {
    this.updateCoins();
    const { shop, bag, score } = marbles();
    if (shop) this.updateViewRefresh(shop);
    // The prices depend on the bag, and a marble that is bought lands in it.
    if (shop && bag) this.shop.show(shop);
    if (bag) this.bag.show(bag);
    if (score) this.textScore.text = makeSplitNumberText(score.score);
  }

  /** Lets stars fly from the cell of a sold marble to the score. */
  flyStars(cell: number): void {
    const way = wayBetween(this, this.bag.cell(cell), this.textScore);
    const look = { itemNum: 5, itemScale: 0.6, offScaleX: 0.6, offScaleY: 0.6, fadeScale: 0 };
    notify('FLY_IMG', { parent: this, ...way, ...look, resUrl: 'icons/star.png' });
    notify('PLAY_EFFECT', 'ui_bluestar_end');
  }

  /** The refreshes so far towards a free marble. */
  private updateViewRefresh({ reward_refreshed_cnt: count }: MarbleShop): void {
    const needed = args()?.MARBLES_UNIVERSAL_HOODLE_REQUIRED ?? 1;
    const isReady = count >= needed;
    const [bar, value] = [this.marbleScoreProgress, Math.min(1, count / needed)];
    this.marbleScore.text = `${count}/${needed}`;
    if (bar.value < value) tween(bar, { value }, FILL_MS, 'linearNone');
    else bar.value = value;
    this.boxFreeDonut.gray = !isReady;
    if (isReady) this.get_target.play(0, true);
    else this.get_target.reset();
  }

  private updateCatSay(): void {
    const id = pickOne(args()?.MARBLES_CAT_CALLOUT ?? [0]);
    this.boxTell.getChildByName<Label>('text')!.text = getTextById(externalTextId(id) as TextId);
    tween(this.boxTell.scale(0.9), { scaleX: 1, scaleY: 1 }, 200, 'backOut');
  }
}
