/*
 * Sorts share links by kind and sharer before anything reaches the server. Links arrive either as
 * `SHARE_LOGIC`, from the launch or a chat, or with the host's return to the foreground; most end
 * in `sendReqFollowShareLink`, while red bags may open their own page. A caller's `ended` must run
 * on every path, because an entry step may be waiting for it.
 */
import { ConstVal } from '#config/ConstVal';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { RED_BAG_EXPIRED } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications as Body } from '#core/Notifications';
import { playerId as ownId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { Platform } from '#platform/Platform';
import { SHARE_TYPE } from '#platform/share/enums';
import { isNewLink } from '#platform/share/followedLinks';
import { readShareLink, type ShareLink, type ShareQuery } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { isGroupScene, openGroupRedBag } from '../groupRedBag/GroupShareRewardView';
import { getShareRewardViaAD, sendReqFollowShareLink } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Follows a share link. `scene` is the host's launch scene; `ended` runs once the link has been dealt with. */
    SHARE_LOGIC: ShareLink & { scene?: number; ended?: () => void };
  }
}

const ON_SHOW_DELAY_MS = 500;

const names = ['SHARE_LOGIC', 'PLATFORM_ON_SHOW', 'GET_SHARE_REWARD_VIA_AD'] as const;

/** Decides which share links are reported to the server. */
export class ShareCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_share_logic({ scene, ended, ...link }: Body['SHARE_LOGIC']): void {
    // This kind has its own handler, which takes over `ended` as well.
    if (link.shareType === SHARE_TYPE.SHARE_RENLAREN)
      return notify('SHARE_RENLAREN', { query: link.query, ended });
    const isOwn = link.playerId === ownId();
    const isRedBag = link.shareType === SHARE_TYPE.SHARE_GROUP_SHARE;
    if (!link.shareType || (isRedBag && !checkRedBag(link.query))) return ended?.();
    // One's own link isn't reported, except for a red bag opened from a group: there the sharer
    // may take part too.
    if (!isOwn || (isRedBag && isGroupScene(scene))) return sendReqFollowShareLink(link, ended);
    ended?.();
    if (isRedBag) openGroupRedBag({ ...link.query, scene });
  }

  _do_platform_on_show(options: Body['PLATFORM_ON_SHOW']): void {
    const link = readShareLink(options?.query);
    if (!link || link.playerId === ownId() || Platform.isOnPCDebug()) return;
    const player = PlayerProxy.getCurPlayerProxy();
    // During the first checks the launch link is followed elsewhere. `isNewLink` is asked last,
    // because a link counts as new only once.
    if (!player.firstCheck && isNewLink(link))
      clock.once(ON_SHOW_DELAY_MS, player, () => sendReqFollowShareLink(link));
  }

  _do_get_share_reward_via_ad(query: ShareQuery): void {
    getShareRewardViaAD(query);
  }
}

/** Whether a group red bag can still be opened. Shows a tip if it has expired. */
function checkRedBag({ timestamp }: ShareQuery): boolean {
  if (!ModuleSwitchMgr.isModuleOpen(ModuleSwitchMgr.MODULE_NAME.GROUP_SHARE_REDBAG_OPEN)) return false;
  // `Now()` is in milliseconds, the timestamp in seconds. Without a timestamp the age is 0, so the
  // bag counts as fresh. With a valid time of 2 hours, an age of 7200 s still opens and 7201 s
  // doesn't.
  const age = timestamp ? Now() / 1000 - Number(timestamp) : 0;
  const isExpired = age > ConstVal('GROUP_REDBAG_VALID_TIME', 0) * 3600;
  if (isExpired) tip(RED_BAG_EXPIRED);
  return !isExpired;
}
