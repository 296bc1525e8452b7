import type { Keyframe, LayoutAnimation } from '#engine';
import { box, image, moved, type Piece } from '#ui/kit';

const GLAZE = 1;
const DOG = 2;

/** Larger than any screen: the glaze covers from the middle of the page outwards. */
const TILE = 360;
const COLUMNS = 10;
const ROWS = 5;
const WIDTH = COLUMNS * TILE;
const HEIGHT = ROWS * TILE;
const DRIP = 208;
const TALLEST_SCREEN = 1720;
/** How far the glaze moves to be off screen. */
const AWAY = HEIGHT / 2 + DRIP + TALLEST_SCREEN / 2;

const STEPS = 6;
const TICKS_PER_STEP = 3;

const many = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** Full-screen pink glaze with a running dog. The page's other content goes on top. */
export function glaze(dog: { y: number }, ...child: Piece[]): Piece {
  const sprinkles = many(COLUMNS * ROWS, (i) =>
    image('game/secenani/glaze.png', {
      x: (i % COLUMNS) * TILE,
      y: Math.floor(i / COLUMNS) * TILE,
      // Overlap the next tile to hide the seam.
      width: TILE + 1,
      height: TILE + 1,
    }),
  );
  const edge = (y: number, scaleY: number) =>
    many(WIDTH / 720, (i) => image('game/secenani/drips.png', { x: i * 720, y, scaleY }));
  return moved(
    GLAZE,
    box(
      { width: 720, height: 1280, mouseEnabled: true },
      box(
        { x: (720 - WIDTH) / 2, y: (1280 - HEIGHT) / 2, width: WIDTH, height: HEIGHT },
        ...sprinkles,
        ...edge(HEIGHT - 1, 1),
        ...edge(1, -1),
      ),
      moved(DOG, image('game/secenani/run/run_1.png', { x: 164, ...dog })),
      ...child,
    ),
  );
}

/** The glaze runs down over the screen and stays for at least `holdMs`; the dog runs during loading; the glaze runs off. */
export function glazeTimelines(holdMs = 0): LayoutAnimation[] {
  return [
    slide('startani', -AWAY, 0, 'cubicOut', holdMs),
    slide('endani', 0, AWAY, 'quadIn'),
    {
      name: 'loading',
      frameRate: 30,
      nodes: [{ target: DOG, keyframes: { skin: many(STEPS + 1, step) } }],
    },
  ];
}

function slide(name: string, from: number, to: number, tweenMethod: string, holdMs = 0): LayoutAnimation {
  const y = [
    { index: 0, value: from },
    { index: 18, value: to, tweenMethod },
  ];
  if (holdMs > 0) y.push({ index: 18 + (holdMs * 30) / 1000, value: to });
  return { name, frameRate: 30, nodes: [{ target: GLAZE, keyframes: { y } }] };
}

function step(index: number): Keyframe {
  const skin = `game/secenani/run/run_${(index % STEPS) + 1}.png`;
  return { index: index * TICKS_PER_STEP, value: skin, tween: false };
}
