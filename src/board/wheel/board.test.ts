/*
 * Plays the whole board on a simulated clock, with wheels, rotation rules and turns supplied here,
 * and checks what it reports. `play` opens a board and ticks until a knife can be thrown; the
 * tests then send press events, advance the clock and compare notifications, statuses and recorded
 * turns. `board` and `turns` are shared and replaced by each `play`, so the helpers act on the
 * latest board. Game time passes just as far as a test advances it.
 */
import { afterEach, expect, it } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { clearRes, clock, formatUrl, type Image, type Node, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { keep } from '#engine/load/resources';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { dealTurns, type Turns } from '#testing/dealTurns';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { GameUIStatus, KnifeHitScoreType, KnifeHitType } from '../turn/enums';
import type { KnifeHitRecord } from '../turn/KnifeHitInfo';
import type { KnifeHit } from '../turn/notifications';
import { turntableData } from '../turn/TurntableData';
import { GameUIView } from './GameUIView';

const { NORMAL, AWARD, KNIFE } = KnifeHitType;
const [STILL, TURNING] = [1, 2];
const FRAME = 1000 / 60;
const FLASH = /effect\/ring/;

const donut = { iLevel: 1, iKnife: 4, cRes: 'donut/ice.png', cKnifes: '', cScale: '100:100' };
/**
 * The crown angles decide the outcomes. On the still wheel the crown at 180 is at the bottom, so
 * the first knife takes it, while the one at 90 stays out of reach.
 */
const donuts = {
  [STILL]: { ...donut, cRotateType: 'still', cScheme1: [1, [180, 90]] },
  [TURNING]: { ...donut, cRotateType: 'round', cScheme1: [1, [0, 60, 120, 200, 290]] },
};

/** A rotation rule from pairs of frame (1/60 s) and angle. */
const rule = (name: string, ...turns: [frame: number, degrees: number][]) => ({
  name,
  frameRate: 60,
  nodes: [{ target: 1, keyframes: { rotation: turns.map(([index, value]) => ({ index, value })) } }],
});

/** Features that offer strength. */
class Offers extends FeatureCommand {
  static override readonly commands = ['SHOW_NO_STRENGTH_VIEW', 'SHOW_STRENTH_SHARE'] as const;
}

let board: GameUIView;
let turns: Turns;
afterEach(() => board.destroy());

/** Opens a board and lets it get ready for the first throw. */
function play(type: number, knives: number, hits: readonly KnifeHitRecord[] = [], frameMs = FRAME): void {
  const scene = testScene();
  useTables({ 'donut/info': donuts });
  // `round` covers 200 degrees in 90 frames and the other 160 in 60, so it speeds up from about
  // 2.2 to 2.7 degrees a frame. It ends on 360, so starting over at 0 makes no jump.
  keep(formatUrl('game/ani/donutRotateRule.ani'), {
    child: [{ type: 'Box', compId: 1, props: { name: 'ghostTurntable' } }],
    animations: [rule('still', [0, 0], [60, 0]), rule('round', [0, 0], [90, 200], [150, 360])],
  });
  // Each new turn gets the same wheel, knives and earlier hits. `turns` collects the hits of
  // finished turns.
  turns = dealTurns(() => turntableData().setTurntableData(type, knives, hits, 1));
  board = new GameUIView();
  scene.addChildToCenter(board);
  getReady(frameMs);
}

function getReady(frameMs = FRAME): void {
  // The limit makes a board that never gets ready fail the check below instead of looping forever.
  for (let i = 0; i < 300 && board.status !== GameUIStatus.IDLE; i++) clock.tick(frameMs);
  expect(board.status).toBe(GameUIStatus.IDLE);
}

/**
 * The press throws at once, and the release comes before the 300 ms hold time, so a tap is one
 * knife.
 */
function tap(): void {
  board.event('press', null as never);
  board.event('pressEnd', null as never);
}

/** Throws a knife and lets it arrive. */
function throwKnife(): void {
  tap();
  // This has to cover the flight and the next knife's arrival, since tests throw again straight
  // away.
  clock.advance(200);
}

/** Records the hits from now on. */
function hitsFromNow(): () => string[] {
  const heard = recordNotifications('KNIFE_HIT_TURNTABLE_ITEM') as [string, KnifeHit][];
  // The list is formatted when asked for, so one recorder can be read again as hits come in.
  return () => heard.map(([, { hitType, knifeId, pos }]) => `${knifeId}: ${KnifeHitType[hitType]} ${pos}`);
}

it('hits the same things at any frame rate', () => {
  const [slow, usual, fast] = [30, 60, 120].map((rate) => {
    play(TURNING, 9, [], 1000 / rate);
    const hits = hitsFromNow();
    // A little early, so that rounding never moves a throw to the next frame.
    for (const frame of [2, 7, 11, 23, 26, 34, 40, 45])
      clock.once((frame * 1000) / 30 - 1, board, () => tap());
    // The last tap comes at 45 * 1000 / 30 - 1 = 1499 ms, which leaves its knife 301 ms to land.
    clock.advance(1800, 1000 / rate);
    board.destroy();
    return hits();
  });
  expect(slow).toEqual(usual);
  expect(fast).toEqual(usual);
  // A knife that takes a crown and then sticks reports twice: first the crown's own angle (290),
  // then the wheel's angle at the bottom (278). A knife sticks 17 degrees from another (97 and 80)
  // but bounces at 11 (26 and 15).
  expect(usual).toEqual([
    'knife_9: AWARD 120',
    'knife_9: NORMAL 120',
    'knife_8: NORMAL 97',
    'knife_7: NORMAL 80',
    'knife_6: NORMAL 26',
    'knife_5: KNIFE 15',
    'knife_4: NORMAL 337',
    'knife_3: NORMAL 305',
    'knife_2: AWARD 290',
    'knife_2: NORMAL 278',
  ]);
});

it('plays turn after turn, even when the last knife bounces off', () => {
  play(STILL, 3);
  const hits = hitsFromNow();
  for (let knife = 0; knife < 3; knife++) throwKnife();
  expect(hits()).toEqual([
    'knife_3: AWARD 180',
    'knife_3: NORMAL 180',
    'knife_2: KNIFE 180',
    'knife_1: KNIFE 180',
  ]);
  getReady();
  // A turn keeps one record per knife, so the stick that followed the award isn't in it.
  expect(turns).toMatchObject([
    [
      { hitType: AWARD, hitPos: [180] },
      { hitType: KNIFE, hitPos: [180] },
      { hitType: KNIFE, hitPos: [180] },
    ],
  ]);
  throwKnife();
  expect(hits().slice(4)).toEqual(['knife_3: AWARD 180', 'knife_3: NORMAL 180']);
});

it('ends a turn with the last crown; the remaining knives count as thrown', () => {
  // The recorded award removes the crown at 90 and uses up a knife, so the next throw takes the
  // last crown with three knives left.
  play(STILL, 5, [{ hit_type: AWARD, hit_pos: [90] }]);
  throwKnife();
  getReady();
  expect(turns[0]).toHaveLength(5);
  expect(turns[0]!.map(({ hitType }) => hitType)).toEqual([AWARD, AWARD, NORMAL, NORMAL, NORMAL]);
});

it('bursts every wheel in a flash, also one with a crown left, since no turn fails here', () => {
  const isFlashing = (node: Node): boolean =>
    node.visible && (FLASH.test((node as Image).skin ?? '') || node.children.some(isFlashing));
  play(STILL, 1);
  throwKnife();
  clock.advance(200);
  expect([turntableData().crownList.length, isFlashing(board)]).toEqual([2, true]);
});

it('resumes a wheel as the player left it', () => {
  play(STILL, 6, [
    { hit_type: AWARD, hit_pos: [180] },
    { hit_type: KNIFE, hit_pos: [180] },
    { hit_type: NORMAL, hit_pos: [30] },
  ]);
  const hits = hitsFromNow();
  expect(board.canUseKnifes).toBe(3);
  throwKnife();
  // The crown at 180 is gone and the knife that took it is back in its place, so this throw
  // bounces without an award.
  expect(hits()).toEqual(['knife_3: KNIFE 180']);
});

it('keeps throwing while the press is held', () => {
  play(TURNING, 9);
  board.event('press', null as never);
  // The loop fires about every 196 ms but skips the first time, before 300 ms have passed. Throws
  // therefore come at 0, 392, 588 and 784 ms, and the counts are read at 0, 350, 400, 600 and 800.
  const thrown = [0, 350, 50, 200, 200].map((ms) => {
    clock.advance(ms);
    return 9 - board.canUseKnifes;
  });
  board.event('pressEnd', null as never);
  clock.advance(500);
  expect([...thrown, 9 - board.canUseKnifes]).toEqual([1, 1, 2, 3, 4, 4]);
});

it('throws only with enough strength, and otherwise always shows the player their options', () => {
  play(STILL, 9);
  const { bag, throwCost, records } = PlayerProxy.getCurPlayerProxy();
  bag.updateStrength(0);
  // The strength check adds this to the bag's strength, so 1 pays for a throw even with an empty
  // bag.
  throwCost.curgame_use_tili = 1;
  throwKnife();
  expect(board.canUseKnifes).toBe(8);
  throwCost.curgame_use_tili = 0;
  const heard = recordNotifications('SHOW_NO_STRENGTH_VIEW', 'SHOW_TIPS', 'SHOW_MSG', 'SHOW_STRENTH_SHARE');
  const notifiedAt = (star: number) => {
    bag.highestStar = star;
    board.event('press', null as never);
    // Holding for a second also checks that a refused throw ends the hold; otherwise the loop
    // would repeat the offer.
    clock.advance(1000);
    board.event('pressEnd', null as never);
    return heard.splice(0).map(([name]) => name);
  };
  const tables = {
    'donut/info': donuts,
    'global/args': { STRENGTH_AD_CNT: 1, NO_STRENGTH_SHARE_BEGINING_COUNT: 20 },
  };
  const switches = { AP_SHOWTIME_OPEN: 1, AP_NEWBEE_OPEN: 1, AP_SHARE_OPEN: 1 };
  useTables({ ...tables, 'module_switch/switch_info_simple': switches });
  // Nothing offers ads or sharing yet.
  expect([notifiedAt(0), notifiedAt(0), notifiedAt(30)]).toEqual([
    ['SHOW_TIPS'],
    ['SHOW_MSG'],
    ['SHOW_TIPS'],
  ]);
  Offers.register();
  expect(notifiedAt(30)).toEqual(['SHOW_NO_STRENGTH_VIEW']);
  // One ad seen reaches the limit of 1, so ads are no longer offered.
  records.updateViewAdData(AD_POS.NO_STRENGTH_AD, 1);
  expect([notifiedAt(0), notifiedAt(30)]).toEqual([['SHOW_MSG'], ['SHOW_STRENTH_SHARE']]);
  Offers.remove();
  expect(board.canUseKnifes).toBe(8);
});

it('shows the coins of hits one by one, and adds them until the server’s total arrives', () => {
  play(STILL, 9);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const score = { type: KnifeHitScoreType.AWARD, score: 110, raw_score: 100, combo: 0, shootItemType: [0] };
  notify('UPDATE_ROTARY_CROWN_GAIN', { prop_type: 'rotary_crown_gain', prop_val: 20 });
  notify('KNIFE_HIT_COIN_REWARD', [score, score, score]);
  clock.advance(200);
  // Each hit is worth 110 plus the gain of 20.
  expect(bag.virtualCoins).toBe(130);
  clock.advance(200);
  notify('STOP_HIT_SCORE_ADD');
  clock.advance(400);
  // Two hits were added, 2 * 130; stopping drops the third.
  expect(bag.virtualCoins).toBe(260);
});

it('on leaving, saves a turn in progress and commits a burst one at once', () => {
  play(STILL, 1);
  const heard = recordNotifications('SYNC_INFO', 'COMMIT_INFO');
  notify('PLATFORM_ON_HIDE');
  expect(heard).toHaveLength(1);
  board.gameTurnEnd = true;
  clock.advance(34);
  expect([board.status, heard.length]).toEqual([GameUIStatus.GAME_TURN_END, 1]);
  notify('PLATFORM_ON_HIDE');
  expect(heard).toEqual([['SYNC_INFO'], ['COMMIT_INFO']]);
  notify('PLATFORM_ON_HIDE');
  // Neither another hide nor the time that passes may commit the turn twice.
  clock.advance(1000);
  expect(heard).toHaveLength(2);
});

it("holds the turn and says so while the wheel's image fails to download", () => {
  play(STILL, 4);
  const waiting = recordNotifications('START_TIP_RETRYING', 'STOP_TIP_LOADING');
  // Without this, the image that `play` loaded would be used again and nothing would fail.
  clearRes('game/donut/ice.png', true);
  // A host without files fails each image load. `online` puts the previous loader back.
  const online = useHost({ loadImage: headlessFiles({}).loadImage });
  board.changeStatus(GameUIStatus.PREPARE_NEW_TURN);
  clock.advance(2500);
  expect([board.status, waiting.length]).toEqual([GameUIStatus.PREPARE_NEW_TURN, 1]);
  online();
  getReady();
  expect(waiting.at(-1)).toEqual(['STOP_TIP_LOADING']);
});
