import { notify } from '#core/GameFacade';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { entryChecks } from '#scene/entryChecks';
import { LogicStack } from '#scene/LogicStack';
import type { BoardCheck } from '#scene/queueSteps';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const QUEUE = 'GAME_SCENE_PRECHECK';

/** Opens the system messages after login if any are unread. Their number is unknown until they have loaded. */
export function showUnreadMessages(): void {
  const unread = Number(LocalStorageMgr.getUserItem('unreadMsgNum'));
  if (getFromScene() === SceneEnum.LOGIN && unread > 0) notify('SHOW_MESSAGE_VIEW', 'messages');
}

/** Runs the checks in this order, then lets the tutorial start. */
export function runEntryChecks(checks: readonly BoardCheck[]): void {
  const atOnce = { autoNext: true };
  LogicStack.addStack(QUEUE, 'STOP_GUIDE', () => notify('STOP_TRIGGER_GUIDE'), atOnce);
  for (const name of checks) {
    const check = entryChecks.board[name];
    if (check) LogicStack.addStack(QUEUE, name, check);
  }
  LogicStack.addStack(QUEUE, 'START_GUIDE', startGuide, atOnce);
  LogicStack.triggerStack(QUEUE);
}

function startGuide(): void {
  PlayerProxy.getCurPlayerProxy().firstCheck = false;
  notify('START_TRIGGER_GUIDE');
}
