import { DESIGN_HEIGHT, DESIGN_WIDTH, device, FrameAnimation, Node } from '#engine';
import { EFFECT_ATLAS } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { CloudBgView } from './CloudBgView';
import { ParkDog } from './ParkDog';

/** The animated parts of the park behind the board: light, clouds and a dog. */
export class Park extends Node {
  readonly dog = new ParkDog();

  constructor() {
    super();
    this.size(DESIGN_WIDTH, DESIGN_HEIGHT);
    this.mouseEnabled = false;
    // A full-screen light is too expensive for low-end devices.
    if (!device.isPerformanceLevelLow) this.addLight();
    this.addChild(new CloudBgView()).init();
    this.addChild(this.dog).pos(112, 1012).scale(0.86);
  }

  private addLight(): void {
    const light = this.addChild(new FrameAnimation());
    light.pos(DESIGN_WIDTH / 2, DESIGN_HEIGHT / 2).blendMode = 'lighter';
    light.load(ResManager.getResDir('ani/bgAni.ani'), undefined, undefined, EFFECT_ATLAS);
    light.play(0, true);
  }
}
