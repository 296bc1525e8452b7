import { FATE_LINK_OVER } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { showInTurn } from '#scene/view/PopUpQueue';
import { FateLinkState, FateLinkTaskViewType } from './enums';
import { fateLink } from './fateLink';
import type { FateLinkTaskInfo, LinkAnswer } from './wire';

const { NoTask, ProcessingTask, FinishedTask } = FateLinkState;
const BOARDS = [SceneEnum.NEW_CROWN_SCENE, SceneEnum.GAME_SCENE];

export function sendQueryFatelinkState(): void {
  const store = fateLink();
  GameMessageMgr.ask(
    'fate_link/fate_link_state',
    {},
    (info) => {
      store.state = info.state;
      notify('REQ_FATE_LINK_STATE_RET', info);
    },
    readQuietly,
  );
}

export function sendGetFatelinkTaskInfo(): void {
  GameMessageMgr.ask(
    'fate_link/get_fate_link_task_info',
    {},
    (task) => {
      announce(task);
      notify('REQ_FATE_LINK_TASK_INFO_RET', task);
    },
    readQuietly,
  );
}

/** Opens the page once for each new link, and once on a board when its task is finished. */
function announce({ state }: FateLinkTaskInfo): void {
  const store = fateLink();
  store.state = state;
  const pop = (viewType: FateLinkTaskViewType) =>
    showInTurn(() => {
      // The player may have claimed the reward on a page that was already open.
      if (store.state === state) notify('SHOW_FATE_LINK_TASK_VIEW', { viewType });
    });
  if (state === ProcessingTask) {
    if (!store.remind) pop(FateLinkTaskViewType.CreatedTask);
    Object.assign(store, { remind: true, rewardRemind: false });
  } else if (state === FinishedTask) {
    store.remind = false;
    if (store.rewardRemind || !BOARDS.includes(getToScene())) return;
    store.rewardRemind = true;
    pop(FateLinkTaskViewType.FinishedTask);
  } else if (state === NoTask) {
    // Its time ran out: a finished task would have been announced.
    if (store.remind) tip(FATE_LINK_OVER);
    Object.assign(store, { remind: false, rewardRemind: false });
  }
}

export function sendFateLinkResponse(link_state: LinkAnswer, send_player_id: string): void {
  GameMessageMgr.ask('fate_link/link_response', { link_state, send_player_id }, undefined, {
    needReSend: true,
  });
}

/** Asks for everything that may have changed. */
export function queryFateLink(): void {
  sendGetFatelinkTaskInfo();
  sendQueryFatelinkState();
}
