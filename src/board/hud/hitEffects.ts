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

/** Plays a variant of an effect at a point of the board; a random one by default. */
export function playHitEffect(
  board: Node,
  name: string,
  { x, y }: Point,
  variant: string = pickOne(VARIANTS),
): void {
  const effect = board.addChild(new FrameAnimation());
  effect.pos(x, y);
  const end = () => effect.destroy();
  const loaded = (ok: boolean) => (ok ? effect.play(0, false, variant) : end());
  effect.once('complete', effect, end);
  effect.load(ResManager.getResDir(`ani/${name}.ani`), effect, loaded, EFFECT_ATLAS);
}

/** Adds the burst of coins from a wheel. Returns a function that plays one of its variants. */
export function createCoinBurst(board: Node): (variant: 'ani1' | 'ani2') => void {
  const burst = board.addChild(new FrameAnimation());
  burst.pos(BURST.x, BURST.y).visible = false;
  burst.zOrder = BURST_ORDER;
  burst.interval = ANI_FRAME_INTERVAL;
  burst.load(ResManager.getResDir('ani/DountBoom.ani'), undefined, undefined, EFFECT_ATLAS);
  burst.on('complete', burst, () => {
    burst.visible = false;
  });
  return (variant) => {
    burst.visible = true;
    burst.play(0, false, variant);
  };
}
