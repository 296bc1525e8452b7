/*
 * Sends guide progress to the server and feeds the replies back into the client. A finished step
 * is reported at most twice, and the reply updates the player's guide data. A request for an
 * item's step either clears the current item guide or passes the reply on as a notification.
 */
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { GuideTaskData } from '#player/Guides';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import { ItemGuideState } from './enums';
import { guideProxy } from './GuideProxy';
import { statesGuideMgr } from './tasks/statesGuideMgr';
import type { ItemGuideReply } from './wire';

/** The next step waits for the reply, so a slow report is repeated early. */
const REPORT_TIMEOUT_MS = 400;

/** Reports a finished step. The server ignores repeated reports. */
export function sendReqDoGuideTask(guideTaskId: number): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const args = { guide_task_id: guideTaskId };
  let isRepeated = false;
  const responseDoGuideTaskTimeout = () => {
    // A timeout and a refusal both lead here, and one report can meet both. The flag keeps that to
    // a single repeat.
    if (isRepeated) return;
    isRepeated = true;
    GameMessageMgr.ask('guide/do_guide_task', args, responseDoGuideTask, {
      needReSend: true,
      // The repeat has no timeout handler of its own. If it is refused too, the step is postponed.
      onRefused: () => guideProxy().postpone(guideTaskId),
    });
  };
  GameMessageMgr.ask('guide/do_guide_task', args, responseDoGuideTask, {
    needReSend: true,
    timeout: REPORT_TIMEOUT_MS,
    timeoutHandler: Handler.once(player, responseDoGuideTaskTimeout),
    onRefused: responseDoGuideTaskTimeout,
  });
}

/**
 * Handles the reply to the first report as well as to the repeat.
 */
function responseDoGuideTask({ guide_task }: { guide_task: GuideTaskData }): void {
  PlayerProxy.getCurPlayerProxy().guides.updateGuideTaskData(guide_task);
}

/** Requests a step of an item's guide. Whatever the outcome, the yard's entry checks continue. */
export function sendReqStartItemGuide(index: number, itemType: number): void {
  const release = () => LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'CHECK_NEXT_ITEM_GUIDE');
  // Fetched before asking, so the reply changes the manager that was current when the request was
  // sent.
  const manager = statesGuideMgr.getInstance();
  const responseStartItemGuide = (reply: ItemGuideReply) => {
    if (reply.state === ItemGuideState.NOTHING) manager.curItemGuide = null;
    else notify('FIRST_OBTAIN_ITEM', reply);
    // Runs after the notification has gone out; a refusal calls `release` directly, so neither
    // outcome leaves the entry check on the stack.
    release();
  };
  const args = { guide_index: index, item_type: itemType };
  GameMessageMgr.ask('guide/start_item_guide', args, responseStartItemGuide, { onRefused: release });
}

export function sendReqFinishItemGuide(guideId: number): void {
  GameMessageMgr.ask('guide/finish_item_guide', { guide_id: guideId }, undefined, {
    ...quietly,
    needReSend: true,
  });
}
