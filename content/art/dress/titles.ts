/*
 * Builds a title plaque in layers: ribbon ends, a shadow, the plaque with its glints, and the
 * emblem on top. At 0.66 an emblem of 96 is about 63 high, which fits the height of 72.
 */
import {
  area,
  both,
  box,
  clear,
  down,
  gloss,
  P,
  type Picture,
  picture,
  put,
  rounded,
  solid,
  star,
  type Tone,
} from '../kit';

const [WIDTH, HEIGHT] = [180, 72];

/** A title beside a player's name: an emblem, 96 across, on a plaque with ribbon ends. */
export function title(tone: Tone, emblem: string): Picture {
  // The left end only; `both` adds its counterpart. Its inner part, from x 24 to 50, disappears
  // under the plaque.
  const end = solid(
    rounded(
      [
        [3, 24],
        [50, 24],
        [50, 60],
        [3, 60],
        [16, 42],
      ],
      5,
    ),
    down(tone.dark, tone.deep),
    { line: 5, depth: 5, light: 0.3 },
  );
  const body = box(24, 13, WIDTH - 48, 42, 15);
  const glint = (x: number, size: number) => area(star(x, 33, size, size * 0.42, 4, 1), '#ffffff', 0.95);
  return picture(
    WIDTH,
    HEIGHT,
    both(WIDTH, end) +
      area(box(26, 20, WIDTH - 52, 40, 15), clear(P.ink, 0.25)) +
      solid(body, down(tone.light, [tone.base, 45], tone.dark), { line: 5, depth: 7, light: 0.85 }) +
      glint(50, 9) +
      glint(WIDTH - 50, 9) +
      gloss('M34 28Q35 22 42 21', 4, 0.9) +
      put(WIDTH / 2, 33, emblem, { scale: 0.66 }),
  );
}
