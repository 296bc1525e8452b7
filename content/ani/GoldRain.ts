import type { PicturePath } from '#content/art/paths';
import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';
import { chance } from './kit/chance';

const COINS = 32;
/** The number of images of the spinning coin, and how many frames each is shown. */
const PICTURES = 10;
const SHOWN = 3;
/** The distance from the screen's centre to off screen, even on tall screens. */
const AWAY = 900;
const SIDE = 350;

const between = chance(5);
const picture = (turn: number) => `game/gold/coin_${turn % PICTURES}.png` as PicturePath;

function fall(): Record<string, Keyframe[]> {
  const start = Math.round(between(0, 26));
  const end = start + Math.round(between(34, 52));
  const [x, size, turn] = [between(-SIDE, SIDE), between(0.75, 1.35), Math.floor(between(0, PICTURES))];
  const turns = Array.from({ length: Math.ceil((end - start) / SHOWN) }, (_, i) => ({
    index: start + i * SHOWN,
    value: picture(turn + i),
    tween: false,
  }));
  return {
    x: move(x, [end, x + between(-40, 40)]),
    y: move(-AWAY, [start, -AWAY], [end, AWAY, 'quadIn']),
    scaleX: move(size),
    scaleY: move(size),
    skin: [{ index: 0, value: picture(turn) }, ...turns],
  };
}

const coins = Array.from({ length: COINS }, (_, i) => i + 1);

/** Coins rain over the whole screen, whose middle is the origin. */
export default {
  type: 'View',
  child: coins.map((compId) => ({
    ...image(picture(0), { y: -AWAY, anchorX: 0.5, anchorY: 0.5 }),
    compId,
  })),
  animations: [timeline('ani1', Object.fromEntries(coins.map((coin) => [coin, fall()])))],
} as Layout;
