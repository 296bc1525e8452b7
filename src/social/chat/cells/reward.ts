/*
 * Fills the box of a gift message with the item, its status line and one button. The button takes
 * the gift back for the sender and claims it for the receiver, and both requests name the gift by
 * the other player and the message's index. The status shows either how the gift was settled or
 * the time left, which is worked out only when the box is drawn, so it does not count down by
 * itself.
 */
import { isPuzzleGiveItem, numberImage, PuzzleMgr } from '#board/puzzle/PuzzleMgr';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ItemAmount } from '#config/items';
import {
  EXPIRED,
  EXPIRES_IN,
  HOURS_LEFT,
  MINUTES_LEFT,
  PUZZLE_PIECE,
  TAKE_BACK,
  UNDER_A_MINUTE,
} from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { ResManager } from '#res/ResManager';
import { RewardState, type SocialMessageType } from '../../model/enums';
import { sendGetSocialReward, sendReqWithdrawMsgReward } from '../../requests/rewards';
import type { SocialChatDialog } from '../SocialChatDialog';
import type { MessageOf } from './bubbles';

type RewardBox = SocialChatDialog['box_reward'];

/**
 * Text ids for the settled states. A gift still open has a state of 0 and never reaches this
 * table.
 */
const SETTLED = { [RewardState.WITHDRAWN]: 100083, [RewardState.CLAIMED]: 100097 } as const;

/** Draws a gift, which its receiver can claim and its sender can take back. */
export function drawReward(
  box: RewardBox,
  message: MessageOf<SocialMessageType.REWARD>,
  isOwn: boolean,
): void {
  const { reward_list, reward_state, timeout } = message.msg_meta;
  if (reward_list[0]) showItem(box, reward_list[0]);

  // `timeout` is in seconds while `Now()` is in milliseconds.
  const left = timeout - Now() / 1000;
  box.getChildByName('no_time').text = reward_state
    ? GameLanguage.getTextById(SETTLED[reward_state])
    : getFormatCountDown(left);

  const button = box.getChildByName('dautBtn');
  const key = { player_id: isOwn ? message.to : message.from, index: message.index };
  if (isOwn) button.label = GameLanguage.getTextById(TAKE_BACK);
  // A grey button still sends its request: an expired gift can be taken back, and the server explains the rest.
  button.gray = !!reward_state || left <= 0;
  // A gift is drawn again when it changes, so the earlier handler is dropped to keep one request
  // per tap.
  button.offAll('click').onClick(box, () => {
    notify('PLAY_EFFECT', 'common_click');
    (isOwn ? sendReqWithdrawMsgReward : sendGetSocialReward)(box, key, button);
  });
}

/** When a gift expires, from the seconds left. */
export function getFormatCountDown(seconds: number): string {
  if (seconds <= 0) return GameLanguage.getTextById(EXPIRED);
  // Whole units, rounded down: 7300 seconds give 2 hours, 3599 give 59 minutes. Below 60 both are
  // 0 and the wording for under a minute is chosen.
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60)];
  const unit = hours > 0 ? HOURS_LEFT : minutes > 0 ? MINUTES_LEFT : UNDER_A_MINUTE;
  const val0 = GameLanguage.getFormatTextByTextID(unit, { val0: hours || minutes });
  return GameLanguage.getFormatTextByTextID(EXPIRES_IN, { val0 });
}

function showItem(box: RewardBox, { type, amount }: ItemAmount): void {
  // An item found in this config takes its name and image from there; others get their image from
  // the puzzle manager, and only fragments get a name and a number.
  const claw = getGeneralConfig('lucky_bag/fudai')?.[type];
  const isFragment = isPuzzleGiveItem(type);
  const name = claw?.font ?? (isFragment ? GameLanguage.getTextById(PUZZLE_PIECE) : '');
  box.getChildByName('iconBg').getChildByName('icon').skin = claw
    ? ResManager.getResDir(claw.image)
    : PuzzleMgr.getInstance().imageOf(type, 'c');
  box.getChildByName('img_number').skin = isFragment ? numberImage(type) : '';
  box.getChildByName('zhua_num').text = `${name} x${amount}`;
}
