/*
 * Shows the party page in three situations for the tour: just opened, with two friends, and with
 * four. `hostParty` builds on `openParty`, starts the party with the page's own button, and lets
 * the friends join through the server.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { toSeconds } from '#server/time/days';
import { friendAt, useTeamService } from '#testing/teamService';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { activityProxy } from './ActivityProxy';
import { InvitationActivityView } from './InvitationActivityView';

async function openParty(): Promise<TourGame> {
  const game = await tourGame({ star: 300 });
  // Installed before the page is opened, so that the page finds the service there.
  useTeamService(game.server!);
  notify('SHARE_RENLAREN', {});
  await game.opened(InvitationActivityView);
  await game.advance(1000);
  return game;
}

async function hostParty(...friends: string[]): Promise<TourGame> {
  const game = await openParty();
  const server = game.server!;
  tap(findView(InvitationActivityView)!.btnAction);
  await game.advance(500);
  for (const name of friends) {
    game.as(name, { init_time: toSeconds(server.time.now()), icon: game.as('neighbour7').player.icon });
    // The key belongs to the host's party, so it can only be read after the button's request has
    // been answered.
    friendAt(server, name)('join_team', activityProxy().getUserInfo()!.page_key);
  }
  // The friends joined on the server, past this client, so their places only show after a refresh.
  activityProxy().refresh();
  await game.advance(500);
  return game;
}

/**
 * `void` drops the game that the helpers return, as a stop gives back nothing.
 */
export default {
  'activity/party': async () => void (await openParty()),
  'activity/party/friends': async () => void (await hostParty('ann', 'ben')),
  'activity/party/full': async () => void (await hostParty('ann', 'ben', 'cat', 'dan')),
} satisfies TourStops;
