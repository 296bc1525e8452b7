import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Image, Label, Node } from '#engine';
import { ResManager } from '#res/ResManager';
import { makeSplitNumberText } from '#util/text/numberTexts';

/** A gift on a scale. It tells its rewards by type, or by picture and text. */
export interface Milestone {
  /** Its place on the scale. */
  index: number;
  /** 0 out of reach, 1 there to be taken, 2 taken. */
  status: number;
  reward_list?: readonly { type: number; amount: number }[];
  details?: readonly { reward_list: readonly { icon: string; attr: string | number }[] }[];
}

/** A bubble with the pictures "rew1Img" and "rew2Img", their labels, and "imgTan", which places it. */
export type GiftTip = Node;

const ICONS: Readonly<Record<number, string>> = {
  [ITEM_PROP_TYPE.COIN]: 'union/icon_gold01.png',
  [ITEM_PROP_TYPE.DOG_FOOD]: 'union/icon_dogfood.png',
};

/** Shows what is in a gift, above it. */
export function showGiftTip(tip: GiftTip, { reward_list, details }: Milestone, gift: Node): void {
  if (reward_list?.length && !details) {
    const [{ type, amount }] = reward_list as [{ type: number; amount: number }];
    fill(tip, 1, ICONS[type], makeSplitNumberText(amount));
  } else if (details && !reward_list) {
    for (const { reward_list: pair } of details) {
      if (pair.length === 2) for (const [i, { icon, attr }] of pair.entries()) fill(tip, i + 1, icon, attr);
    }
  }
  const { x, y } = gift.toParent({ x: gift.width / 2, y: gift.height / 2 });
  const { width, height } = tip.getChildByName('imgTan')!;
  tip.pos(x - width / 2, y - 2 * height);
  tip.visible = true;
}

function fill(tip: GiftTip, place: number, icon: string | undefined, text: string | number): void {
  if (icon) tip.getChildByName<Image>(`rew${place}Img`)!.skin = ResManager.getResDir(icon);
  tip.getChildByName<Label>(`rew${place}Label`)!.text = text;
}
