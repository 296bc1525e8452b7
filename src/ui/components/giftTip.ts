import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Image, Label, Node } from '#engine';
import { ResManager } from '#res/ResManager';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** A gift on a scale. Its rewards are given by item type, or by icon and text. */
export interface Milestone {
  /** Its place on the scale. */
  index: number;
  /** 0 not reached, 1 claimable, 2 claimed. */
  status: number;
  reward_list?: readonly ItemAmount[];
  details?: readonly { reward_list: readonly { icon: string; attr: string | number }[] }[];
}

/** A bubble with the images "rew1Img" and "rew2Img", their labels, and "imgTan", which positions it. */
export type GiftTip = Node;

const ICONS: Readonly<Record<number, string>> = {
  [ITEM_PROP_TYPE.COIN]: 'union/icon_gold01.png',
  [ITEM_PROP_TYPE.DOG_FOOD]: 'union/icon_dogfood.png',
};

/** Shows a gift's contents above it. */
export function showGiftTip(tip: GiftTip, { reward_list, details }: Milestone, gift: Node): void {
  if (reward_list?.length && !details) {
    const { type, amount } = reward_list[0]!;
    fill(tip, [{ icon: ICONS[type], attr: makeSplitNumberText(amount) }]);
  } else if (details && !reward_list) {
    const pair = details.findLast(({ reward_list: rewards }) => rewards.length === 2);
    if (pair) fill(tip, pair.reward_list);
  }
  const { x, y } = gift.toParent({ x: gift.width / 2, y: gift.height / 2 });
  const { width, height } = tip.getChildByName('imgTan')!;
  tip.pos(x - width / 2, y - 2 * height);
  tip.visible = true;
}

/** Fills the bubble and sizes it to leave equal padding on both sides of the rewards. */
function fill(tip: GiftTip, rewards: readonly { icon?: string; attr: string | number }[]): void {
  const bubble = tip.getChildByName('imgTan')!;
  for (const [i, name] of ['rew1', 'rew2'].entries()) {
    const image = tip.getChildByName<Image>(`${name}Img`)!;
    const label = tip.getChildByName<Label>(`${name}Label`)!;
    const reward = rewards[i];
    image.visible = label.visible = reward !== undefined;
    if (!reward) continue;
    if (reward.icon) image.skin = ResManager.getResDir(reward.icon);
    label.text = reward.attr;
    bubble.width = label.x + label.width + tip.getChildByName('rew1Img')!.x;
  }
}
