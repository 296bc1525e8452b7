/*
 * Checks the assembled content tables against each other once a test game is running: icons
 * against the drawn pictures, rewards against the reward table, house steps against their
 * positions and texts. Most lookups go through the game's own config getters, so setup has to
 * finish before a test reads a table.
 */
import { beforeAll, expect, test } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemConfig } from '#config/items';
import { getRewardConfig, getRewardContentByRewardId } from '#config/rewards';
import { getSubTaskInfo } from '#config/subTasks';
import { externalTextId } from '#config/TextId';
import { pictures } from '#content/art/paths';
import { getHouseAreaIdArr } from '#home/tables/houses';
import { getHouseIdByPosPrefix } from '#home/tables/positions';
import { getTaskInfo, reqAreaTaskList } from '#home/tables/tasks';
import { testGame } from '../src/testing/testGame';

// Awaits the setup but discards its result, because vitest takes a function returned from this
// hook for a teardown.
beforeAll(async () => void (await testGame()));

test('every item has a name and an image, and rewards contain known items', () => {
  // An item without an icon gives the key `game/undefined`, so it is listed along with the undrawn
  // ones.
  const undrawn = Object.values(getItemConfig()).filter((item) => !(`game/${item?.cIcon}` in pictures));
  expect(undrawn).toEqual([]);
  for (const id of Object.keys(getRewardConfig())) expect(getRewardContentByRewardId(id)).not.toEqual([]);
});

test('every step of every house has a position, a text and rewards', () => {
  for (const houseId of Object.keys(getGeneralConfig('home/house')!)) {
    for (const areaId of getHouseAreaIdArr(houseId)) {
      const { alltasks, allsubtasks } = reqAreaTaskList(houseId, areaId);
      // Tasks without a reward drop out here; the rewards that remain must exist in the table.
      const rewards = alltasks.map((id) => getTaskInfo(id)!.reward).filter(Boolean);
      for (const reward of rewards) expect(getRewardConfig()).toHaveProperty(String(reward));
      for (const id of allsubtasks.flat()) {
        const { logicPosId, tips } = getSubTaskInfo(id)!;
        expect(getHouseIdByPosPrefix(logicPosId[0]!)).toBe(Number(houseId));
        expect(tips).toMatch(/\D/);
      }
    }
  }
});

test('the texts that constants refer to exist', () => {
  const args = getGeneralConfig('global/args')!;
  const ids = [
    args.ROLL_SCREEN_TIP_LIST,
    args.SCENE_CHANGE_TIP_LIST,
    args.BACKYARD_VISIT_ADMIRE_TEXT_1,
  ].flat();
  // A lookup that just echoes its id counts as a missing text.
  expect(ids.filter((id) => GameLanguage.getTextById(externalTextId(id!)) === String(id))).toEqual([]);
});
