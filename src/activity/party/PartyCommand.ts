/*
 * Answers `SHARE_RENLAREN` with a chain of requests, each begun by the answer to the one before:
 * login, then the record of a player, then, for a link, the members of the linked team. Only then
 * does the view open. `ended` is the caller's way to go on, so each path that opens nothing calls
 * it, and the path that opens the view hands it to `openView`.
 */
import { PARTY_OFFLINE } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import type { ShareQuery } from '#platform/share/query';
import { openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { layerAbovePages } from '#scene/view/pageLayers';
import { ActivityProxy, activityProxy } from './ActivityProxy';
import { InvitationActivityView } from './InvitationActivityView';
import type { TeamRecord } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /**
     * Follows the link of a team invitation, or without one shows the player's own team. A link that has opened the game passes
     * `ended`, which always runs; a tap doesn't.
     */
    SHARE_RENLAREN: { query?: ShareQuery; ended?: () => void };
  }
}

const names = ['SHARE_RENLAREN'] as const;

/** Opens the party of five, once the invitation service has answered. */
export class PartyCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_share_renlaren({ query, ended }: Body['SHARE_RENLAREN']): void {
    // The player's own link has nothing to open, and neither has a service that is off.
    if (!ActivityProxy.switch || query?.user_id === playerId()) return ended?.();
    const proxy = activityProxy();
    // Taken before the requests, so that a late answer is still tied to the scene in which the
    // link was followed.
    const scene = getRunningScene();
    const isLink = !!query?.page_key && !!query.team_page_key;
    const fail = () => {
      if (ended) ended();
      else tip(PARTY_OFFLINE);
    };
    const open = (record: TeamRecord) => {
      const opened = (view: InvitationActivityView) => {
        // Set before `updateView`, and cleared for the player's own team, so that the inviter of
        // an earlier link doesn't linger.
        proxy.inviter = isLink ? query : undefined;
        view.updateView(record);
      };
      openView(InvitationActivityView, { layer: layerAbovePages(UI_ZORDER_POPUP), opened, ended });
    };

    proxy.doLogin(() => {
      const me = proxy.getUserInfo();
      if (!me) return fail();
      const { team } = proxy;
      // Without a link and without a team, both sides are undefined and this is true, which is why
      // the next line also asks for `isLink`.
      const isOwn = team?.page_key === query?.team_page_key && team?.create_time === query?.create_time;
      // A launch by a link to the party that the player is already in shows nothing. A tap on the
      // same link goes on.
      if (ended && isLink && isOwn) return ended();
      proxy.queryUserInfo(isLink ? query.page_key! : me.page_key, (user) => {
        if (!user) return fail();
        if (!isLink) return open(proxy.ownRecord());
        proxy.updateTeamMembers(query.page_key!, (record) => {
          if (!record) fail();
          else if (ended) showInTurn(() => open(record), scene);
          else open(record);
        });
      });
    });
  }
}
