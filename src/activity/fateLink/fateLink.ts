import { ConstVal } from '#config/ConstVal';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { FateLinkState } from './enums';
import type { FateLinkProgress, FateLinkTaskInfo } from './wire';

/** The player's link, as the server last reported it. */
export const fateLink = perPlayer(() => ({
  state: FateLinkState.NoTask,
  /** Whether the current link, and its end, have been announced. */
  remind: false,
  rewardRemind: false,
}));

/** Whether the player may start or accept a link. */
export const isReadyForLink = (): boolean =>
  PlayerProxy.getCurPlayerProxy().highestStar >= ConstVal('FATE_LINK_OPEN_STAR', 50) &&
  fateLink().state === FateLinkState.NoTask;

/** Both players' parts of the task. */
export function partsOf({ send_info, receive_info }: FateLinkTaskInfo): {
  own?: FateLinkProgress;
  partner?: FateLinkProgress;
} {
  const isSender = send_info?.player_info.player_id === PlayerProxy.getCurPlayerProxy().userId;
  return isSender ? { own: send_info, partner: receive_info } : { own: receive_info, partner: send_info };
}
