/*
 * Each tour stop scripts a game into one state of the level HUD and leaves it there. A stop starts
 * the game with fixed balances on main level 12, waits for a condition such as a ready board, acts
 * through taps, notifications or the wheel helpers, and then advances the time so that the
 * animations can move on. The sub-level differs between the stops, and the lottery stop also puts
 * a lottery item into the bag.
 */
import { FateLinkState } from '#activity/fateLink/enums';
import type { FateLinkProgress } from '#activity/fateLink/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import type { PlayerState } from '#server/State';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { clearWheel, getRunningBoard, isBoardReady, levelHud, missWheel } from '../testing';

function start(sub: number, state?: Partial<PlayerState>) {
  return tourGame({
    coin: 12_400,
    diamond_cnt: 1260,
    star: 140,
    strength: 25,
    levels: { main: 12, sub, skipped: 0 },
    ...state,
  });
}

async function play(sub: number) {
  const game = await start(sub);
  await game.until(isBoardReady);
  return game;
}

export default {
  'board/levels': async () => {
    const game = await play(4);
    tap(getRunningBoard()!);
    await game.advance(1500);
  },
  'board/levels/goals': async () => {
    const game = await play(2);
    // Must change before the level-up is notified, since SmallGoalBox queries the goals again on
    // NCROWN_MAIN_LEVEL_UP.
    game.player.small_goals.from -= 2;
    notify('NCROWN_MAIN_LEVEL_UP', 12);
    const progress = (player_id: string, finished_cnt: number) => ({
      player_info: { player_id } as FateLinkProgress['player_info'],
      finished_cnt,
      total_task_cnt: 5,
      popularity: 0,
    });
    const players = { send_info: progress(game.userId, 4), receive_info: progress('neighbour1', 2) };
    // The end time is in seconds while Now() is in milliseconds, hence the division. 754 seconds
    // leave 12:34 on a countdown.
    notify('REQ_FATE_LINK_TASK_INFO_RET', {
      state: FateLinkState.ProcessingTask,
      end_time: Now() / 1000 + 754,
      ...players,
    });
    missWheel();
    await game.advance(1000);
  },
  'board/levels/passed': async () => {
    const game = await play(7);
    clearWheel();
    await game.until(() => levelHud().boxSuccess.visible);
    await game.advance(1100);
  },
  'board/levels/lottery': async () => {
    // Uses start() instead of play(), as this stop waits for the lottery machine and not for a
    // ready board.
    const game = await start(1, { bag: { [T.QUICK_PASSLEVEL_LOTTERY_ITEM]: 1 } });
    await game.until(() => levelHud().boxSuccess01.visible);
    await game.advance(500);
    tap(levelHud().boxSuccess01.getChildByName('box2').getChildByName('btnBuy'));
    await game.advance(2200);
  },
} satisfies TourStops;
