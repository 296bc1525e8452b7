import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ChannelMessage } from '#player/records/Messages';

/** The banner's style for a message. */
interface TipStyle {
  background: string;
  /** The event's icon. If omitted, the banner keeps the previous one. */
  icon?: string;
  /** Shows a reply button instead of an icon. */
  offersReply?: boolean;
}

const GIFT: TipStyle = { background: 'tips/img_info02.png', icon: 'tips/img_hongbao.png' };
const MISCHIEF: TipStyle = { background: 'tips/img_info.png', icon: 'tips/img_daodan.png' };
const TALK: TipStyle = { background: 'tips/img_info03.png', offersReply: true };

const STYLES: Readonly<Record<string, TipStyle>> = {
  return_redpack: GIFT,
  share_redpack: GIFT,
  damage_furniture: MISCHIEF,
  damage_sugar: MISCHIEF,
  damage_money: MISCHIEF,
  home_task_chat: TALK,
  bottle_msg: TALK,
};

const PAWS: Readonly<Record<number, string>> = {
  [ITEM_PROP_TYPE.CAT_CLAW]: 'tips/img_petfoot01.png',
  [ITEM_PROP_TYPE.DOG_CLAW]: 'tips/img_petfoot02.png',
  [ITEM_PROP_TYPE.PIG_CLAW]: 'tips/img_petfoot03.png',
};

/** Someone stroked the player's pet and left a paw as a reward. */
export const STROKED = 'touched_by_other';

/** Returns undefined for a message type without a style, which leaves the banner unchanged. */
export function styleOf({ type, reward = [] }: ChannelMessage): TipStyle | undefined {
  if (type !== STROKED) return STYLES[type];
  return { background: GIFT.background, icon: reward.length === 1 ? PAWS[reward[0]!.type] : undefined };
}
