/*
 * Answers a stage click with a one-shot animation at the same spot. The click passes from the
 * stage event through the scene and duplicate checks, then a bundle load, to `play`, which holds
 * the animation in `playing` until it completes or fails to load.
 */
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { getUIScale } from '#core/scene/screen';
import { FrameAnimation, stage, type Touch } from '#engine';
import { AssetsManager } from '#res/AssetsManager';

const ANIMATION = 'game/ani/Dianji.ani';
/** Above every view. */
const ZORDER = 99999999;

/** Sparkles wherever the player clicks, in every scene but the login. */
export class StageEffectEventMgr {
  private static instance?: StageEffectEventMgr;
  private readonly playing = new Set<FrameAnimation>();

  /** The first call starts listening for clicks. */
  static getInstance(): StageEffectEventMgr {
    StageEffectEventMgr.instance ??= new StageEffectEventMgr();
    return StageEffectEventMgr.instance;
  }

  private constructor() {
    stage.on('STAGE_CLICK_EVENT', this, this.showStageClickEffect);
  }

  isExistEffect(x: number, y: number): boolean {
    // The match is exact: while an effect plays at 10, 20, another click there is dropped, but one
    // at 10, 30 gets its own.
    return [...this.playing].some((effect) => effect.x === x && effect.y === y);
  }

  showStageClickEffect({ stageX, stageY }: Touch): void {
    const scene = getRunningScene();
    if (!scene || scene.sceneType === SceneEnum.LOGIN || this.isExistEffect(stageX, stageY)) return;
    AssetsManager.loadBundleAssets('StageEffect', scene, (ok) => {
      if (ok) this.play(stageX, stageY);
    });
  }

  private play(x: number, y: number): void {
    const effect = stage.addChild(new FrameAnimation());
    this.playing.add(effect);
    effect.pos(x, y).scale(getUIScale());
    effect.zOrder = ZORDER;
    // Completion and a failed load both end here; an effect left in `playing` would block its spot
    // for good.
    const end = () => {
      this.playing.delete(effect);
      effect.destroy();
    };
    effect.once('complete', effect, end);
    effect.load(ANIMATION, effect, (ok) => (ok ? effect.play() : end()));
  }
}
