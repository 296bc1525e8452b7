/*
 * Takes a player through the building of a home: steps are paid for one by one, a finished task
 * yields its gift, and then the next task or area opens. A step counts only if it belongs to the
 * current task, which is kept separately for each mansion. The order matters, since `nextTask` and
 * `areaOptions` go on only from a task whose steps are done and whose gift, if it has one, is
 * claimed. Repeated requests are answered with the present state, so that a client can catch up.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { DoTaskReply } from '#home/building/wire';
import { areaOfTask, parseItems, REASON, STEP_SHORT_CODE, STORY_STEP, taskOfStep } from '#home/data/rules';
import { whole } from '#server/check';
import type { Actor, Handlers } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { praiseTask } from '#server/social/chatter';
import { DAY, toSeconds } from '#server/time/days';
import { payWithTickets } from './payWithTickets';
import { changesOf } from './positions';
import {
  closedAreas,
  closesArea,
  currentTaskBeside,
  giftOf,
  isTaskFinished,
  nextTask,
  openArea,
  taskEntry,
} from './progress';
import { refusal } from './texts';

const SHORT_CODES = {
  [T.MANSION_TICKET]: STEP_SHORT_CODE.mansion,
  [T.ADV_MANSION_TICKET]: STEP_SHORT_CODE.advanced,
};
/** How long after the invitation the mansion opens without its stars. */
const MANSION_WAIT = 10 * DAY;
/** The dog is found here, so the player can't put this area off. */
const DOG_AREA = areaOfTask(taskOfStep(STORY_STEP.dogFound));

export const taskHandlers: Handlers = {
  'home/query_task_progress': (_, session) => {
    const steps = taskEntry(session, session.player.cur_task).sub_task;
    return {
      sub_task_info: Object.fromEntries(
        steps.map(({ sub_task_id, finished }) => [sub_task_id, { finished }]),
      ),
    };
  },

  'home/do_task': ({ sub_task_id }, session) => {
    const { server, player } = session;
    const row = server.table('home/sub_task')[whole(sub_task_id)];
    const taskId = taskOfStep(sub_task_id);
    const current = currentTaskBeside(player, taskId);
    if (current && player.home.steps.includes(sub_task_id)) {
      // The first reply was lost: the refusal brings the client up to date.
      const reason = current === taskId ? REASON.alreadyDone : REASON.taskMovedOn;
      throw new Refused(textReason(reason), stepReply(session, sub_task_id, current));
    }
    // An unopened mansion has no current task, so its steps are refused here too.
    if (!row || current !== taskId) throw new Refused(textReason(REASON.notCurrentTask), { sub_task_id });
    // A refused payment throws here, before the reward is given or the step recorded.
    payWithTickets(session, parseItems(row.cNeed), SHORT_CODES, { sub_task_id });
    give(server, player, parseItems(row.cReward));
    finishStep(session, sub_task_id);
    // Must follow `finishStep`, which adds the step that this test looks for. Repeated steps were
    // refused above, so the last step brings praise only once.
    if (isTaskFinished(session, taskId)) praiseTask(session, taskId);
    return stepReply(session, sub_task_id, taskId);
  },

  'home/get_task_reward': ({ task_id }, session) => {
    const { server, player } = session;
    const gift = giftOf(server, whole(task_id));
    // A task without a gift is refused here as well; `isTaskClosed` doesn't wait for a claim on
    // it.
    if (!gift || !isTaskFinished(session, task_id)) throw refusal('taskOpen');
    const claimed = { task_id, reward_state: 1, big_reward_state: 1 };
    if (player.home.claimed.includes(task_id)) throw refusal('claimed', claimed);
    player.home.claimed.push(task_id);
    const { area_finished, house_finished } = taskEntry(session, task_id);
    // The sum is 0 for an ordinary task, 1 if it ends its area and 2 if the house is finished with
    // it, as `house_finished` is never set without `area_finished`.
    return { ...claimed, reward: give(server, player, gift), reward_type: area_finished + house_finished };
  },

  'home/next_task': (_, session) => ({ task_info: nextTask(session, session.player.cur_task) }),

  'home/query_area': (_, session) => ({ options: areaOptions(session) }),

  'home/choose_area': ({ area_id }, session) => {
    const { cur_task } = session.player;
    // Choosing the current area again must not reach `openArea`, which would add the area a second
    // time and go back to its first task.
    if (areaOfTask(cur_task) === whole(area_id)) return { task_info: [taskEntry(session, cur_task)] };
    if (!areaOptions(session).includes(area_id)) throw refusal('areaLocked');
    return { task_info: openArea(session, area_id) };
  },
};

/** Records a step as done, with what follows from it. */
export function finishStep({ server, player }: Actor, step: number): void {
  // Nothing here guards against duplicates; `home/do_task` refuses a recorded step before it calls
  // this.
  player.home.steps.push(step);
  if (step === STORY_STEP.mansionLetter)
    player.home.mansion_opens = toSeconds(server.time.now() + MANSION_WAIT);
}

function stepReply(actor: Actor, sub_task_id: number, currentTask: number): DoTaskReply {
  // The levels are those that this very step left, even if a later step has since changed the
  // position.
  const pos_info = changesOf(actor.server, sub_task_id).map(([pos_id, { level, cleaned, added }]) => {
    return { pos_id, level, cleaned, added, color: actor.player.home.looks[pos_id]?.color ?? 0 };
  });
  return { sub_task_id, pos_info, task_info: taskEntry(actor, currentTask) };
}

/** The areas of the newest house that may be built next. */
function areaOptions(actor: Actor): number[] {
  const { cur_task, home } = actor.player;
  if (!closesArea(actor, cur_task)) throw refusal('taskOpen');
  const closed = closedAreas(actor, home.houses.at(-1)!);
  // If areas 1 to 4 are offered in that order and only 1 is open, the choice is 2 and 3. The list
  // is empty once the house has no closed area left.
  return closed.includes(DOG_AREA) ? [DOG_AREA] : closed.slice(0, 2);
}
