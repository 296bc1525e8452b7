/*
 * Registers the follow command and fills the HUD's `otherPlayers` with functions for profiles and
 * follows. The three that read ask for the manager when they are called, not when they are
 * registered.
 */
import { otherPlayers } from '#hud/otherPlayers';
import type { Feature } from '#scene/Feature';
import { concernPlayer } from '../requests/relations';
import { SocialMgr } from '../SocialMgr';
import { FollowCommand } from './FollowCommand';

export const follows: Feature = {
  commands: [FollowCommand],
  registerHooks() {
    Object.assign(otherPlayers, {
      profileOf: (id) => SocialMgr.getInstance().getPlayerData(id),
      isFollowed: (id) => SocialMgr.getInstance().follows.isConcernedPlayer(id),
      followed: () => SocialMgr.getInstance().follows.getConcernList(),
      follow: (id, from, hold) => concernPlayer(id, true, from, hold),
    } satisfies typeof otherPlayers);
  },
};
