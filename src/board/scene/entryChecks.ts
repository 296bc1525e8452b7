import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#util/LogicStack';
import type { QueueSteps } from '#util/queueSteps';

declare module '#core/Notifications' {
  interface Notifications {
    /** The tutorial holds still while a scene greets the player, and may go on afterwards. */
    STOP_TRIGGER_GUIDE: void;
    START_TRIGGER_GUIDE: void;
  }
}

const QUEUE = 'GAME_SCENE_PRECHECK';
type Step = QueueSteps[typeof QUEUE];

/** What may greet the player on the board, in this order. */
const GREETINGS = [
  'CHECK_RET_REWARD_GIFT_SHOW',
  'GUIDE_JOIN_FAMILY',
  'POP_FLASH_SALE_GIFT',
] as const satisfies Step[];

/** How each of them does; `end` lets the next one have its turn. Its feature fills in its line. */
export const boardGreetings: { [S in (typeof GREETINGS)[number]]?: (end: () => void) => void } = {};

/** Greets the player, and lets the tutorial begin after that. */
export function runEntryChecks(): void {
  LogicStack.removeStack('JUMP_VIEW_STACK', 'JUMP_TO_GAMESCENE');
  const atOnce = { autoNext: true };
  LogicStack.addStack(QUEUE, 'STOP_GUIDE', () => notify('STOP_TRIGGER_GUIDE'), atOnce);
  for (const name of GREETINGS) {
    const greet = boardGreetings[name];
    if (greet) LogicStack.addStack(QUEUE, name, greet);
  }
  LogicStack.addStack(QUEUE, 'START_GUIDE', startGuide, atOnce);
  LogicStack.triggerStack(QUEUE);
}

function startGuide(): void {
  PlayerProxy.getCurPlayerProxy().firstCheck = false;
  notify('START_TRIGGER_GUIDE');
}
