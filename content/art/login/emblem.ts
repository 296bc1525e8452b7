/*
 * Layers one picture from back to front, 560 wide with its axis at x = 280. The ears come first,
 * so the plaque hides their lower ends; the paws come last, so they grip its lower edge. Ear and
 * paw are drawn for the left side only, and `both` adds their counterparts on the right.
 */
import { classic } from '../board/knives';
import { paw } from '../icons/wealth';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
} from '../kit';

const ear = (): string =>
  solid('M92 96Q84 22 104 12Q126 8 176 66L150 112Z', slant(P.orange.light, P.orange.base, P.orange.dark), {
    line: 8,
    depth: 9,
    inside: area('M112 92Q102 44 112 36Q124 36 148 68L138 104Z', P.blush),
  });

/**
 * The second path adds two short strokes that part the toes.
 */
const hold = (): string =>
  solid(
    'M74 262Q70 222 100 222Q130 222 126 262Q124 286 100 286Q76 286 74 262Z',
    slant('#ffffff', P.cream, P.sand.base),
    { line: 7, depth: 8 },
  ) + line('M91 262V278M109 262V278', 5);

/** The emblem behind the game's title text: a plaque with ears, held by two paws and hit by a knife. */
export function emblem(): Picture {
  // Spans 36 to 524, centred on 280. The shadow in `svg` has the same left edge and width but
  // starts 12 units lower, so it shows below the plaque.
  const plaque = box(36, 66, 488, 196, 74);
  const svg =
    both(560, ear()) +
    area(box(36, 78, 488, 198, 76), clear(P.ink, 0.3)) +
    solid(plaque, down(P.orange.light, [P.orange.base, 40], P.orange.dark), {
      line: 9,
      depth: 11,
      light: 0.85,
    }) +
    solid(box(60, 90, 440, 146, 52), down('#ffffff', P.cream, '#ffe7b6'), {
      line: 0,
      depth: 0,
      shade: 0,
      light: 0,
    }) +
    line(box(60, 90, 440, 146, 52), 4, P.orange.deep, 0.7) +
    area(ellipse(280, 66, 31), P.ink) +
    solid(ellipse(280, 64, 27), slant(P.red.light, P.red.base, P.red.dark), { line: 0, depth: 7 }) +
    put(280, 64, paw('#ffffff', 1.05)) +
    put(478, 92, put(0, -34, classic(P.blue), { turn: 180, scale: 1.15 }), { turn: 32 }) +
    gloss('M62 120Q66 92 92 84', 9, 0.95) +
    gloss('M108 81h4', 9, 0.95) +
    both(560, hold());
  return picture(560, 296, svg);
}
