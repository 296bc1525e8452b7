/*
 * Sends the adoption's requests and passes the replies on as notifications, so that the views
 * needn't wait for a reply themselves. Only the adoption record is also stored; the task list just
 * travels with its notification. Rewards of tickets lead back to a query of the record, which
 * brings the new count.
 */
import { notify } from '#core/GameFacade';
import { Handler, type Node } from '#engine';
import { GameMessageMgr, quietly, readQuietly } from '#net/GameMessageMgr';
import { syncItems } from '#player/bag/syncItems';
import type { AwardItem } from '#ui/reward/AwardItem';
import { kingDogAdopt } from './kingDogAdopt';

/** Shows a reward of tickets, and then the new number of tickets. */
function showTickets(data: AwardItem[]): void {
  syncItems(data);
  const callback = Handler.once(null, sendReqQueryKingDogAdoptData);
  notify('COMMON_GET_AWARD', { data, with_bg: true, callback });
}

export function sendReqQueryKingDogAdoptData(): void {
  // Taken before the request, so that the reply goes to the store that was current when it was
  // sent.
  const store = kingDogAdopt();
  GameMessageMgr.ask(
    'king_dog_adopt/query_adopt_info',
    {},
    (record) => {
      // Stored before the notification, so that a listener that reads the store finds the new
      // record.
      store.data = record;
      notify('UPDATE_KING_DOG_ADOPT_VIEW', record);
    },
    readQuietly,
  );
}

export function sendReqQueryKingTaskInfo(): void {
  GameMessageMgr.ask(
    'king_dog_adopt/query_task_info',
    {},
    ({ task_info, reward_list }) => {
      // The list is refreshed first; `reward_list` is there only when an earlier day left tickets
      // behind.
      notify('UPDATE_KING_DOG_TASK_VIEW', task_info);
      if (reward_list) showTickets(reward_list);
    },
    { needReSend: true },
  );
}

/** Claims the tickets of a task, and then calls `claimed`. */
export function sendReqGetTaskReward(task_index: number, hold: Node, claimed: () => void): void {
  GameMessageMgr.ask(
    'king_dog_adopt/get_task_reward',
    { task_index },
    ({ reward_list }) => {
      claimed();
      showTickets(reward_list);
      sendReqQueryKingTaskInfo();
    },
    { hold, needReSend: true },
  );
}

/** Reports that today's gift has been offered. */
export function sendReqShowDailyFirstCharge(): void {
  GameMessageMgr.ask('king_dog_adopt/show_daily_first_charge', {}, undefined, quietly);
}
