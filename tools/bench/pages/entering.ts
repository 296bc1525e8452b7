import { stage } from '#engine';
import { LoginScene } from '#login/LoginScene';
import { around } from './around';

/** Whether a scene is being loaded and built behind its cover. */
export let isEntering = false;

const set = (value: boolean) => () => {
  isEntering = value;
};

stage.on('SCENE_LEFT', stage, set(true));
stage.on('SCENE_ENTERED', stage, set(false));

/** Treats work as part of entering a scene. */
export async function whileEntering(work: () => Promise<void>): Promise<void> {
  isEntering = true;
  await work();
  isEntering = false;
}

// The login scene doesn't send these events.
around(LoginScene.prototype, 'loadCompete', (build) => {
  isEntering = true;
  build();
  isEntering = false;
});
