import type { Image, Label, Node } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { type AwardItem, iconOf } from './AwardItem';

/** Shows a reward in a `slot` of the layout kit, and returns its image. */
export function showRewardItem(slot: Node, reward: AwardItem): Node {
  const image = slot.getChildByName<Image>('imgItem')!;
  image.skin = iconOf(reward) || image.skin;
  slot.getChildByName<Label>('labelNum')!.text = makeSplitNumberText(reward.amount);
  return image;
}

/** Fills slots, or a box of them, and hides those that are left over. */
export function showGoods(slots: Node | readonly Node[], items: readonly AwardItem[]): void {
  for (const [i, slot] of ('children' in slots ? slots.children : slots).entries()) {
    const item = items[i];
    slot.visible = item !== undefined;
    if (item) showRewardItem(slot, item);
  }
}
