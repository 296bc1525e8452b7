import { getRunningScene } from '#core/scene/currentScene';
import { loadAll, stage } from '#engine';
import { LoginUI } from '#login/LoginUI';
import { loadLoginAssets } from '#login/loginAssets';
import { advance } from '../../tour/time';
import { GARDEN } from '../../tour/tourScene';
import { whileEntering } from './entering';
import { growTransferBuffer } from './lightGraphics';

/**
 * Puts the empty scene of `tourScene` in the state that every page finds in the game: the login page has been drawn, so the
 * shaders are compiled, and the common images and the scene's background are loaded.
 */
export function warmUp(): Promise<void> {
  return whileEntering(async () => {
    await new Promise((done) => loadLoginAssets(stage, done));
    await new Promise((done) => loadAll(['game/common.atlas', GARDEN], stage, done));
    const page = getRunningScene()!.addChild(new LoginUI());
    page.init();
    await advance(500);
    page.destroy();
    growTransferBuffer();
  });
}
