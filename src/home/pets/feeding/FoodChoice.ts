/*
 * Lets the player choose amounts of the foods on offer and keeps the total cost up to date.
 * `counts` runs parallel to `foods` and to the boxes, so one index means the same food in all
 * three. The plus and minus buttons go through `change`, and the mediator reads `chosen` when the
 * meal is served.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FOOD_LIMIT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { Meal, Portion } from '../wire';

type Page = ui.game.home.Petsystem.PetFeedingUI;

const COST_COLORS = { short: '#f4492d', enough: '#ba5430' };

/**
 * Gives an empty path for a food that isn't in the table.
 */
export function foodIcon(type: number): string {
  const row = getGeneralConfig('pet/pet_feed_food')?.[type];
  return row ? ResManager.getResDir(row.cIcon) : '';
}

/** The foods on offer, and how many of each the player has chosen. */
export class FoodChoice {
  private readonly boxes;
  private readonly counts: number[];

  constructor(
    private readonly page: Page,
    private readonly foods: Meal['food_info'],
  ) {
    // The page has six boxes. With four foods, the last two boxes are hidden and get no click
    // handlers.
    this.boxes = ([1, 2, 3, 4, 5, 6] as const).map((n) => page[`boxReward${n}`]);
    this.counts = foods.map(() => 0);
    for (const [i, box] of this.boxes.entries()) {
      const food = foods[i];
      box.visible = food !== undefined;
      if (!food) continue;
      box.getChildByName('imgGoods').skin = foodIcon(food.type);
      box.getChildByName('priceNum').text = makeSplitNumberText(food.price);
      box.getChildByName('btnAdd').onClick(page, () => this.change(i, 1));
      box.getChildByName('btnLess').onClick(page, () => this.change(i, -1));
    }
    this.updateCostNum();
  }

  /**
   * With counts of 0, 2 and 1, the first food is left out and the other two are sent with their
   * amounts.
   */
  get chosen(): Portion[] {
    return this.foods
      .map(({ type }, i) => ({ type, amount: this.counts[i]! }))
      .filter(({ amount }) => amount > 0);
  }

  /** Leaves only the chosen foods on the table. */
  hideUnchosen(): void {
    // A box without a food has no count, which compares as false, so its picture is hidden as
    // well.
    for (const [i, box] of this.boxes.entries()) box.getChildByName('imgGoods').visible = this.counts[i]! > 0;
  }

  /**
   * Keeps each count between 0 and the amount on offer. At 3 of 3, another plus gives the tip and
   * the error sound and leaves the count at 3; a minus at 0 gives just the sound.
   */
  private change(index: number, by: number): void {
    const count = this.counts[index]! + by;
    const isTooMuch = count > this.foods[index]!.amount;
    if (isTooMuch) tip(FOOD_LIMIT, '__add_food_limit');
    if (isTooMuch || count < 0) return notify('PLAY_EFFECT', 'common_error');
    const box = this.boxes[index]!;
    notify('PLAY_EFFECT', 'common_click');
    this.counts[index] = count;
    box.getChildByName('labelNum').text = count;
    // Lifts the picture to 2 and lets it drop back to 14, its place in the page's layout. Changing
    // that `y` there means changing it here.
    tween(Object.assign(box.getChildByName('imgGoods'), { y: 2 }), { y: 14 }, 300, 'bounceOut');
    this.updateCostNum();
  }

  /**
   * Two foods at 20 and one at 50 cost 90. The number turns red when that is more than the
   * player's coins; an exact match still counts as enough.
   */
  private updateCostNum(): void {
    const { costNum } = this.page;
    const cost = this.foods.reduce((sum, { price }, i) => sum + price * this.counts[i]!, 0);
    costNum.text = makeSplitNumberText(cost);
    costNum.color = cost > PlayerProxy.getCurPlayerProxy().bag.coin ? COST_COLORS.short : COST_COLORS.enough;
  }
}
