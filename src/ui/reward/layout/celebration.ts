import type { Keyframe, LayoutAnimation } from '#engine';
import { box, centredAt, image, moved, NIGHT_ALPHA, nightMask, type Piece, type Props, ribbon, type Text } from '#ui/kit';
import { MASK, move, scaled, timeline } from '#ui/kit/motion';

type Moves = Record<string, Keyframe[]>;
/** A timeline's keyframes, by node id. */
export type Motion = Record<number, Moves>;

/** The vertical centre of the rewards. */
export const MIDDLE = 600;
const BAND_HEIGHT = 330;

// Ids of the animated nodes. Gifts number theirs from 30.
const [LIGHT, RAYS, MORE_RAYS, BAND, TITLE] = [3, 4, 5, 6, 7];
const STARS = [8, 9, 10];
const SPARKS = 11;

/** Scales up from zero, overshoots and settles. */
export function grow(start: number, frames = 14): Moves {
  return scaled(move(0, [start, 0], [start + frames, 1, 'backOut']));
}

/** Swells briefly, then shrinks to zero. */
export function shrink(start = 0, frames = 9): Moves {
  return scaled(move(1, [start, 1], [start + 3, 1.06], [start + frames, 0, 'quadIn']));
}

function shine(effect: 'rays' | 'glow', size: number, props: Props<'Image'>): Piece {
  const look = { ...centredAt(0, 0), width: size, height: size, blendMode: 'lighter', tint: '#ffb84a' } as const;
  return image(`game/effect/${effect}.png`, { ...look, ...props });
}

/** Sparks that fly out of the middle in all directions: angle, reach and the frame in which each one starts. */
const sparks = Array.from({ length: 14 }, (_, i) => ({
  angle: (i * 137.5 * Math.PI) / 180,
  reach: 420 + ((i * 97) % 260),
  start: (i * 17) % 120,
  size: 34 + ((i * 13) % 30),
}));

/** The dark backdrop and its glow, then from back to front: sparks, the band, and the title with its stars. */
export function celebration(title: Text): Piece[] {
  return [
    nightMask({ var: 'blackBg' }),
    moved(
      LIGHT,
      box(
        { x: 360, y: MIDDLE },
        moved(RAYS, shine('rays', 1700, { alpha: 0.5 })),
        moved(MORE_RAYS, shine('rays', 1200, { alpha: 0.35, rotation: 15 })),
        shine('glow', 1100, { alpha: 0.75 }),
        ...sparks.map(({ size }, i) =>
          moved(SPARKS + i, image('game/effect/sparkle.png', { ...centredAt(0, 0), width: size, height: size, alpha: 0 })),
        ),
      ),
    ),
    box(
      { var: 'boxBand', x: 0, y: MIDDLE, anchorY: 0.5, width: 720, height: BAND_HEIGHT },
      moved(BAND, image('game/award/band.png', { width: 4000, top: 0, bottom: 0, centerX: 0, anchorY: 0.5 })),
      box(
        { x: 360, top: -34 },
        star(0, -128, -66, 100, -14),
        star(2, 128, -66, 100, 14),
        star(1, 0, -96, 138, 0),
        moved(TITLE, ribbon({ text: title, fontSize: 52 }, { ...centredAt(0, 0), width: 600 })),
      ),
    ),
  ];
}

function star(place: number, x: number, y: number, size: number, rotation: number): Piece {
  const look = { ...centredAt(x, y), width: size, height: size, rotation };
  return moved(STARS[place]!, image('game/common/star.png', look));
}

/** The glow fades in, the band opens, and the title and stars pop up. `more` animates gifts and buttons. */
export function opening(name: string, more: Motion): LayoutAnimation {
  const [left, centre, right] = STARS as [number, number, number];
  return timeline(name, {
    [MASK]: { alpha: move(0, [8, NIGHT_ALPHA]) },
    [LIGHT]: { ...grow(0, 22), alpha: move(0, [8, 1]) },
    [BAND]: { scaleY: move(0, [12, 1, 'backOut']) },
    [TITLE]: grow(4),
    [centre]: grow(10, 16),
    [left]: grow(14, 16),
    [right]: grow(18, 16),
    ...more,
  });
}

/** Everything disappears in 150 ms. Each node shrinks to its centre, from which coins may fly. */
export function closing(name: string, more: Motion): LayoutAnimation {
  const gone = [TITLE, ...STARS].map((node) => [node, shrink()]);
  return timeline(name, {
    [MASK]: { alpha: move(NIGHT_ALPHA, [9, 0]) },
    [LIGHT]: { alpha: move(1, [9, 0]) },
    [BAND]: { scaleY: move(1, [9, 0, 'quadIn']) },
    ...(Object.fromEntries(gone) as Motion),
    ...more,
  });
}

/** Loops the rays and sparks. Each pass rotates a ray to the position of the next one. */
export function shining(name: string): LayoutAnimation {
  const frames = 240;
  const nodes: Motion = {
    [RAYS]: { rotation: move(0, [frames, 30]) },
    [MORE_RAYS]: { rotation: move(15, [frames, -15]) },
  };
  for (const [i, { angle, reach, start }] of sparks.entries()) {
    const end = start + 110;
    const to = (way: number) => move(way * 0.2, [start, way * 0.2], [end, way, 'quadOut']);
    nodes[SPARKS + i] = {
      x: to(Math.cos(angle) * reach),
      y: to(Math.sin(angle) * reach),
      alpha: move(0, [start, 0], [start + 14, 1], [start + 60, 1], [end, 0]),
      rotation: move(0, [start, 0], [end, 140]),
    };
  }
  return timeline(name, nodes);
}
