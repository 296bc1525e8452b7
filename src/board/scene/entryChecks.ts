import { notify } from '#core/GameFacade';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import type { QueueSteps } from '#scene/queueSteps';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** The tutorial holds still while a scene greets the player, and may go on afterwards. */
    STOP_TRIGGER_GUIDE: void;
    START_TRIGGER_GUIDE: void;
    /** Opens the player's messages, at his mail. */
    SHOW_MESSAGE_VIEW: void;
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

/** Shows his mail to a player who has just signed in, unless he has read all of it. */
export function showMail(): void {
  const unread = Number.parseInt(LocalStorageMgr.getItem('unreadMsgNum') ?? '', 10);
  if (getFromScene() === SceneEnum.LOGIN && !(unread <= 0)) notify('SHOW_MESSAGE_VIEW');
}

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
