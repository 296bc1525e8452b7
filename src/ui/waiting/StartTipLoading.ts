import { WAITING_ORDER } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';
import { TipLoading } from './TipLoading';

const NAME = '__GameTipLoadingView';
const ATLAS = ResManager.getResDir('messageBox.atlas', RES.LOCAL);

/**
 * Whether the last call was a stop, in which case a view that is still loading its images must not appear. The images
 * finish loading anyway, because message boxes need them too.
 */
let stopped = true;

/**
 * Shows a loading indicator on the current scene until `StopTipLoading`; one stop ends any number of starts. Pass
 * `showBg` false to leave the scene undimmed. `_content` is not displayed: the indicator has its own texts.
 */
export function StartTipLoading(_content?: string, showBg = true): void {
  show(showBg);
}

/** Shows the indicator with a fixed text in place of its own, also when it is visible already. */
export function StartTipRetrying(reason: string): void {
  show(true, reason);
}

function show(showBg: boolean, reason?: string): void {
  stopped = false;
  AssetsLoader.load([ATLAS], TipLoading, () => {
    const scene = getRunningScene();
    if (stopped || !scene) return;
    let view = scene.getChildByName<TipLoading>(NAME);
    if (!view) {
      view = new TipLoading();
      view.childName = NAME;
      view.zOrder = WAITING_ORDER;
      view.blackBg.visible = showBg;
      view.init();
      scene.addChildToCenter(view);
    }
    if (reason) view.showReason(reason);
  });
}

export function StopTipLoading(): void {
  stopped = true;
  getRunningScene()?.getChildByName(NAME)?.destroy();
}
