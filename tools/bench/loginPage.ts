import { start } from '#boot/start';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { clock, stage } from '#engine';
import { LoginScene } from '#login/LoginScene';

/** The game's page, with performance marks for when the login page, its button and the first scene become visible. */
const markOnce = (name: string, condition: (login: LoginScene) => boolean) => {
  const end = clock.each('draw', () => {
    const scene = getRunningScene();
    if (!(scene instanceof LoginScene) || !scene.loadingBar || !condition(scene)) return;
    performance.mark(name);
    end();
  });
};

markOnce('shown', () => true);
markOnce('button', ({ view }) => view.boxIP.visible && !view.boxBefore.visible);
stage.once('SCENE_ENTERED', clock, () => performance.mark('entered'));

// A top-level `await` would make the bundler split the first script, which is one file in the game.
void start().then(() => {
  // The story's downloads count, but nobody needs to watch it.
  listen(stage, { START_PLOT: () => clock.frameOnce(1, stage, () => notify('SKIP_PLOT')) });
});
