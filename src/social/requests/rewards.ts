/*
 * Gives items to other players, and claims or takes back the gifts in messages. The last two
 * differ only in the request they send, so both run through `settle`, which reports success and
 * refusal by the same notification.
 */
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { RewardState } from '../model/enums';
import type { ItemGift, MessageKey } from '../model/wire';
import { reasonText } from './chat';

export function sendReqGiveMsgItem(gift: ItemGift, hold?: Hold): void {
  const args = { ...gift, on_ios: sdkPlatform()?.onIOS() ?? false };
  const given = () => {
    notify('REQ_SYNC_PROP', [gift.item_type]);
    // Hands back the whole request, so whatever the caller put into `gift` reaches the listeners.
    notify('GIVE_MSG_ITEM_RET', args);
  };
  GameMessageMgr.ask('profile/give_msg_item', args, given, { hold, needReSend: true });
}

/** Claims the gift in a message of the other player. `SOCIALACTION_GETREWARDRESULT` hands `cell` back. */
export function sendGetSocialReward(cell: Node, message: MessageKey, hold?: Node): void {
  settle('profile/get_msg_reward', cell, message, hold);
}

/** Takes back the gift in one of the player's own messages. */
export function sendReqWithdrawMsgReward(cell: Node, message: MessageKey, hold?: Node): void {
  settle('profile/withdraw_msg_reward', cell, message, hold);
}

function settle(
  request: 'profile/get_msg_reward' | 'profile/withdraw_msg_reward',
  cell: Node,
  { player_id, index }: MessageKey,
  hold?: Node,
): void {
  // A reply without a reward gives an empty list and so no `item`, and the sync is skipped. Of
  // several rewards, only the first is synced.
  const settled = ({ state, reward: [item] = [] }: { state: RewardState; reward?: ItemAmount[] }) => {
    if (state <= 0) return;
    if (item) notify('REQ_SYNC_PROP', [item.type]);
    notify('SOCIALACTION_GETREWARDRESULT', [index, cell, player_id, state, 0]);
  };
  const onRefused = (refusal: Refusal & { state?: RewardState }) => {
    notify('SHOW_TIPS', { text: reasonText(refusal), key: 'get_social_reward_fail' });
    // The last value tells the outcomes apart: 1 for a refusal, 0 for success. The state may be
    // undefined here.
    notify('SOCIALACTION_GETREWARDRESULT', [index, cell, player_id, refusal.state, 1]);
  };
  const options = { needReSend: true, hold, onRefused };
  GameMessageMgr.ask(request, { player_id, index }, settled, options);
}
