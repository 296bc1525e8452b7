import { reqSubTaskCoin } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';

declare module '#core/Notifications' {
  interface Notifications {
    /** The badge of the home button has been recomputed. */
    SHOW_HOME_RED: void;
  }
}

/** The steps of the home's current task, by id. */
export interface HomeProgress {
  sub_task_info: Readonly<Record<string, { finished: number }>>;
}

export const SCENES_WITH_HOME_BUTTON = [
  SceneEnum.GAME_SCENE,
  SceneEnum.NEW_CROWN_SCENE,
  SceneEnum.PET_BREED_SCENE,
];

/** Whether something can be done at home: a step is affordable, or the task is finished. */
export const homeBadge = perPlayer(() => ({ isOn: false }));

export function updateHomeRed({ sub_task_info }: HomeProgress): void {
  const scene = getRunningScene()?.sceneType ?? SceneEnum.NONE;
  if (device.isPerformanceLevelLow || !SCENES_WITH_HOME_BUTTON.includes(scene)) return;
  const unfinished = Object.keys(sub_task_info).filter((id) => sub_task_info[id]!.finished === 0);
  const { coin } = PlayerProxy.getCurPlayerProxy().bag;
  const isAffordable = (id: string) => coin > Number(reqSubTaskCoin(id)?.split(':')[1]);
  homeBadge().isOn = unfinished.length === 0 || unfinished.some(isAffordable);
  notify('SHOW_HOME_RED');
}
