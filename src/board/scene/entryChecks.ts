import { notify } from '#core/GameFacade';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import type { QueueSteps } from '#scene/queueSteps';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the player's messages on the mail tab. */
    SHOW_MESSAGE_VIEW: void;
  }
}

const QUEUE = 'GAME_SCENE_PRECHECK';

/** A check or pop-up on entering a board. Each scene lists its own, in order. */
export type Greeting = Exclude<QueueSteps[typeof QUEUE], 'STOP_GUIDE' | 'START_GUIDE'>;

/** Each feature registers its greeting here, and calls `end` to let the next one run. */
export const boardGreetings: { [G in Greeting]?: (end: () => void) => void } = {};

/** Opens the mail after login if there is any unread. */
export function showMail(): void {
  const unread = Number.parseInt(LocalStorageMgr.getItem('unreadMsgNum') ?? '', 10);
  if (getFromScene() === SceneEnum.LOGIN && !(unread <= 0)) notify('SHOW_MESSAGE_VIEW');
}

/** Runs the greetings, then lets the tutorial start. */
export function runEntryChecks(greetings: readonly Greeting[]): void {
  const atOnce = { autoNext: true };
  LogicStack.addStack(QUEUE, 'STOP_GUIDE', () => notify('STOP_TRIGGER_GUIDE'), atOnce);
  for (const name of greetings) {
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
