/*
 * Tests the turn's data, its record of hits and the coin rewards against small made-up tables.
 * Dealing a wheel through TurntableData comes first, because TurntableManager counts the crowns
 * left from that wheel's list. Notifications are recorded to check their order and number.
 */
import { beforeEach, expect, it } from 'vitest';
import { setPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { recordNotifications } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { KnifeHitScoreType, KnifeHitType } from './enums';
import { caculateStarBuff, getKnifeHitCoinReward } from './hitCoins';
import { turntableData } from './TurntableData';
import { TurntableManager } from './TurntableManager';

const { NORMAL, AWARD, KNIFE } = KnifeHitType;

/**
 * A new player name for each test keeps hits and turn data of one test out of the next.
 */
let players = 0;
beforeEach(() => {
  useTables({
    'donut/info': { 1: { cKnifes: '30,210', cScheme2: [2, [0, 90, 180]] }, 2: { cKnifes: '' } },
    'global/args': { GOLD_FUNDERMENTAL: [100, 120], GOLD_FUNDERMENTAL_DOUBLE: [200, 240] },
    'reward/reward': { 201: { cShow: 'coin:333' }, 203: { cShow: 'coin:1000' } },
    'buff/buff': { star_buff: { iInit: 1 } },
    'buff/star_buff': { 10: { iPercent: 5 }, 50: { iPercent: 10 }, 100: { iPercent: 20 } },
  });
  setPlayer(`turner${++players}`);
});

it('loads a turn dealt by the server, and tolerates a donut that is not in the tables', () => {
  const data = turntableData();
  const heard = recordNotifications('RESET_DATA', 'ADD_OLD_KNIFE_HIT_INFO', 'UPDATE_TURNTABLE_INFO');
  // Eight knives less one saved hit leave seven. Only two kinds are given for three crowns, so the
  // third falls back to 0, a plain crown.
  data.setTurntableData(1, 8, [{ hit_type: AWARD, hit_pos: [90] }], 2, [0, 4]);
  expect(data).toMatchObject({
    knifeList: [30, 210],
    crownList: [0, 90, 180],
    crowntype_list: [0, 4, 0],
    knife: 8,
    curKnifeCount: 7,
  });
  expect(heard).toEqual([
    ['RESET_DATA'],
    ['ADD_OLD_KNIFE_HIT_INFO', [{ hitType: AWARD, hitPos: [90], hitItem: [] }]],
    ['UPDATE_TURNTABLE_INFO'],
  ]);
  // Donut 2 exists, but has an empty knife list and no such layout; donut 99 has no row at all.
  for (const [type, scheme] of [
    [2, 2],
    [99, 1],
  ] as const) {
    data.setTurntableData(type, 5, [], scheme);
    expect(data).toMatchObject({ type, knifeList: [], crownList: [], curKnifeCount: 5 });
  }
  // Three turns were dealt, with three notifications each.
  expect(heard).toHaveLength(9);
});

it('records one hit for each knife', () => {
  turntableData().setTurntableData(1, 4, [], 2);
  const manager = TurntableManager.getInstance();
  const heard = recordNotifications('EVENT_HIT_ALL_AWARD');
  // Knife a first takes 0, then adds only 90, as 0 is already noted. Its later hit on the wheel is
  // refused because the kind differs. Knives b and c share an angle but count separately.
  const noted = [
    manager.addKnifeHitInfo(AWARD, 'a', [0], [0]),
    manager.addKnifeHitInfo(AWARD, 'a', [0, 90], [0, 0]),
    manager.addKnifeHitInfo(NORMAL, 'a', [45], []),
    manager.addKnifeHitInfo(KNIFE, 'b', [10], []),
    manager.addKnifeHitInfo(KNIFE, 'c', [10], []),
  ];
  expect(noted).toEqual([true, true, false, true, true]);
  expect(heard).toEqual([]);
  // Three crowns less the two of knife a leave one, so this hit clears the wheel.
  manager.addKnifeHitInfo(AWARD, 'd', [180], [0]);
  expect(heard).toHaveLength(1);
  const hits = manager.getKnifeHitInfoList(false);
  expect(hits.map(({ hitType, hitPos }) => [hitType, ...hitPos])).toEqual([
    [AWARD, 0, 90],
    [KNIFE, 10],
    [KNIFE, 10],
    [AWARD, 180],
  ]);
  // Four hits are on record: a count of 3 cuts the list, while 6 pads it with two hits at random
  // angles, so just their kind is compared.
  expect(manager.getKnifeHitInfoList(true, 3)).toEqual(hits.slice(0, 3));
  expect(manager.getKnifeHitInfoList(true, 6).slice(4)).toMatchObject([
    { hitType: NORMAL },
    { hitType: NORMAL },
  ]);
});

// Coins are rounded down: 333 plus 5 percent is 349.65, which gives 349. With 49 stars the row for
// 10 still applies, since 50 isn't reached.
it.each([
  [9, 0, 333],
  [49, 5, 349],
  [100, 20, 399],
])('a crown with %i stars gives %i percent more', (star, percent, coins) => {
  PlayerProxy.getCurPlayerProxy().bag.updateStar(star);
  expect([caculateStarBuff(), getKnifeHitCoinReward(KnifeHitScoreType.AWARD)]).toEqual([percent, coins]);
});
