/*
 * Works out what a repair costs and asks the server to do it. The reply updates the position, and
 * a refusal is sorted by its reason into a late success, an offer of coins or a message.
 */
import { getSubTaskInfo } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { homeData } from '../data/homeData';
import type { HomePosInfo } from '../data/records';
import { REASON, repairCost } from '../data/rules';
import { askOwnHome } from './askOwnHome';
import { coinsAreShort, hasReason, showReasonBox } from './refusals';
import type { RepairReply } from './wire';

/** The coins that the repair of a damaged position costs. */
export function getRepairCost({ lastTask }: HomePosInfo): number {
  return repairCost(getSubTaskInfo(lastTask)?.need ?? []);
}

export function sendReqRepairPos(pos_id: string, hold?: Node | Node[]): void {
  askOwnHome('home/repair_pos', { pos_id }, repairPosRet, {
    hold,
    onRefused: (refusal) => {
      // The repair is done already, so a reply with `damaged` 0 is made up to bring the model in
      // line.
      if (hasReason(refusal, REASON.alreadyRepaired)) repairPosRet({ pos_id, damaged: 0 });
      else if (hasReason(refusal, REASON.coinsShort)) coinsAreShort(refusal);
      else showReasonBox(refusal);
    },
  });
}

function repairPosRet({ pos_id, damaged }: RepairReply): void {
  if (homeData().repairPos(pos_id, damaged)) notify('REPAIR_POS_RET', { posId: pos_id });
  // Synced even if `repairPos` returns false and no view is told.
  notify('REQ_SYNC_BASIC_INFO');
}
