import { WAITING_ORDER } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';
import { TipLoading } from './TipLoading';

const NAME = '__GameTipLoadingView';
const ATLAS = ResManager.getResDir('messageBox.atlas', RES.LOCAL);

/**
 * The last word was a stop: a view whose pictures are still on their way doesn't appear. They come all the same, since
 * message boxes need them too.
 */
let stopped = true;

/**
 * Lets the player wait, on the running scene, until `StopTipLoading`; one stop ends any number of starts. `showBg` false
 * leaves the scene as bright as it is. The indicator has texts of its own: `_content` is for the log's readers.
 */
export function StartTipLoading(_content?: string, showBg?: boolean): void {
  stopped = false;
  AssetsLoader.load([ATLAS], TipLoading, () => {
    const scene = getRunningScene();
    if (stopped || !scene || scene.getChildByName(NAME)) return;
    const view = new TipLoading();
    view.childName = NAME;
    view.zOrder = WAITING_ORDER;
    if (showBg !== undefined) view.blackBg.visible = showBg;
    view.init();
    scene.addChildToCenter(view);
  });
}

export function StopTipLoading(): void {
  stopped = true;
  getRunningScene()?.getChildByName(NAME)?.destroy();
}
