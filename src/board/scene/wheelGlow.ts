import { DESIGN_HEIGHT, DESIGN_WIDTH, device, FrameAnimation, Node } from '#engine';
import { EFFECT_ATLAS } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import type { UIScene } from '#scene/UIScene';
import { WHEEL } from '../wheel/wheelLook';

/** Adds a pulsing light to the scenery behind the wheel. Like the park's light, it is left out on low-end devices. */
export function addWheelGlow(scene: UIScene): void {
  if (device.isPerformanceLevelLow) return;
  const layer = new Node().size(DESIGN_WIDTH, DESIGN_HEIGHT);
  layer.mouseEnabled = false;
  const glow = layer.addChild(new FrameAnimation());
  glow.pos(WHEEL.x, WHEEL.y).blendMode = 'lighter';
  glow.load(ResManager.getResDir('ani/CrownChallengeAni.ani'), undefined, undefined, EFFECT_ATLAS);
  glow.play(0, true, 'ani1');
  scene.addChildToCenter(layer);
}
