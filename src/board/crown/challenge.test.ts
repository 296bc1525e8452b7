/*
 * Checks the crown challenge from the screen down to its arithmetic. The first case plays the real
 * scene with taps and clock steps, from the countdown through passed levels and a miss to a
 * resumed turn. The second asks the test server directly about access, repeated commits and the
 * renewal of rewards and ranks. The tables at the end check the milestone scale and the ranking
 * rows without a game. The helpers read the shared `game`, so a case must assign it before it
 * calls them.
 */
import { expect, it } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, type Node } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { RankEntry } from '#player/records/Ranks';
import { findView } from '#scene/view/openView';
import { recordLevel } from '#server/board/challenge/records';
import { DAY, SECOND } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { clearWheel, getRunningBoard, isBoardReady, missWheel } from '../testing';
import { turntableData } from '../turn/TurntableData';
import type { CrownGameScene } from './CrownGameScene';
import { TrackScale } from './hud/TrackScale';
import { CrownChallengeRank } from './rank/CrownChallengeRank';
import { rankRows } from './rank/rankRows';
import { type ChallengeTurn, RANK_TYPE } from './wire';

let game: TestGame;
const hud = () => (getRunningScene() as CrownGameScene).challengeView!;
/**
 * Counts the slots whose `light` is on, which is the number of knives that the row shows as left.
 */
const lit = (row: Node) => row.children.filter((slot) => slot.getChildByName('light')?.visible).length;

function enter(): void {
  game.until(isBoardReady);
  tap(controlBar().boxChallenge);
  // Right after the tap the classic board may still be running and ready. It has no
  // `challengeView`, so the check of `hud()` keeps the wait from ending there.
  game.until(() => hud() && isBoardReady());
}

function pass(): void {
  clearWheel();
  game.until(isBoardReady);
  clock.advance(600);
}

it('a challenge counts down, saves knives, pays milestones, ends at a miss and starts again', async () => {
  game = await testGame({ star: 140, coin: 0, strength: 0 }, { neighbours: true });
  enter();
  const awards = intercept('COMMON_GET_AWARD');
  const { knife } = turntableData();
  tap(getRunningBoard()!);
  // The press before came during the countdown, when the board ignores it, so the full number of
  // knives is still lit.
  expect([lit(hud().box_knife01), hud().top_btn3.visible]).toEqual([knife, false]);
  // The countdown has four beats of 667 ms, about 2670 ms in all, so this step goes past its end.
  clock.advance(3000);
  for (let level = 1; level <= 4; level++) pass();
  // Four passed levels lead to level 5 and bring two awards. Level 1 pays 1000, as the next case
  // shows, so the other award makes up the remaining 2000.
  expect([hud().level.text, lit(hud().box_knife02), awards.length, game.player.coin]).toEqual([
    '第5关',
    5,
    2,
    3000,
  ]);

  tap(hud().btn_rank);
  game.until(() => findView(CrownChallengeRank) !== null);
  clock.advance(700);
  const { boxMe, btnClose, rankList } = findView(CrownChallengeRank)!;
  // The index starts at 0 and the shown place at 1. A player missing from the list would get 0,
  // which the check `place > 1` below rules out.
  const place = (rankList.array as RankEntry[]).findIndex(({ player_id }) => player_id === game.userId) + 1;
  const places = [boxMe.getChildByName('labelRankNum').text, hud().top_btn3.getChildByName('lab_num').text];
  expect([...places, boxMe.getChildByName('labelStarNum').text, place > 1]).toEqual([
    `${place}`,
    `${place}`,
    '4',
    true,
  ]);
  tap(btnClose);

  missWheel();
  clock.advance(1500);
  const result = hud().box_settlement;
  const says = (name: 'level' | 'missed') => result.getChildByName(name).text;
  // The knives missed, so all of the turn's crowns are reported as lacking. The board is not ready
  // because it stays empty until `next` is tapped.
  expect([says('level'), says('missed'), result.getChildByName('new').visible, isBoardReady()]).toEqual([
    '5',
    `还差${turntableData().crownList.length}个皇冠`,
    true,
    false,
  ]);
  tap(result.getChildByName('next'));
  game.until(isBoardReady);
  tap(getRunningBoard()!);
  // A second challenge has no countdown: the first press already throws, which leaves one knife
  // fewer, and the spare knives are back at 0.
  expect([hud().level.text, lit(hud().box_knife01), lit(hud().box_knife02)]).toEqual([
    '第1关',
    turntableData().knife - 1,
    0,
  ]);

  // Gives the thrown knife time to land and be saved before the scene is left.
  clock.advance(500);
  tap(hud().btn_back);
  expect(getRunningScene()?.sceneType).toBe(SceneEnum.NEW_CROWN_SCENE);
  enter();
  // Entering again resumes the saved turn with its used knife, and the unchanged coins show that
  // the awards are not paid twice.
  expect(lit(hud().box_knife01)).toBe(turntableData().knife - 1);
  expect([awards.length, game.player.coin]).toEqual([2, 3000]);
});

it('the server gates the challenge, counts a turn once, and renews rewards daily and ranks weekly', async () => {
  game = await testGame({ star: 60, coin: 0 });
  const open = () => game.ask('knife_challenge/open_box', {}) as ChallengeTurn;
  // With 60 stars the server refuses to open a challenge; with 140 it deals one.
  expect(open()).toHaveProperty('reason');
  game.player.star = 140;
  const { version, angle_list } = open();
  game.skip(2 * SECOND);
  const commit = (at = version) =>
    game.ask('knife_challenge/commit_box', {
      version: at,
      knife_list: [{ hit_type: 2, hit_pos: angle_list }],
    });
  // A wrong version gets `ret: 2`. The repeated commit gets the same answer as the first but is
  // not counted again: the player is at level 2, not 3, with 1000 coins.
  expect([commit('x'), commit(), commit()]).toMatchObject([
    { ret: 2 },
    { ret: 0, rank_place: 0 },
    { ret: 0, rank_place: 0 },
  ]);
  expect([open().level, game.player.coin]).toEqual([2, 1000]);

  // Clears the coins first, so the result is what levels `first` to `last` pay; with one argument,
  // only that level is recorded.
  const earned = (last: number, first = last) => {
    game.player.coin = 0;
    for (let level = first; level <= last; level++)
      recordLevel({ server: game.server!, player: game.player }, level);
    return game.player.coin;
  };
  // The commit above has already paid the day's 1000 for level 1, so 28,000 are left here. The
  // next day pays the full 29,000, as 19,000 and 10,000.
  expect([earned(18, 1), earned(18, 1)]).toEqual([28_000, 0]);
  game.skip(DAY);
  // A run that goes on the next day reaches all of that day's milestones with its first level.
  expect([earned(17), earned(18), open().high_reward]).toEqual([19_000, 10_000, 1]);
  game.skip(7 * DAY);
  expect(game.ask('rank/get_rank', { type: RANK_TYPE, begin: 0, end: 100 })).toMatchObject({ list: [] });
});

// Milestones are spaced evenly by index, not by level. With a record of 11 the last one lies at
// 0.9 of the width 500, which is 450, and the middle one at 225. A record of 1000 still leaves
// them 0.3 of the width.
it.each([
  [10, [0, 250, 500], 1],
  [11, [0, 225, 450], 0.9],
  [1000, [0, 75, 150], 0.3],
])('with a record of %i the milestones lie at %j', (record, places, fraction) => {
  const scale = new TrackScale([1, 5, 10], record, 500, 0);
  expect([
    [1, 5, 10].map((level) => scale.xOf(level)),
    scale.fractionOf(10),
    scale.fractionOf(record),
  ]).toEqual([places, fraction, 1]);
});

it.each([
  ['inside the list', 'p1', 199, 1],
  ['below the list', 'me', 1, 100],
  ['without a level', 'me', 0, undefined],
])('ranks a player %s', (_, player_id, level, rank) => {
  const entry = (player_id: string, week_challenge_level: number) =>
    ({ player_id, week_challenge_level }) as RankEntry;
  // Players p0 to p99 have levels 200 down to 101, and ranks count from 0: p1 gets 1, and a player
  // below the list gets 100, the first place after it.
  const list = Array.from({ length: 100 }, (_, i) => entry(`p${i}`, 200 - i));
  const { rows, me } = rankRows(list, entry(player_id, level));
  expect([rows.length, me.rank]).toEqual([100, rank]);
});
