import { notify } from '#core/GameFacade';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import type { QueueSteps } from '#scene/queueSteps';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Pauses the tutorial during a scene's greetings, and resumes it afterwards. */
    STOP_TRIGGER_GUIDE: void;
    START_TRIGGER_GUIDE: void;
    /** Opens the player's messages on the mail tab. */
    SHOW_MESSAGE_VIEW: void;
  }
}

const QUEUE = 'GAME_SCENE_PRECHECK';
type Step = QueueSteps[typeof QUEUE];

/** The greetings that can appear on entering the board, in order. */
const GREETINGS = [
  'CHECK_RET_REWARD_GIFT_SHOW',
  'GUIDE_JOIN_FAMILY',
  'POP_FLASH_SALE_GIFT',
] as const satisfies Step[];

/** Each feature registers its greeting here, and calls `end` to let the next one run. */
export const boardGreetings: { [S in (typeof GREETINGS)[number]]?: (end: () => void) => void } = {};

/** Opens the mail after login if there is any unread. */
export function showMail(): void {
  const unread = Number.parseInt(LocalStorageMgr.getItem('unreadMsgNum') ?? '', 10);
  if (getFromScene() === SceneEnum.LOGIN && !(unread <= 0)) notify('SHOW_MESSAGE_VIEW');
}

/** Runs the greetings, then lets the tutorial start. */
export function runEntryChecks(): void {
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
