import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { AdOffer } from './wire';

const { COIN, STRENGTH } = ITEM_PROP_TYPE;

/** Claims the reward for a watched ad. `ended` runs whether or not the server grants it. */
export function claimAdReward(
  { ad_id, next_receive_index: index }: AdOffer,
  hold: Node,
  ended: () => void,
): void {
  const rewarded = ({ reward_list }: { reward_list: ItemAmount[] }) => {
    notify('REQ_SYNC_PROP', [COIN, STRENGTH]);
    notify('PULL_RED_POINT_DATA', 'ad_market');
    if (reward_list.length > 0) notify('COMMON_GET_AWARD', { data: reward_list, flyAni: false });
    ended();
  };
  // The page doesn't own the request: the reward must be claimed even if the page closes.
  GameMessageMgr.ask('ad_market/claim', { ad_id, index }, rewarded, {
    needReSend: true,
    hold,
    onRefused: (refusal) => {
      showReason(refusal);
      ended();
    },
  });
}
