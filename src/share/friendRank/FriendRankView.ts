/*
 * Holds the two skins of the friend ranking, which share a mediator and differ in layout and in
 * the title colour of the inactive tab, and tells whether the host supports the ranking.
 */
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { FriendRankMediator } from './FriendRankMediator';

/** Whether the host can draw a friend ranking. QQ needs the player's consent first. */
export function isOpenContntChannels(): boolean {
  if (cur_sdk() !== SDK_TYPE.SDK_QQMINI) return cur_sdk() === SDK_TYPE.SDK_CORRIB;
  // Any stored user info counts as consent. Nothing stored, or an empty object, gives false.
  return Object.keys(LocalStorageMgr.get_WX_MINIGAME_USERINFO() ?? {}).length > 0;
}

export class FriendRankView extends ui.game.RankFriendUI {
  static readonly mediator = FriendRankMediator;

  readonly inactiveColor = '#488f45';
}

export class FriendRankViewQQ extends ui.game.RankFriendQQUI {
  static readonly mediator = FriendRankMediator;

  readonly inactiveColor = '#026087';
}
