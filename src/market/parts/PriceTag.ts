/*
 * Fills the price box of an offer, which has one buy button for cash and one for gems. The
 * constructor ties both buttons to the same callback, and `show` then reveals the one that matches
 * the price type. `show` sets each part afresh, so one tag can be given other goods later.
 */
import type * as ui from '#ui/pages';
import type { Price } from '../tables';

export type PriceTagNode = ui.game.shop.Gift_packageUI['boxPrice'];

/** The buy button of goods, with their price, former price and discount. */
export class PriceTag {
  constructor(
    readonly node: PriceTagNode,
    buy: () => void,
    throttle = 500,
  ) {
    for (const name of ['btnBuy', 'btnBuyGEMS'] as const)
      node.getChildByName(name).onClick(node, buy, { throttle });
  }

  /** Goods without a discount text show no price, unless `alwaysPriced`. */
  show({ cPriceType, cPrice, cOriPrice = '', cDiscountShow = '' }: Price, alwaysPriced = false): void {
    const { node } = this;
    const isPriced = alwaysPriced || cDiscountShow !== '';
    for (const [name, type] of [
      ['btnBuy', 'CASH'],
      ['btnBuyGEMS', 'GEMS'],
    ] as const) {
      const button = node.getChildByName(name);
      button.visible = cPriceType === type;
      button.getChildByName('labPrice').text = isPriced ? cPrice : '';
    }
    const [old, line, off] = [
      node.getChildByName('labPriceold'),
      node.getChildByName('imgLine'),
      node.getChildByName('boxOFF'),
    ];
    old.text = cOriPrice;
    // The line is measured from the old price, so that text must be set first. A text 80 wide gets
    // a line of 90.
    line.width = old.textWidth + 10;
    old.visible = line.visible = isPriced && cOriPrice !== '';
    off.visible = cDiscountShow !== '';
    off.getChildByName('labOffNum').text = cDiscountShow;
  }
}
