import type { Words } from '#content/Words';
import type { Keyframe, LayoutAnimation, PageLayout } from '#engine';
import { image, move, moved, type Piece, timeline } from '#ui/kit';

/** Where the stars start, side by side, and where they land: the default position of the counter's icon. */
const START = { x: 360, y: 560 };
const APART = 130;
const LANDING = { x: 72, y: 50 };

/** In frames: how long a star jumps out, hovers and flies, and the delay between stars. */
const [OUT, HANG, FLY, NEXT] = [16, 12, 30, 7];
/** Sparks that trail a star, each a little later. */
const TRAIL = 5;

type Motion = Record<string, Keyframe[]>;

const numberOf = (star: number, part: number) => 10 + star * (TRAIL + 2) + part;

/** The parts of a star: its glow, its trail and the star itself on top. */
function star(index: number): Piece[] {
  const centred = { ...START, anchorX: 0.5, anchorY: 0.5, alpha: 0 };
  const light = { ...centred, blendMode: 'lighter' } as const;
  const images = [
    image('game/effect/glow.png', light),
    ...Array.from({ length: TRAIL }, () => image('game/effect/sparkle.png', light)),
    image('game/top_num/icon_star02.png', centred),
  ];
  return images.map((piece, part) => moved(numberOf(index, part), piece));
}

/** How one of `count` stars flies. */
function flight(index: number, count: number): [part: number, motion: Motion][] {
  const begin = index * NEXT;
  const out = begin + OUT;
  const away = out + HANG;
  const there = away + FLY;
  const x = START.x + (index - (count - 1) / 2) * APART;
  /** The path of the star, or of a spark that follows `late` frames behind. */
  const way = (late = 0): Motion => ({
    x: move(
      START.x,
      [begin, START.x],
      [out, x, 'backOut'],
      [away + late, x],
      [there + late, LANDING.x, 'quadIn'],
    ),
    y: move(
      START.y + 60,
      [begin, START.y + 60],
      [out, START.y - 14, 'backOut'],
      [away + late, START.y, 'quadInOut'],
      [there + late, LANDING.y, 'quadInOut'],
    ),
  });
  const size = (most: number, end: number): Motion => {
    const steps = move(0, [begin, 0], [out, most, 'backOut'], [away, most], [there, end, 'quadIn']);
    return { scaleX: steps, scaleY: steps };
  };
  const trail = Array.from({ length: TRAIL }, (_, i): [number, Motion] => {
    const late = 2 + i * 2;
    const shrink = move(1.4 - i * 0.16, [there + late, 0.4]);
    const alpha = move(
      0,
      [away + late, 0],
      [away + late + 5, 0.9 - i * 0.13],
      [there, 0.7 - i * 0.1],
      [there + late, 0],
    );
    return [1 + i, { ...way(late), scaleX: shrink, scaleY: shrink, alpha }];
  });
  const light = move(0, [begin, 0], [out, 0.65], [away, 0.5], [there, 0]);
  const turn = move(-50, [begin, -50], [out, 8, 'backOut'], [away, 0, 'quadInOut'], [there, 360, 'quadIn']);
  const alpha = move(0, [begin, 0], [begin + 2, 1], [there - 1, 1], [there, 0]);
  return [
    [0, { ...way(), ...size(0.85, 0.4), alpha: light }],
    ...trail,
    [TRAIL + 1, { ...way(), ...size(1.3, 0.67), rotation: turn, alpha }],
  ];
}

function stars(name: string, count: number): LayoutAnimation {
  const flights = Array.from({ length: count }, (_, index) =>
    flight(index, count).map(([part, motion]): [number, Motion] => [numberOf(index, part), motion]),
  );
  return timeline(name, Object.fromEntries(flights.flat()));
}

/** One, two or three stars that the player has earned fly to their counter. */
export const starFlight = {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [0, 1, 2].flatMap(star),
  animations: [stars('starFlyAni', 1), stars('starFlyAni2', 2), stars('starFlyAni3', 3)],
} satisfies PageLayout<Words>;
