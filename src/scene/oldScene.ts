import { notify } from '#core/GameFacade';
import { UI_ZORDER_LOADING } from '#core/layers';
import type { SceneEnum } from '#core/scene/SceneEnum';
import { clearResByGroup, FrameAnimation } from '#engine';
import type { UIScene } from './UIScene';

declare module '#core/Notifications' {
  interface Notifications {
    /** The sounds of a kind of scene are no longer needed. */
    CLEAR_UNUSED_SOUND: SceneEnum;
  }
}

/** Options for a switch away from the board. */
export interface KeepOldScene {
  /** The board covers the next scene until that has been prepared. */
  keepOldScene?: boolean;
  /** An animation played over the board before it is removed: its file, atlas and name. */
  anim?: { url: string; atlas: string; anim: string };
}

interface OldSceneInfo {
  scene: UIScene;
  sceneType: SceneEnum;
  /** Its loader group. */
  name: string;
  data: KeepOldScene;
}

let old: OldSceneInfo | null = null;

/** Returns the kept scene that hasn't been released yet. */
export function getOldScene(): UIScene | null {
  return old?.scene ?? null;
}

/** Keeps a scene with all its resources until `releaseOldScene`. */
export function saveOldScene(scene: UIScene, sceneType: SceneEnum, name: string, data: KeepOldScene): void {
  old = { scene, sceneType, name, data };
}

/** Destroys the kept scene, if there is one. */
export function releaseOldScene(): void {
  if (!old) return;
  const { scene, data } = old;
  const release = end.bind(null, old);
  old = null;
  if (!data.anim) return release();
  const animation = new FrameAnimation();
  animation.zOrder = UI_ZORDER_LOADING;
  animation.pos(scene.width / 2, scene.height / 2);
  scene.addChild(animation);
  const play = (ok: boolean) => {
    if (ok) animation.once('complete', animation, release).play(0, false, data.anim!.anim);
    else release();
  };
  animation.load(data.anim.url, animation, play, data.anim.atlas);
}

function end({ scene, sceneType, name }: OldSceneInfo): void {
  clearResByGroup(name);
  notify('CLEAR_UNUSED_SOUND', sceneType);
  scene.destroy();
}
