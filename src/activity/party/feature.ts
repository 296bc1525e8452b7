import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { entryFacts } from '#hud/entries/predicates';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { ActivityProxy, activityProxy } from './ActivityProxy';
import { PartyCommand } from './PartyCommand';

/** Five friends form a party and are rewarded, by way of the invitation service. */
export const party: Feature = {
  commands: [PartyCommand],
  entries: {
    ren_la_ren: {
      open: () => notify('SHARE_RENLAREN', {}),
      isShown: () => ActivityProxy.switch,
      badge: () => activityProxy().canClaim,
    },
  },
  registerHooks() {
    entryFacts.isTeamMember = () => activityProxy().hasJoinedIn();
    // A member has the entry whatever their stars, and sees on it that the party is full. Newcomers have only a link to
    // join by, which signs them in itself.
    const isNewcomer = () => PlayerProxy.getCurPlayerProxy().star === 0;
    listen(party, {
      HOME_SCENE_LOAD_COMPLETE: () => ActivityProxy.switch && !isNewcomer() && loadTeam(),
      // Friends may have joined while the player was inviting others in another app.
      PLATFORM_ON_SHOW: () => activityProxy().team && loadTeam(),
    });
  },
};

function loadTeam(): void {
  const proxy = activityProxy();
  const me = proxy.getUserInfo();
  if (me) proxy.queryUserInfo(me.page_key, (user) => user && notify('ON_TEAM_INFO', proxy.ownRecord()));
  else proxy.doLogin();
}
