/*
 * Plays the party through a simulated game with a team service of its own: the player taps real
 * buttons, while friends act on the service directly. Because the client isn't told of what
 * friends do, tests send `PLATFORM_ON_SHOW` to make it load the team again. Requests and
 * animations need game time, so taps are followed by `advance` or `until` before anything is
 * checked. The helpers build on each other: `atHome` enters the home, `openParty` opens the page
 * from there, and `followLink` arrives by a friend's link instead.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { Button, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { homeScenePrecheck } from '#home/entryChecks/homeChecks';
import { sdkPlatform } from '#platform/sdkPlatform';
import { queryText } from '#platform/share/query';
import { findView } from '#scene/view/openView';
import { DAY, HOUR, toSeconds } from '#server/time/days';
import { shareActionHandler, showHelpButton } from '#share/links/helpButton';
import { SocialMgr } from '#social/SocialMgr';
import { badgedOn, entryOn } from '#testing/entryOn';
import { intercept, recordNotifications } from '#testing/notifications';
import { askTeamService, friendAt, useTeamService } from '#testing/teamService';
import type { TestGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { ActivityProxy, activityProxy } from './ActivityProxy';
import { InvitationActivityView } from './InvitationActivityView';
import { ACTIVITY_STATE, canJoinIn } from './rules';

/**
 * Gives null while the page is closed, in spite of the `!`, and several tests wait for or expect
 * just that.
 */
const view = () => findView(InvitationActivityView)!;
/**
 * Works only once the player has logged in to the team service.
 */
const page = () => activityProxy().getUserInfo()!.page_key;

// Some tests point `team_url` elsewhere, and what they leave would carry over into the next test.
afterEach(() => {
  stage.destroyChildren();
  gameConfig.team_url = '';
});

async function atHome(): Promise<TestGame> {
  const game = await testHome(2010102, { star: 300 });
  // Has to come before the home is entered, because the party's hook for a loaded home looks at
  // the switch and logs in.
  useTeamService(game.server!);
  enterHome(game);
  game.advance(3000);
  return game;
}

async function openParty(): Promise<TestGame> {
  const game = await atHome();
  tap(entryOn(homeControl()!.view, 'ren_la_ren')!);
  game.until(() => view() !== null);
  game.advance(1000);
  return game;
}

/**
 * The wait lets the request be answered and the page redraw, so callers can check the result
 * directly.
 */
function press(game: TestGame): void {
  tap(view().btnAction);
  game.advance(1500);
}

/** Lets a player who has just begun to play join the player's party. */
function newFriend(game: TestGame, name: string): void {
  const { server } = game;
  // An `init_time` of now makes the friend a new player. Four old ones couldn't fill a party,
  // which takes two at most.
  game.as(name, { init_time: toSeconds(server!.time.now()) });
  expect(friendAt(server!, name)('join_team', page())).toEqual({ success: true });
}

test('five friends fill a party, and each of them is rewarded once', async () => {
  const game = await openParty();
  press(game);
  expect({ places: view().boxMembers.visible, progress: view().labProgress.text }).toEqual({
    places: true,
    progress: '0/5',
  });
  // Stands in for the platform's share, so that the query it would send can be read.
  const shared = vi.spyOn(sdkPlatform()!, 'share').mockReturnValue(undefined as never);
  // The creator sits in the first seat, so the second is the first with a sign to invite by.
  tap(view().seats.children[1]!.getChildByName('btnAdd')!);
  expect(shared.mock.calls[0]![0].query).toContain(`team_page_key=${page()}`);

  // Four friends and the creator make five.
  for (const name of ['ann', 'ben', 'cat', 'dan']) newFriend(game, name);
  notify('PLATFORM_ON_SHOW');
  game.advance(500);
  // Set up before the claim, or the award would be missed.
  const awards = intercept('COMMON_GET_AWARD');
  const { coin } = game.player;
  press(game);
  expect({ paid: game.player.coin - coin, awards: awards.length, claim: view().boxRewards.visible }).toEqual({
    paid: 10_000,
    awards: 1,
    claim: false,
  });
  // Each member claims separately: the player's claim leaves Ann's open, and her second try fails.
  const ann = friendAt(game.server!, 'ann');
  expect([ann('redeem').success, ann('redeem').success]).toEqual([true, false]);

  // The page has stayed open since the claim, so even with the party over its button closes it
  // instead of starting another.
  game.skip(DAY);
  game.advance(3000);
  press(game);
  expect(view()).toBeNull();
});

test('a party that filled up while the player was in another app is marked at once', async () => {
  const game = await openParty();
  press(game);
  // With the page closed, only the reload on `PLATFORM_ON_SHOW` can bring the badge.
  tap(view().btnClose);
  game.advance(1000);
  for (const name of ['ann', 'ben', 'cat', 'dan']) newFriend(game, name);
  notify('PLATFORM_ON_SHOW');
  game.advance(2000);
  expect(badgedOn(homeControl()!.view, 'ren_la_ren')).toBeDefined();
});

test('a party that isn’t full in time can be held again', async () => {
  const game = await openParty();
  press(game);
  // The skip stops just short of a day after the party began, and the next step crosses the end
  // with the page open. The page has to notice the end by itself.
  game.skip(DAY - 2000);
  game.advance(4000);
  expect({ places: view().boxMembers.visible, picture: view().imgLate.visible }).toEqual({
    places: false,
    picture: true,
  });
  // The same button now starts a new party, so the places are back.
  press(game);
  expect(view().boxMembers.visible).toBe(true);
});

/** The query of a link to a friend's party. */
function partyLink(game: TestGame, members: number, hours = 0) {
  const server = game.server!;
  game.as('host', { star: 300 });
  const host = friendAt(server, 'host');
  host('create_team');
  const { page_key, cur_team } = host('view_userinfo');
  // Counts from 1 because the host is a member already: 5 members means guest1 to guest4.
  for (let i = 1; i < members; i++) {
    game.as(`guest${i}`, { init_time: toSeconds(server.time.now()) });
    friendAt(server, `guest${i}`)('join_team', page_key);
  }
  // Moves the start back instead of the clock on, so the rest of the game keeps its time. With 25
  // hours the party is over, with 0 it has just begun.
  for (const party of Object.values(server.state.world.teams)) party.start -= hours * HOUR;
  const { create_time } = cur_team!;
  return {
    share_type: 'ren_la_ren',
    user_id: 'host',
    page_key: page_key!,
    team_page_key: page_key!,
    create_time,
  };
}

/** Enters the home through a friend's link. */
async function followLink(members: number, hours = 0) {
  const game = await atHome();
  const query = partyLink(game, members, hours);
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue({ query });
  // `START_TRIGGER_GUIDE` marks that the home goes on. It is recorded from before the check, so
  // one sent too early is caught below.
  const started = recordNotifications('START_TRIGGER_GUIDE');
  homeScenePrecheck();
  game.until(() => view() !== null);
  game.advance(1000);
  // The home must wait as long as the party is open. Callers close the page and then wait for this
  // to fill.
  expect(started).toHaveLength(0);
  return { game, started };
}

test('a link leads into a friend’s party, and then the home goes on', async () => {
  const { game, started } = await followLink(2);
  expect(view().labText.text).toContain('host');
  press(game);
  // The host, one guest and now the player make three.
  expect({ joined: activityProxy().hasJoinedIn(), members: activityProxy().team!.member_cnt }).toEqual({
    joined: true,
    members: 3,
  });
  tap(view().btnClose);
  game.until(() => started.length > 0);
});

test.each([
  ['full', 5, 0],
  ['over', 2, 25],
])('a link to a party that is %s says so, and the home goes on', async (_, members, hours) => {
  const { game, started } = await followLink(members, hours);
  // Both cases end in the same picture without places: five members leave no room, and 25 hours
  // are past a party's day.
  expect([view().imgLate.visible, view().boxMembers.visible]).toEqual([true, false]);
  tap(view().btnClose);
  game.until(() => started.length > 0);
});

test('an invitation in a chat leads into the party at once, above the chat', async () => {
  const game = await atHome();
  // The chat is a page of its own, and the party has to open over it.
  SocialMgr.getInstance().openWorldChat();
  game.advance(1000);
  const query = queryText(partyLink(game, 2));
  expect(showHelpButton(query)).toBe(true);
  // A tap in a chat has no `ended` to call, so the party skips the queue of popups and one second
  // is enough.
  shareActionHandler(query, new Button());
  game.advance(1000);
  press(game);
  expect(activityProxy().hasJoinedIn()).toBe(true);
});

test.each([
  ['without an answer from the service', 'https://nowhere.example/team'],
  ['where there is no service', ''],
])('%s, a link doesn’t hold up the home', async (_, team_url) => {
  const game = await atHome();
  const query = { share_type: 'ren_la_ren', user_id: 'host', page_key: 'a', team_page_key: 'a' };
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue({ query });
  // Changed only after the home has loaded, so it is the link alone that meets this address.
  gameConfig.team_url = team_url;
  const started = recordNotifications('START_TRIGGER_GUIDE');
  homeScenePrecheck();
  game.until(() => started.length > 0);
  // The home went on and no page was left open.
  expect(view()).toBeNull();
});

test('the service takes no one for somebody else', async () => {
  const game = await atHome();
  const server = game.server!;
  game.as('eve');
  friendAt(server, 'eve');
  // The player's id with a code that belongs to someone else.
  const stolen = new URLSearchParams({ user_id: game.userId, session_code: 'code of eve' });
  expect(JSON.parse(askTeamService(server, `/team/login?${stolen}`))).toMatchObject({ msg: 'token invalid' });
  // The right id with a made-up token is refused as well, on an action other than login.
  const token = new URLSearchParams({ user_id: activityProxy().getUserInfo()!.user_id, token: 'x' });
  expect(JSON.parse(askTeamService(server, `/team/create_team?${token}`))).toMatchObject({
    msg: 'token invalid',
  });
  gameConfig.team_url = 'http://party.example/team';
  // An address with plain http turns the whole activity off.
  expect(ActivityProxy.switch).toBe(false);
});

/**
 * Only `is_new` counts for the rule, so a member needs nothing more here.
 */
const [OLD, NEW] = [{ is_new: false }, { is_new: true }];

// The members are those already in the team, without the player. An old player may join one other
// old player, but not two. With five members the team is full, and being new doesn't help.
test.each([
  ['old player', [OLD, NEW, NEW, NEW], false, 'can_join'],
  ['third old player', [OLD, OLD, NEW, NEW], false, 'no_old_player'],
  ['new player', [OLD, OLD, NEW, NEW], true, 'can_join'],
  ['sixth player', [OLD, OLD, NEW, NEW, NEW], true, 'team_max'],
] as const)('the %s of a party: %j', (_, members, isNew, state) => {
  expect(canJoinIn(members, true, isNew)).toBe(ACTIVITY_STATE[state]);
  // A team whose time is over gives the same answer in each case, because that is looked at first.
  expect(canJoinIn(members, false, isNew)).toBe(ACTIVITY_STATE.team_valid);
});

test('a restarted service costs the player nothing but another login', async () => {
  const game = await openParty();
  game.stopServer();
  game.startServer();
  // Waits until the game has connected again by itself.
  game.until(() => game.server!.sessionsOf(game.userId).length > 0);
  game.advance(3000);
  // The new server needs a team service of its own, which doesn't know the login made with the old
  // one. The tap has to succeed all the same.
  useTeamService(game.server!);
  press(game);
  expect(view().boxMembers.visible).toBe(true);
});

test('a lost request says so and gives the button back', async () => {
  const game = await openParty();
  const tips = recordNotifications('SHOW_TIPS');
  // Kept so that the second try reaches the working service.
  const { team_url } = gameConfig;
  gameConfig.team_url = 'https://nowhere.example/team';
  press(game);
  // Long enough for the request to be given up. Exactly one tip is expected, and no party.
  game.advance(12_000);
  expect({ tips: tips.length, members: view().boxMembers.visible }).toEqual({ tips: 1, members: false });
  gameConfig.team_url = team_url;
  // Shows that the failed try hasn't left the button locked.
  press(game);
  expect(view().boxMembers.visible).toBe(true);
});
