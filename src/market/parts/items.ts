/*
 * Lays out up to four items in a fixed row of slots, and hides the slots that have no item.
 */
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';

export type ItemRowNode = ui.game.shop.Gift_packageUI['boxItems'];

export interface ShownItem {
  bgSkin: string;
  amount: number | string;
}

const SLOTS = ['boxGoods01', 'boxGoods02', 'boxGoods03', 'boxGoods04'] as const;

/** Centres the items in a row. `isDone` ticks them as received. */
export function showItems(row: ItemRowNode, items: readonly ShownItem[], isDone = false): void {
  const step = row.height * 1.1;
  // The gap after the last item doesn't count. In a row 500 wide and 100 high, two items have a
  // step of 110, so `left` is (500 - 220 + 110 - 100) / 2 = 145.
  const left = (row.width - Math.min(items.length, SLOTS.length) * step + step - row.height) / 2;
  for (const [i, name] of SLOTS.entries()) {
    const [slot, item] = [row.getChildByName(name), items[i]];
    slot.visible = item !== undefined;
    if (!item) continue;
    const { bgSkin, amount } = item;
    slot.x = left + i * step;
    slot.getChildByName('imgGold').skin = ResManager.getResDir(bgSkin);
    slot.getChildByName('goodsNum').text = makeSplitNumberText(amount);
    slot.getChildByName('iconDone').visible = isDone;
  }
}
