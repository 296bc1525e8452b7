import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Entry } from '#scene/entries';
import { getHourMinuteSecondText } from '#util/time/durations';

const [RUNNING, REWARD_WAITS] = [1, 2];

const task = () => PlayerProxy.getCurPlayerProxy().petClothes.petClothesData?.cur_task_info;

/** When the running task ends, in server seconds. A task that isn't in the table takes no time. */
function taskEnd(): number | undefined {
  const { task_state, accept_time, cur_task_id = 0 } = task() ?? {};
  if (task_state !== RUNNING || !accept_time) return undefined;
  return accept_time + (getGeneralConfig('pet_clothes/clothes')?.[cur_task_id]?.iTimeLast ?? 0) * 3600;
}

/** Counts down the task that earns clothes. The local server has no such tasks, and never opens this entry. */
export const clothesTaskEntry: Entry = {
  open: () => notify('OPEN_DRAW_PET_CLOTHES_VIEW'),
  countdown: taskEnd,
  formatTime: getHourMinuteSecondText,
  badge: () => task()?.task_state === REWARD_WAITS || (taskEnd() ?? Number.POSITIVE_INFINITY) <= Now() / 1000,
  refreshOn: ['UPDATE_PET_CLOTHES_INFO'],
};
