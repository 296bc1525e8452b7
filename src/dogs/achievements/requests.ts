/*
 * Sends the two requests about breeding goals and turns each reply into a notification. The
 * senders return nothing, so a caller that needs the outcome has to listen for that notification.
 * The payload types are merged into the shared interface here, beside the code that fills them.
 */
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { GoalRow } from './rules';
import type { AchieveTask } from './wire';

/** A goal with its row of the table. */
export type ShownGoal = AchieveTask & { row: GoalRow };

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_PET_BREED_ACHIEVE_VIEW: void;
    /** `isGetAwardQuery` marks the result of a query that followed a claim. */
    UPDATE_PET_ACHIEVE_INFO: { task: AchieveTask[]; isGetAwardQuery: boolean };
    GET_AWARD_RETURN: { sub_round_id: number };
  }
}

/**
 * The flag is not sent to the server: the callback keeps it and passes it on with the reply.
 */
export function sendReqQueryPetAchieve(user_id: string, isGetAwardQuery = false): void {
  GameMessageMgr.ask('breed_pet_achieve/query_pet_achieve', { user_id }, ({ task }) =>
    notify('UPDATE_PET_ACHIEVE_INFO', { task, isGetAwardQuery }),
  );
}

export function sendReqGetPetAchieveReward(
  user_id: string,
  round_id: number,
  sub_round_id: number,
  hold?: Hold,
): void {
  const args = { user_id, round_id, sub_round_id };
  GameMessageMgr.ask(
    'breed_pet_achieve/get_pet_achieve_reward',
    args,
    (reply) => notify('GET_AWARD_RETURN', reply),
    {
      hold,
      needReSend: true,
    },
  );
}
