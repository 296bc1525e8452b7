import { getItemIcon, type ItemAmount } from '#config/items';
import type { Image, Label, Node } from '#engine';
import { ResManager } from '#res/ResManager';

/** Shows an item in a reward slot of the layout kit. */
export function showSlot(slot: Node, { type, amount }: ItemAmount): void {
  slot.getChildByName<Image>('imgItem')!.skin = ResManager.getResDir(getItemIcon(type));
  slot.getChildByName<Label>('labelNum')!.text = amount;
}

/** Fills a box of slots, and hides those that are left over. */
export function showGoods(box: Node, items: readonly ItemAmount[]): void {
  for (const [i, slot] of box.children.entries()) {
    const item = items[i];
    slot.visible = item !== undefined;
    if (item) showSlot(slot, item);
  }
}
