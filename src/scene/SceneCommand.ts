import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { GameFacade, notify } from '#core/GameFacade';
import { getRunningScene, leaveRunningScene, setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { clearResByGroup, loader, reportError, stage, textTextures } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getOldScene, type KeepOldScene, releaseOldScene, saveOldScene } from './oldScene';
import { board, type SceneClass, sceneClasses } from './sceneClasses';
import { UIScene } from './UIScene';

declare module '#core/Notifications' {
  interface Notifications {
    /** Leaves one scene for another. */
    SWITCH_SCENE: SceneSwitchInfo;
    /** Frees the memory shared by all scenes. */
    SCENE_CLEAR: void;
    // Notifications that a scene switch sends to other features.
    REQ_SYNC_BASIC_INFO: void;
    CANCEL_GUIDE: void;
  }
}

declare module '#engine/kernel/Events' {
  interface Events {
    /** A scene is being left. Listeners release anything they hold for it. */
    SCENE_LEFT: [info: SceneSwitchInfo];
    /** Listeners empty their pools, caches and templates. */
    CLEAR_POOLS: [];
  }
}

/** Whose home is shown. */
export interface HomeSceneData {
  houseUserId: string;
  isOwnHouse: boolean;
  /** Runs once the home is usable. */
  callback?: () => void;
}

export type SceneSwitchInfo = {
  /** The scene being left, which determines the clean-up. Forced returns to the login use `NONE` or `GAME_SCENE`. */
  from: SceneEnum;
} & (
  | { to: SceneEnum.HOME_SCENE; data: HomeSceneData }
  | { to: Exclude<SceneEnum, SceneEnum.HOME_SCENE>; data?: unknown }
);

const names = ['SWITCH_SCENE', 'SCENE_CLEAR'] as const;

/** Switches scenes. The whole switch happens synchronously. */
export class SceneCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_switch_scene(info: SceneSwitchInfo): void {
    const { from, data } = info;
    const to = info.to === SceneEnum.GAME_SCENE ? board.kind() : info.to;
    const Scene = sceneClasses.get(to);
    // Reject an invalid switch before the old scene is torn down.
    if (!Scene || (to === SceneEnum.HOME_SCENE && !data)) {
      return GameLogger.LogError(`no scene can be built, from:${from} to:${to}`);
    }
    leaveRunningScene();
    GameLogger.Log(`scene from:${from} to:${to}`);
    if (from !== SceneEnum.NONE) notify('REQ_SYNC_BASIC_INFO');
    notify('CANCEL_GUIDE');
    leave(info);
    sceneClear();
    setFromScene(from, to);
    enter(Scene, to, data);
    sdkPlatform()?.triggerGC();
  }

  _do_scene_clear(): void {
    sceneClear();
  }
}

/** Releases the old scene's resources, unless the board is kept to cover the next scene. */
function leave(info: SceneSwitchInfo): void {
  const { from } = info;
  const data = info.data as KeepOldScene | undefined;
  const group = sceneClasses.get(from)?.NAME;
  const running = getRunningScene();
  releaseOldScene();
  if (from === SceneEnum.GAME_SCENE && data?.keepOldScene && running) {
    saveOldScene(running, from, group ?? '', data);
  } else if (group) {
    clearResByGroup(group);
    notify('CLEAR_UNUSED_SOUND', from);
  }
  stage.event('SCENE_LEFT', info);
}

function sceneClear(): void {
  notify('upload_client_log');
  const running = getRunningScene();
  // Loads started during the login are for the first game scene, so they are not cancelled.
  if (running && running.sceneType !== SceneEnum.LOGIN) loader.clearUnLoaded();
  textTextures.trim();
  stage.event('CLEAR_POOLS');
  notify('STOP_TIP_LOADING');
  GameFacade.getInstance().removeSceneMediator();
}

/** Replaces the running scene with a new one and starts it. Returns to the login if that fails. */
function enter(Scene: SceneClass, kind: SceneEnum, data: unknown): void {
  try {
    const scene = new Scene(data as never);
    const old = getOldScene();
    stage.addChildAt(scene, old ? stage.getChildIndex(old) : stage.children.length);
    setRunningScene(scene);
    for (const other of [...UIScene.scenes]) if (other !== scene && other !== old) other.destroy();
    scene.init();
  } catch (error) {
    reportError(error);
    if (kind !== SceneEnum.LOGIN) toLogin();
  }
}
