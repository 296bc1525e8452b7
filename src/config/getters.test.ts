/*
 * Checks the functions that read configuration tables, using small tables made up for each test. A
 * test first installs its tables with `useTables`, then calls the getters and compares their
 * results, many of them at the edges of a range or with an entry missing. Logged errors are
 * collected in `errors`, which starts empty for each test. The roll-out check also registers a
 * player, because its result depends on the user code.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { useTables } from '#testing/testTables';
import { type CA, ConstVal } from './ConstVal';
import { GraySwitchMgr } from './GraySwitchMgr';
import { getItemIcon } from './items';
import { ModuleSwitchMgr } from './ModuleSwitchMgr';
import {
  getFamilyLevelRange,
  getFamilyTournaImmeFinishCostDiamond,
  getFamilyTournaImmeFinishMaxCnt,
  getFamilyTournamentRankLevel,
  getPeakRankAvatar,
  getRankAvatar,
} from './ranks';
import {
  getRewardContentByRewardId,
  getRewardShowById,
  getRewardShowByItemList,
  getRewardShowByRewardId,
} from './rewards';

let errors: string[] = [];
beforeEach(() => {
  errors = [];
  // The callback looks up `errors` when it runs, so messages land in the array of the current
  // test.
  vi.spyOn(GameLogger, 'LogError').mockImplementation((text) => void errors.push(text));
});

test('rewards resolve to their display icons and their items', () => {
  useTables({
    'item/item': { 10001: { cIcon: 'coin.png' }, 10021: { cIcon: 'bone.png' } },
    'item/item_name': { coin: 10001, bone: 10022 },
    'breed_pet/pet': { 1003: { cAdultSrc: 'shiba.png' } },
    'reward/reward': {
      7: { cShow: 'coin.png:20K,bone.png:1', cReward: 'big' },
      8: { cShow: '', cReward: 'none' },
    },
    'reward/content': {
      big: [
        { cItem: 'bone', cNum: 1, cAttr: { level: 2 } },
        { cItem: 'moon', cNum: 3 },
      ],
    },
  });
  expect(getRewardShowById(7)).toEqual([
    { icon: 'coin.png', amount: '20K' },
    { icon: 'bone.png', amount: '1' },
  ]);
  expect([getRewardShowById(9), getRewardShowByRewardId(8), getRewardContentByRewardId(8)]).toEqual([
    undefined,
    [],
    [],
  ]);
  // 'moon' has no entry in `item/item_name`, so it is expected to come out as the coin, 10001,
  // with its amount kept and an error logged.
  expect(getRewardContentByRewardId(7)).toEqual([
    { type: 10022, amount: 1, icon: 'bone.png', attr: { level: 2 } },
    { type: 10001, amount: 3, icon: 'coin.png' },
  ]);
  // The 'moon' message was logged by the call above, hence its place before the one for '5'. The
  // exact match also proves that the missing reward 9 and the empty reward 8 logged nothing.
  expect([getItemIcon(50103), getItemIcon('5'), errors]).toEqual([
    'shiba.png',
    '',
    ['use invalid item name in reward config :moon', '=====invalid itemId or shortage of icon config :5'],
  ]);
  // Only whole thousands above 10000 are shortened: 11000 becomes '11K', while 10000 and 12500
  // stay in full.
  const amounts = [20000, 10000, 12500, 11000].map((amount) => ({ type: 10001, amount }));
  expect(getRewardShowByItemList(amounts).map(({ amount }) => amount)).toEqual([
    '20K',
    '10000',
    '12500',
    '11K',
  ]);
});

test('ranks, scores and counts resolve to the row whose range contains them', () => {
  useTables({
    'family/level': [
      { iRegion: [0, 9], iLevel: 1, cLevel: 'Lv{data.lv}', cName: '小院' },
      { iRegion: [10, 19], iLevel: 2, cLevel: 'Lv{data.lv}', cName: '大院{data.lv}' },
    ],
    'tournament/family_tournament_level': [
      { arrProsperityRegion: [0, 5], iRankIdx: 0, cRankName: '', cRankNameIcon: '' },
    ],
    'family/rank_imme_finish': [
      { iRange: [0, 2], iDiamond: 10 },
      { iRange: [3, 5], iDiamond: 50 },
    ],
    'rank/reward': { star: { 0: [{ iUpperBound: 1, iLowerBound: 3, iID: 1 }] } },
    'rank/hof_reward': { star: { 2: [{ iUpperBound: 4, iLowerBound: 4, iID: 1 }] } },
    'reward/reward': { 1: { cReward: 'frame' } },
    'reward/content': { frame: [{ cItem: 'frame', cNum: 1 }] },
    'item/item_name': { frame: 20001 },
  });
  // Ranges include their upper end, so 9 is still level 1; 99 lies beyond the last row and gets
  // that row.
  expect([getFamilyLevelRange(9)?.cLevel, getFamilyLevelRange(99)?.cName]).toEqual(['Lv1', '大院2']);
  expect([getFamilyTournamentRankLevel(-3), getFamilyTournamentRankLevel(6)].map(Boolean)).toEqual([
    true,
    false,
  ]);
  // The expected prices fit a lookup by count minus one: 3 becomes 2 and costs 10, 4 becomes 3 and
  // costs 50, and 7 becomes 6, which no row holds, giving -1.
  expect([1, 3, 4, 7].map(getFamilyTournaImmeFinishCostDiamond)).toEqual([10, 10, 50, -1]);
  expect(getFamilyTournaImmeFinishMaxCnt()).toBe(5);
  // `iUpperBound` is the better place and so the smaller number: 1 to 3, both included.
  expect([1, 3, 4].map((place) => getRankAvatar('star', place))).toEqual(['20001', '20001', '']);
  expect([getPeakRankAvatar('star', 4, 2), getPeakRankAvatar('star', 4, 1)]).toEqual(['20001', '']);
});

test('constants, switches and roll-outs follow their tables', () => {
  useTables({});
  expect([ConstVal('FAMILY_MAX_NUM'), ConstVal('FAMILY_MAX_NUM', 0)]).toEqual([undefined, 0]);
  expect([ModuleSwitchMgr.isModuleOpen('INVITE_OPEN'), grayFor(0)]).toEqual([false, false]);
  useTables({
    'global/args': { FAMILY_MAX_NUM: 0 },
    'module_switch/switch_info_simple': { DOG_CD_DECREASE_OPEN: 2 },
    'module_switch/gray_feature_info': { FEATURE_CROWN: 30 },
  });
  // A stored 0 wins over the fallback of 50.
  expect([ConstVal('FAMILY_MAX_NUM', 50), ConstVal('family_max_num' as CA, 50)]).toEqual([0, 0]);
  // Taking the static methods off the class works because they call each other through
  // `ModuleSwitchMgr`, not `this`.
  const { getModuleValue, isModuleOpen, MODULE_NAME } = ModuleSwitchMgr;
  expect([getModuleValue('DOG_CD_DECREASE_OPEN'), isModuleOpen(MODULE_NAME.DOG_CD_DECREASE_OPEN)]).toEqual([
    2,
    true,
  ]);
  // Only the last two digits count: 0 and 29 are below 30, but 30 and 99 aren't.
  expect([12300, 12329, 12330, 99].map(grayFor)).toEqual([true, true, false, false]);
});

function grayFor(userCode: number): boolean {
  const player = { name: 'PlayerProxy', userCode, initializeNotifier() {}, onRegister() {} };
  GameFacade.getInstance().registerProxy(player as never);
  return GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_CROWN');
}
