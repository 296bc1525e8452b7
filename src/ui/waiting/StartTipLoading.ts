import { WAITING_ORDER } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { loader } from '#engine';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';
import { TipLoading } from './TipLoading';

const NAME = '__GameTipLoadingView';
const ATLAS = 'messageBox.atlas';

/** The last word was a stop: a view whose pictures are still on their way doesn't appear. */
let stopped = true;

/**
 * Lets the player wait, on the running scene, until `StopTipLoading`; one stop ends any number of starts. `showBg` false
 * leaves the scene as bright as it is. The indicator has texts of its own: `_content` is for the log's readers.
 */
export function StartTipLoading(_content?: string, showBg?: boolean): void {
  stopped = false;
  AssetsLoader.load([atlas()], TipLoading, () => {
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
  loader.cancelLoadByUrl(atlas());
  getRunningScene()?.getChildByName(NAME)?.destroy();
}

function atlas(): string {
  return ResManager.getResDir(ATLAS, RES.LOCAL);
}
