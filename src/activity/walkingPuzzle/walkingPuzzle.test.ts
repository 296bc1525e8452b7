/*
 * Plays the puzzle in two ways: `Walk` alone, on small maps drawn as text, and the whole page
 * against a test server. The page tests share `game`, which `enter` replaces each time.
 * `game.player` is the server's record, so tests that change it and need the page to follow notify
 * `REQ_QUESTION` again. They move time on with `advance`, `until` and `skip`, and set `misbehave`
 * to delay or refuse replies, so that a reply can land after a drag, a tap or the closing of the
 * page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EventView } from '#board/events/EventView';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { drag, tap, touch } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { allowPayments } from '#testing/payments';
import type { TestGame } from '#testing/testConnection';
import { homeScene, testHome } from '#testing/testHome';
import { screenRect } from '#util/display/screenRect';
import { type Dot, Move, posToId, Walk } from './rules';
import { dragAlong, toCells } from './testing';
import { WalkingDogAwardView } from './WalkingDogAwardView';
import { WalkingDogGiftView } from './WalkingDogGiftView';
import { WalkingDogView } from './WalkingDogView';

// The pages of one test must not stay on the stage for the next, where `findView` looks for pages
// again.
afterEach(() => stage.destroyChildren());

/** Sets out a walk from a map: S start, E end, o dots. */
function walkOn(...rows: string[]): Walk {
  const types: Record<string, number> = { S: 1, E: 0, o: 2 };
  const walk = new Walk();
  // A sign without a type, such as the full stop, yields an empty list, which `flatMap` drops.
  // Cells count from 1 here, because `startGame` takes them as they come from the server.
  const dots = rows.flatMap((row, y) =>
    [...row].flatMap((sign, x): Dot[] => (sign in types ? [[x + 1, y + 1, types[sign]!, 0]] : [])),
  );
  walk.startGame(dots);
  return walk;
}

test('a walk keeps to rows and columns, skips no dot, never turns round and enters the end last', () => {
  const walk = walkOn('S.o.o', '..o..', 'E.o..');
  // Each move builds on the path that the earlier ones have left. The first is refused because (2,
  // 0) lies unvisited in between. The end at (0, 2) is refused twice, the second time with 4 of 6
  // dots walked, since it would be the fifth and (4, 0) is still open.
  const moves: [x: number, y: number, status: Move][] = [
    [4, 0, Move.REFUSED],
    [2, 1, Move.NOT_IN_LINE],
    [1, 0, Move.NO_DOT],
    [0, 2, Move.REFUSED],
    [2, 0, Move.ENTERED],
    [2, 0, Move.SAME_DOT],
    [0, 0, Move.BACK],
    [2, 0, Move.ENTERED],
    [2, 1, Move.ENTERED],
    [2, 2, Move.ENTERED],
    [0, 2, Move.REFUSED],
  ];
  expect(moves.map(([x, y]) => walk.addPoint(posToId(x, y)).status)).toEqual(
    moves.map(([, , status]) => status),
  );
  // The path has 4 dots now. With 3 of them locked, one step can be taken back and the next can't.
  walk.canPopBackLength = 3;
  expect([walk.popBack().status, walk.popBack().status]).toEqual([Move.BACK, Move.REFUSED]);
});

test('a swipe sends the dog to the nearest dot that it can enter, also across visited ones', () => {
  const walk = walkOn('oSo', '.oo', 'E..');
  const swipe = (dx: number, dy: number) => walk.addPointAuto(dx, dy).status;
  // The first three swipes go right, down and left, to (1, 1). The swipe up finds only the visited
  // start, and the last one crosses an empty cell and leaves the grid, so the dog stays at (1, 1),
  // which is [2, 2] when counted from 1.
  expect([swipe(1, 0), swipe(0, 1), swipe(-1, 0), swipe(0, -1), swipe(-1, 0)]).toEqual([1, 1, 1, -3, -3]);
  expect(walk.getCommitPath().at(-1)).toEqual([2, 2]);
});

let game: TestGame;

/** Opens the page after some earlier walks; beginners get a guide first. */
async function enter(total = 10): Promise<WalkingDogView> {
  game = await testHome(1020401, { star: 60, coin: 0 });
  // Set before the page asks for its question, so that the first reply already tells a beginner
  // from a practised player.
  game.player.walking_dog.total = total;
  notify('REQ_QUESTION');
  game.advance(1500);
  return findView(WalkingDogView)!;
}

/**
 * Read from the server's record at each call, so once the next puzzle has been loaded it gives the
 * new path. Keep a copy if the old one is still needed.
 */
const solution = () => game.player.walking_dog.solution;

test('the player drags the dog home, gets their coins and goes on to the next walk', async () => {
  const view = await enter();
  expect(homeScene().destroyed).toBe(false);
  dragAlong(view, solution().slice(0, 4));
  expect(view.walk.curPointsArr).toEqual(solution().slice(0, 4));
  // Takes the four dots back to the start, so that the next drag can follow the solution from its
  // first dot.
  tap(view.btnResetCanvas);
  dragAlong(view, solution());
  game.advance(2000);
  expect({ coin: game.player.coin, walks: game.player.walking_dog.day_cnt }).toEqual({ coin: 430, walks: 1 });
  tap(findView(WalkingDogAwardView)!.btnNextQuestion);
  game.advance(1500);
  expect({ title: view.levelName.text, path: view.walk.curPointsArr }).toEqual({
    title: '今日第2次散步',
    path: [solution()[0]],
  });
});

test('the award says how many others have walked less this week, if any have', async () => {
  const view = await enter();
  const bob = game.as('bob');
  bob.request('walkingdog/question', {});
  bob.request('walkingdog/commit', { path: toCells(bob.player.walking_dog.solution) });
  const walkHome = () => {
    dragAlong(view, solution());
    return game.opened(WalkingDogAwardView);
  };
  const award = walkHome();
  // Bob, the only other player, has also walked once. A tie doesn't count as less, so there is
  // nothing to tell.
  expect(award.msgRichBox.visible).toBe(false);
  tap(award.btnNextQuestion);
  game.advance(1500);
  for (const name of ['eve', 'ann', 'tom']) game.as(name);
  // Bob's 5 walks are more than the player's 2, while the three newcomers have none: 3 of 4 others
  // have walked less, hence 75%.
  bob.player.season_points.walks!.points = 5;
  expect(walkHome().msgRichBox).toMatchObject({ visible: true, text: expect.stringContaining('75%') });
});

test('coins of a walk still show if the page is closed at once', async () => {
  const view = await enter();
  const awards = intercept('COMMON_GET_AWARD');
  dragAlong(view, solution());
  // Closes the page before the commit has been answered, so the coins have to be shown by the
  // common award, and just once.
  tap(view.btnQuitWalkingDog);
  game.advance(2000);
  expect(awards).toHaveLength(1);
});

test('the offer that a walk has won follows its coins, and leads back to the puzzle', async () => {
  const view = await enter();
  allowPayments(game);
  // Makes the walk below the eighth of the day, the one that brings the offer.
  game.player.walking_dog.day_cnt = 7;
  dragAlong(view, solution());
  game.advance(2000);
  // Read after the walk has paid its own coins, so that these don't count in the difference below.
  const { coin } = game.player;
  tap(findView(WalkingDogAwardView)!.btnNextQuestion);
  game.advance(2000);
  tap(findView(EventView)!.commonGet);
  game.advance(3000);
  expect(game.player.coin - coin).toBe(200);
  dragAlong(view, solution());
  expect(view.walk.isComplete).toBe(true);
});

test('a hint leads back to the right path and locks it; without hints, friends and ads bring one', async () => {
  const view = await enter();
  dragAlong(view, solution().slice(0, 3));
  // Three hints lead from 3 dots to 6. The second tap comes before the reply to the first and must
  // not spend another hint.
  for (const hints of [2, 1, 0]) {
    tap(view.btnHelp);
    tap(view.btnHelp);
    game.advance(1500);
    expect(view.walk.hintCnt).toBe(hints);
  }
  tap(view.btnResetCanvas);
  // The reset stops at the 6 dots that the hints have locked instead of going back to the start.
  expect(view.walk.curPointsArr).toEqual(solution().slice(0, 6));
  const share = vi.spyOn(sdkPlatform()!, 'share').mockImplementation(() => {});
  tap(view.btnHelp);
  expect(share).toHaveBeenCalledOnce();
  notify('GET_SHARE_REWARD_VIA_AD', { share_type: 'help_walk_dog' });
  game.advance(1000);
  expect([view.walk.hintCnt, view.labelHelpCnt.text]).toEqual([1, '1']);
  const link = { share_type: 'help_walk_dog', player_id: game.userId, query: {} };
  // The same friend follows the link twice but brings only one hint, so the count goes from 1 to
  // 2.
  for (const _ of [1, 2]) game.as('bob').request('social/follow_share_link', link);
  game.advance(1000);
  expect(view.labelHelpCnt.text).toBe('2');
});

test('a gift is claimed from its marker, and an ad doubles it; the counters follow', async () => {
  const view = await enter();
  const { bag } = PlayerProxy.getCurPlayerProxy();
  Object.assign(game.player.walking_dog, { day_cnt: 20, total: 30 });
  notify('REQ_QUESTION');
  game.advance(1500);
  tap(view.commitProgress.giftItemList[3]!);
  game.advance(1500);
  expect([bag.coin, bag.diamond_cnt]).toEqual([2000, 5]);
  // Reports the ad as watched at once, which lets the second half of the gift be claimed. It is as
  // large as the first, so 2000 coins become 4000.
  vi.spyOn(sdkPlatform()!, 'reqWatchAd').mockImplementation((_, watched) => watched?.());
  const offered = recordNotifications('CHECK_SHOW_AD_VIP');
  tap(findView(WalkingDogGiftView)!.boxDouble);
  game.advance(3000);
  expect([bag.coin, bag.diamond_cnt]).toEqual([4000, 10]);
  expect([findView(WalkingDogGiftView), offered.length]).toEqual([null, 1]);
});

test('a gift that arrives after the page has closed is shown like any other reward', async () => {
  const view = await enter();
  Object.assign(game.player.walking_dog, { day_cnt: 5, total: 15 });
  notify('REQ_QUESTION');
  game.advance(1500);
  const awards = intercept('COMMON_GET_AWARD');
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  tap(view.commitProgress.giftItemList[0]!);
  tap(view.btnQuitWalkingDog);
  game.advance(3000);
  expect([awards.length, findView(WalkingDogGiftView)]).toEqual([1, null]);
});

test('of two gifts tapped in quick succession, the second waits until the first has been seen', async () => {
  const view = await enter();
  Object.assign(game.player.walking_dog, { day_cnt: 10, total: 15 });
  notify('REQ_QUESTION');
  game.advance(1500);
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 500 });
  for (const i of [0, 1]) {
    tap(view.commitProgress.giftItemList[i]!);
    game.advance(100);
  }
  game.advance(2000);
  // Only the first gift has been claimed, under its number of walks. The second tap came 100 ms
  // later, while the first reply still took 500 ms.
  expect(game.player.walking_dog.claimed).toEqual(['5']);
  tap(findView(WalkingDogGiftView)!.boxDone);
  game.advance(1000);
  tap(view.commitProgress.giftItemList[1]!);
  game.advance(2000);
  expect([game.player.walking_dog.claimed, findView(WalkingDogGiftView)]).toEqual([
    ['5', '10'],
    expect.anything(),
  ]);
});

test("a gift's banner has the place that the page leaves for it", async () => {
  const view = await enter();
  vi.spyOn(ModuleSwitchMgr, 'isModuleOpen').mockReturnValue(true);
  // Measures the node at the moment the banner is asked for. A banner requested before the layout
  // is settled would therefore show up as a different rectangle.
  const shown = vi.fn(screenRect);
  vi.spyOn(sdkPlatform()!, 'watchBannerAD').mockImplementation(shown);
  Object.assign(game.player.walking_dog, { day_cnt: 5, total: 15 });
  notify('REQ_QUESTION');
  game.advance(1500);
  tap(view.commitProgress.giftItemList[0]!);
  game.advance(1500);
  const { boxBanner, boxDone } = findView(WalkingDogGiftView)!;
  expect(shown).toHaveReturnedWith(screenRect(boxBanner));
  expect(boxDone.label).toBe('3秒后可收下');
  game.until(() => boxDone.label === '收下');
});

test('an impatient second tap on the walk doesn’t wipe its path, nor does the new day', async () => {
  const view = await enter();
  game.player.walking_dog.day_cnt = 3;
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  notify('REQ_QUESTION');
  game.advance(1000);
  notify('REQ_QUESTION');
  // The first reply came at 1500 ms. One to the second request would come at 2500 ms, after the
  // drag below, and would wipe the three dots if it loaded the puzzle again.
  game.advance(1000);
  dragAlong(view, solution().slice(0, 3));
  game.advance(2000);
  expect([view.levelName.text, view.walk.curPointsArr.length]).toEqual(['今日第4次散步', 3]);
  game.server!.misbehave = () => undefined;
  game.skip(DAY);
  // The title counts from 1 again on the new day, while the path stays.
  game.until(() => view.levelName.text === '今日第1次散步');
  expect(view.walk.curPointsArr).toHaveLength(3);
});

test('a finished walk doesn’t come back with a reply from before', async () => {
  const view = await enter();
  // The question asked next is answered after 1900 ms, which is 400 ms after the tap that asks for
  // the new walk.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1900 });
  notify('REQ_QUESTION');
  dragAlong(view, solution());
  game.advance(1500);
  tap(findView(WalkingDogAwardView)!.btnNextQuestion);
  game.advance(4000);
  expect([view.levelName.text, view.walk.curPointsArr]).toEqual(['今日第2次散步', [solution()[0]]]);
});

test('a walk that was left goes on where it was, with the hint that was spent on it', async () => {
  const view = await enter();
  dragAlong(view, solution().slice(0, 3));
  tap(view.btnHelp);
  tap(view.btnQuitWalkingDog);
  game.advance(1500);
  notify('REQ_QUESTION');
  game.advance(1500);
  const again = findView(WalkingDogView)!;
  tap(again.btnResetCanvas);
  // The hint has added a fourth dot to the three dragged ones and locked it, so the reset keeps
  // all four.
  expect([again.walk.curPointsArr, again.walk.hintCnt]).toEqual([solution().slice(0, 4), 2]);
  dragAlong(again, solution().slice(3));
  game.advance(2000);
  expect(game.player.walking_dog.day_cnt).toBe(1);
});

test('the last hint brings the dog home, also if the player has left meanwhile', async () => {
  const view = await enter();
  const awards = intercept('COMMON_GET_AWARD');
  dragAlong(view, solution().slice(0, -1));
  // Delays both the hint and the commit that follows from it, so each is answered with the page
  // already closed.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1000 });
  tap(view.btnHelp);
  tap(view.btnQuitWalkingDog);
  game.advance(5000);
  expect([game.player.walking_dog.day_cnt, awards.length]).toEqual([1, 1]);
});

test('the next walk can be loaded again if it didn’t arrive', async () => {
  const view = await enter();
  dragAlong(view, solution());
  game.advance(2000);
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'question' ? { kind: 'refuse' } : undefined);
  tap(findView(WalkingDogAwardView)!.btnNextQuestion);
  game.advance(1500);
  game.server!.misbehave = () => undefined;
  // With no new puzzle loaded, the reset button asks for the question again.
  tap(view.btnResetCanvas);
  game.advance(1500);
  dragAlong(view, solution().slice(0, 3));
  expect(view.walk.curPointsArr).toEqual(solution().slice(0, 3));
});

test('a short flick from the dog moves it, and the week’s ranking lists the player', async () => {
  const view = await enter();
  dragAlong(view, solution());
  game.advance(2000);
  tap(findView(WalkingDogAwardView)!.btnNextQuestion);
  game.advance(1500);
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'get_rank' ? { kind: 'refuse' } : undefined);
  tap(view.btnRank);
  game.advance(1000);
  expect(view.rankList.array).toEqual([]);
  game.server!.misbehave = () => undefined;
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect(view.rankList.array).toMatchObject([{ player_id: game.userId, week_walkdog_cnt: 1 }]);
  tap(view.btnWalkDog);
  const [from, to] = solution().map((id) => [id % 7, Math.floor(id / 7)]) as [number[], number[]];
  // The flick has 20 units for each cell between the first two dots: from (1, 1) to (3, 1) it
  // would be 40 to the right.
  drag(view.pointCanvas, (to[0]! - from[0]!) * 20, (to[1]! - from[1]!) * 20);
  expect(view.walk.curPointsArr.length).toBe(2);
});

test('Mia explains the first walk, and leaves the board free', async () => {
  const view = await enter(0);
  expect(view.levelName.text).toBe('新手散步 1');
  // Each touch moves the guide on, and the pause lets its next step appear.
  for (let i = 0; i < 4; i++) {
    touch('down', { x: 360, y: 1000 });
    touch('up', { x: 360, y: 1000 });
    game.advance(1500);
  }
  dragAlong(view, solution().slice(0, 3));
  expect(view.walk.curPointsArr).toEqual(solution().slice(0, 3));
});

test.each([
  ['refuse', 0],
  ['loseReply', 1],
  ['cutAfter', 1],
] as const)(
  'after a commit with %s the walk counts %i times, and the player can walk on',
  async (kind, walks) => {
    const view = await enter();
    game.server!.misbehave = ({ sub_cmd }) => {
      if (sub_cmd !== 'commit') return undefined;
      // Only the first commit fails. The fault removes itself, so a repeated commit gets through,
      // and it must not count the walk a second time.
      game.server!.misbehave = () => undefined;
      return { kind };
    };
    dragAlong(view, solution());
    game.advance(30_000);
    expect(game.player.walking_dog.day_cnt).toBe(walks);
    const award = findView(WalkingDogAwardView);
    // A refused commit may leave no award to tap. The drag below then walks the same puzzle again
    // from its start.
    if (award) tap(award.btnNextQuestion);
    game.advance(1500);
    dragAlong(view, solution().slice(0, 3));
    expect(view.walk.curPointsArr).toEqual(solution().slice(0, 3));
  },
);
