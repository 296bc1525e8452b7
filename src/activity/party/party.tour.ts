/*
 * Brings the party page into the states that the tour stops at. `openParty` shows the page before
 * there is a team, `hostParty` builds on it by starting one and letting friends join, and
 * `followLink` comes in by a friend's invitation. The friends act on the team service directly, as
 * in the tests.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { SHARE_TYPE } from '#platform/share/enums';
import { findView } from '#scene/view/openView';
import { HOUR, toSeconds } from '#server/time/days';
import { friendAt, useTeamService } from '#testing/teamService';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { activityProxy } from './ActivityProxy';
import { InvitationActivityView } from './InvitationActivityView';

async function openParty(): Promise<TourGame> {
  const game = await tourGame({ star: 300 });
  // Comes before the notification, which does nothing while the activity is switched off.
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
    // Friends are new players, so that more than one can join, and borrow a neighbour's icon to
    // have a face.
    game.as(name, { init_time: toSeconds(server.time.now()), icon: game.as('neighbour7').player.icon });
    friendAt(server, name)('join_team', activityProxy().getUserInfo()!.page_key);
  }
  // The friends joined behind the client's back, so it has to ask for the team again.
  activityProxy().refresh();
  await game.advance(500);
  return game;
}

/** Follows a friend's link to a party that began some hours ago. */
async function followLink(hours: number): Promise<void> {
  const game = await tourGame({ star: 300 });
  const server = game.server!;
  useTeamService(server);
  game.as('host', { star: 300, name: 'Captain Biscuit', icon: game.as('neighbour7').player.icon });
  const host = friendAt(server, 'host');
  host('create_team');
  // Done before the link is made and followed, so the party already has its age when the page asks
  // for it.
  for (const party of Object.values(server.state.world.teams)) party.start -= hours * HOUR;
  const { page_key, cur_team } = host('view_userinfo');
  const { create_time } = cur_team!;
  const link = { user_id: 'host', page_key: page_key!, team_page_key: page_key!, create_time };
  // Without `ended` the page opens as after a tap, and doesn't queue.
  notify('SHARE_RENLAREN', { query: { share_type: SHARE_TYPE.SHARE_RENLAREN, ...link } });
  await game.opened(InvitationActivityView);
  await game.advance(1000);
}

/**
 * Two friends leave the party at three of five, four fill it and bring up the reward. A day is the
 * limit, so 1 hour shows an open invitation and 25 a late one.
 */
export default {
  'activity/party': async () => void (await openParty()),
  'activity/party/friends': async () => void (await hostParty('ann', 'ben')),
  'activity/party/invited': () => followLink(1),
  'activity/party/late': () => followLink(25),
  'activity/party/full': async () => void (await hostParty('ann', 'ben', 'cat', 'dan')),
} satisfies TourStops;
