/*
 * Plays the leaderboards, the hall of fame and the perks through the real views against a test
 * server. Most steps tap a control or send a notification, let the game's clock run and then read
 * what the view shows or what the server has stored for the player. Time moves only when a test
 * moves it, with `advance`, `until` or `skip`, so the order of taps and waits is part of what is
 * tested. The expected places and amounts depend on the neighbours that `testGame` adds.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { GameConnection } from '#net/GameConnection';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { sendRedBag } from '#server/home/events/redBags';
import { propValue } from '#server/player/buffs';
import type { PlayerState } from '#server/State';
import { HOUR, WEEK } from '#server/time/days';
import { PeekRankFameView } from '#social/notices/PeekRankFameView';
import { recordNotifications } from '#testing/notifications';
import { dismissStarNotice } from '#testing/starNotice';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { RealtimeRankView } from './page/RealtimeRankView';
import { perksOf } from './perks/perks';
import { RankBuffView } from './perks/RankBuffView';
import type { WorldRankEntry } from './wire';

// Views are children of the stage and would otherwise still be found by `findView` in the next
// test.
afterEach(() => stage.destroyChildren());

/**
 * The neighbours give the rankings other players to compare with.
 */
async function home(state: Partial<PlayerState>): Promise<TestGame> {
  const game = await testGame(state, { neighbours: true });
  enterHome(game);
  game.advance(500);
  return game;
}

function openRanks(game: TestGame): RealtimeRankView {
  tap(homeControl()!.view.boxRank);
  // The view may not exist yet and its list comes from the server, so both are awaited before a
  // test reads them.
  game.until(() => (findView(RealtimeRankView)?.rankList.array.length ?? 0) > 0);
  game.advance(1000);
  return findView(RealtimeRankView)!;
}

/**
 * Sums up the page for comparison. Only entries of the dogs' ranking are expected to carry a
 * `pet_price`, so the first entry tells which list is drawn. `me` is false while the player's own
 * row is hidden, otherwise its place as text.
 */
const shown = (view: RealtimeRankView) => {
  const [first] = view.rankList.array as WorldRankEntry[];
  return {
    best: first?.pet_price ? 'dogs' : 'stars',
    places: view.rankList.array.length,
    me: view.boxMe.visible && view.boxMe.getChildByName('labelRankNum').text,
  };
};

test('the home’s button opens the server’s ranking, and from 200 stars on the hall of fame', async () => {
  const game = await home({ star: 120 });
  const { boxRank } = homeControl()!.view;
  const caption = () => boxRank.getChildByName('button').getChildByName('text').text;
  expect({
    caption: caption(),
    dot: boxRank.getChildByName('button').getChildByName('imgRed').visible,
  }).toEqual({
    caption: '第31名',
    dot: true,
  });
  const view = openRanks(game);
  expect({ ...shown(view), hall: view.btnFame.parent!.visible }).toEqual({
    best: 'stars',
    places: 61,
    me: '31',
    hall: false,
  });
  // Opening the ranking has cleared the dot that was there before.
  expect(boxRank.getChildByName('button').getChildByName('imgRed').visible).toBe(false);
  tap(view.btnClose);
  game.advance(500);

  // The stars change in the server's state, so the client has to sync before the caption can
  // follow from place 31 to 22.
  game.player.star = 201;
  notify('REQ_SYNC_BASIC_INFO');
  game.advance(500);
  expect(caption()).toBe('第22名');
  dismissStarNotice();
  const full = openRanks(game);
  game.until(() => findView(PeekRankFameView) !== null);
  game.advance(1000);
  // The page now opens on the hall, where the player takes the last of 22 places.
  expect({ ...shown(full), hall: full.btnFame.selected }).toMatchObject({ places: 22, me: '22', hall: true });
  tap(findView(PeekRankFameView)!.btnDone);
  game.advance(1000);
  // Leaving the hall and coming back must not bring the welcome a second time.
  tap(full.btnRank);
  tap(full.btnFame);
  game.advance(1000);
  expect(findView(PeekRankFameView)).toBeNull();
});

test('a late list is only drawn on its own tab', async () => {
  const game = await home({ star: 120 });
  const view = openRanks(game);
  // The reply for the dogs' tab is held back for 1000 ms, during which the player returns to the
  // stars. After 2500 ms it has arrived and must not have replaced their list.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1000 });
  tap(view.tab_petprice);
  tap(view.tab_star);
  game.advance(2500);
  expect(shown(view)).toMatchObject({ best: 'stars', places: 61 });
  tap(view.tab_petprice);
  // Much shorter than the delay above, so the dogs have to appear promptly this time.
  game.advance(100);
  expect(shown(view).best).toBe('dogs');
});

test('the popularity ranking, which has no tab, says what it is', async () => {
  const game = await home({ star: 120 });
  notify('SHOW_WORLD_RANK', { type: 'world_popularity_rank' });
  const view = game.opened(RealtimeRankView);
  expect(view.labTitle.text).toBe('人气榜');
  // A tap on a tab returns the page to its general title.
  tap(view.tab_star);
  expect(view.labTitle.text).toBe('排行榜');
});

test('a round in the hall pays its players and gives them a frame; the others get the champion’s gift once', async () => {
  const game = await home({ star: 100 });
  const rich = game.as('rich', { star: 480 });
  // A week is long enough for the round to end. With 100 stars the home's player gets the gift,
  // while `rich` with 480 is among the winners.
  game.skip(WEEK);
  game.advance(100);
  const { coin } = game.player;
  const awards = recordNotifications('COMMON_GET_AWARD');
  const view = openRanks(game);
  expect(view.boxFameRewards.visible).toBe(true);
  tap(view.btnGoHouse);
  // No time passes between the two taps, so the page is already closing when the claim is
  // answered. The award must still be announced, and only once.
  tap(view.btnClose);
  game.advance(1000);
  const gift = { type: T.COIN, amount: 8000 };
  expect({
    awards: awards.map(([, body]) => (body as { data: unknown }).data),
    gain: game.player.coin - coin,
  }).toEqual({
    awards: [[gift]],
    gain: 8000,
  });

  const late = game.as('late', { star: 40 });
  game.skip(WEEK);
  for (const player of [late, rich]) player.request('realtime_rank/get_simplify_rank', {});
  game.skip(WEEK);
  late.request('realtime_rank/get_simplify_rank', {});
  // This player never claims, so after another week the gift lies in a mail. The array also fixes
  // the number of mails at one.
  expect(late.player.mails).toMatchObject([{ reward_list: [gift] }]);

  const query = () => rich.request('realtime_rank/query_pre_peak_settlement_reward', {});
  const { round_id, is_owner } = query() as { round_id: number; is_owner: number };
  const claim = () => rich.request('realtime_rank/get_pre_peak_settlement_reward', { round_id });
  // The empty object matches whatever the third reward is, but the list must have exactly three.
  expect(claim()).toMatchObject({ reward_list: [{ type: 12001 }, { type: T.COIN, amount: 60_000 }, {}] });
  // The same round can't be claimed twice: the answer is a refusal with a reason.
  expect(claim()).toHaveProperty('reason');
  // The first reward, of type 12001, is the frame, and the player already wears it.
  expect({ is_owner, avatar: rich.player.avatar, notices: rich.player.fame_notices }).toMatchObject({
    is_owner: 1,
    avatar: '12001',
    notices: [{ rank_type: 'world_rank', notice_type: 'frame', peek_cur_rank: 1 }],
  });
});

test('the news of a frame waits until the round’s reward has been seen', async () => {
  const game = await home({ star: 480 });
  game.skip(WEEK);
  game.advance(100);
  tap(homeControl()!.view.boxRank);
  // Opens without a tap on `btnGoHouse`, because an owner's reward is claimed as soon as the query
  // is answered.
  const award = game.opened(CommonGetAwardView);
  game.advance(1000);
  // The second that has passed shows that the news is really held back; it may come only after the
  // award is closed.
  expect(findView(PeekRankFameView)).toBeNull();
  award.closeView();
  game.opened(PeekRankFameView);
});

test('a leaderboard that was lost on the way is loaded again', async () => {
  const game = await home({ star: 120 });
  // Loses only the replies to `get_rank`, so the page itself still opens.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'get_rank' ? { kind: 'loseReply' } : undefined);
  tap(homeControl()!.view.boxRank);
  const view = game.opened(RealtimeRankView);
  game.advance(200_000);
  expect(view.rankList.array).toHaveLength(0);
  game.server!.misbehave = () => undefined;
  // Nothing is tapped again: the page has to ask anew by itself once replies get through.
  game.until(() => view.rankList.array.length > 0);
});

test('the best players’ red packets have a wrapping of their own', async () => {
  const game = await testGame({ star: 5 }, { neighbours: true });
  // Lets a neighbour send the player a red packet and reads the wrapping from the newest event.
  const skinOf = (sender: string) => {
    sendRedBag({ server: game.server!, player: game.server!.state.player(sender)! }, game.player, 100);
    return game.player.pet_events.at(-1)!.redbag_skin;
  };
  expect(['neighbour60', 'neighbour55', 'neighbour20'].map(skinOf)).toEqual([1, 2, undefined]);
});

test('new perks are shown at home, one leaderboard after the other, and are what the server grants', async () => {
  const game = await testGame({ star: 400 }, { neighbours: true });
  // The home hasn't been entered yet, so `open` returns without a view and the server isn't told
  // of a seen tier.
  game.advance(15_000);
  // Until the player has seen the news at home, each sign-in brings them again.
  expect([findView(RankBuffView), game.player.rank_tiers]).toEqual([null, {}]);
  enterHome(game);
  const view = game.opened(RankBuffView);
  // `open` reports the tier as soon as the view has opened, without waiting for a tap.
  expect(game.player.rank_tiers).toEqual({ world_rank: 1 });
  const percent = propValue(game.server!, game.player, 'rotary_crown_gain');
  expect({ tier: view.labNum.text, percent }).toEqual({ tier: '前10名', percent: 6 });
  // Index 1 is the second perk of tier 1, the crowns. Its text id is 85012000 + (1 + 1) * 100 + 2
  // = 85012202, and the percentage in that text must be the one that the server applies.
  expect(perksOf('world_rank', 1)[1]!.desc).toContain(`${percent}%`);
  expect(game.player.avatar).toBe('12032');
  tap(view.btnDone);
  game.advance(2000);
  expect(findView(RankBuffView)).toBeNull();

  // The perk runs out within three hours, and connecting again renews it.
  game.skip(3 * HOUR);
  const left = () => propValue(game.server!, game.player, 'rotary_crown_gain');
  expect(left()).toBe(0);
  GameConnection.getInstance().reconnect(0, 'test');
  game.until(() => left() === percent);

  const none = { oidx: -1, nidx: -1 };
  // Tier 1 has been seen, so a change to 2 is a loss and names the new tier. The other leaderboard
  // goes from -1 to -1, which counts as no change and opens nothing.
  notify('SHOW_RANK_BUFF_VIEW', { world_rank: { oidx: 1, nidx: 2 }, world_pet_rank: none });
  game.advance(2000);
  expect(findView(RankBuffView)!.labLost.text).toContain('前30名');

  game.player.star = 1;
  game.ask('redis_rank_reward/query_avatar', {});
  // With one star the player loses the frame: its expiry, in seconds, may not lie after the
  // server's time, which is in milliseconds.
  expect(game.player.expire_date).toBeLessThanOrEqual(game.server!.time.now() / 1000);
});
