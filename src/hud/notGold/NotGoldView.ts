import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Node, stage } from '#engine';
import { pointIn } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';

const LAYER = 999;
/** How far above the button's centre the bubble's centre lies, as a fraction of its height. */
const RAISE = 0.8;

/** Points out that coins are short, and leads to the board. Any release of a finger destroys it. */
export class NotGoldView extends ui.game.home.NotgoldUI {
  constructor() {
    super();
    this.zOrder = LAYER;
    this.notGoldBtn.on('press', this, () =>
      notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE }),
    );
    stage.on('anyRelease', this, this.hideView);
  }

  /** Adds the bubble to the running scene, above `button` and within the screen. */
  showAbove(button: Node): void {
    const scene = getRunningScene();
    if (!scene) return;
    const { x, y } = pointIn(scene, button, button.width / 2, button.height / 2);
    const left = Math.max(0, Math.min(x - this.width / 2, scene.width - this.width));
    scene.addChild(this).pos(left, y - this.height * (0.5 + RAISE));
    this.ani1.play();
  }

  hideView(): void {
    this.destroy();
  }
}
