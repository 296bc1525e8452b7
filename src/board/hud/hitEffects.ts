import {
  ANI_FRAME_INTERVAL,
  DESIGN_HEIGHT,
  DESIGN_WIDTH,
  FrameAnimation,
  type Node,
  type Point,
} from '#engine';
import { EFFECT_ATLAS } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';

/** Each effect file contains three variants. */
const VARIANTS = ['ani1', 'ani2', 'ani3'] as const;
/** Where coins burst out of the wheel. */
const BURST = { x: DESIGN_WIDTH / 2, y: DESIGN_HEIGHT / 2 - 210 };
const BURST_ORDER = 500;

/** Plays one of an effect's variants at a point of the board. */
export function playHitEffect(board: Node, name: string, { x, y }: Point): void {
  const effect = board.addChild(new FrameAnimation());
  effect.pos(x, y);
  const end = () => effect.destroy();
  const variant = pickOne(VARIANTS);
  const loaded = (ok: boolean) => (ok ? effect.play(0, false, variant) : end());
  effect.once('complete', effect, end);
  effect.load(ResManager.getResDir(`ani/${name}.ani`), effect, loaded, EFFECT_ATLAS);
}

/** The flash behind a wheel's coin burst. Hidden until played. */
export function createCoinBurst(board: Node): FrameAnimation {
  const burst = board.addChild(new FrameAnimation());
  burst.pos(BURST.x, BURST.y).visible = false;
  burst.zOrder = BURST_ORDER;
  burst.interval = ANI_FRAME_INTERVAL;
  burst.load(ResManager.getResDir('ani/DountBoom.ani'), undefined, undefined, EFFECT_ATLAS);
  burst.on('complete', burst, () => {
    burst.visible = false;
  });
  return burst;
}
