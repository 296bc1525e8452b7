/*
 * Draws four donuts as SVG strings centred on the origin. Three hand their colours, glaze pattern
 * and toppings to the shared donut() builder, while lava assembles its own ring because its cracks
 * and glowing hole replace the glaze. Patterns that belong to the surface go into the inside, and
 * loose pieces go on top.
 */
import { crown } from '../icons/gifts';
import {
  area,
  around,
  blurred,
  clear,
  ellipse,
  gloss,
  hole,
  line,
  P,
  put,
  rounded,
  slant,
  solid,
  star,
  type Tone,
  toneOf,
} from '../kit';
import { swirl } from './recipes';
import { donut, HOLE, RADIUS, shaded, strew, swell } from './ring';

export function lava(): string {
  const rock = toneOf('#6a4a52');
  // One jagged crack from radius 60 out to 165, with two side branches that start at its own
  // bends. The step of 32.7 degrees spreads eleven cracks over 359.7 degrees, almost a full turn.
  const crack = (i: number): string => {
    const at = (angle: number, r: number): string =>
      around(i * 32.7 + angle, r)
        .map(Math.round)
        .join(' ');
    return `M${at(0, 60)}L${at(7, 86)}L${at(-4, 108)}L${at(8, 132)}L${at(2, 165)}M${at(-4, 108)}L${at(-16, 122)}M${at(8, 132)}L${at(18, 142)}`;
  };
  const cracks = Array.from({ length: 11 }, (_, i) => crack(i)).join('');
  // Outline and hole form one path, so the ring is filled with its middle left open.
  const ring = ellipse(0, 0, RADIUS) + hole(0, 0, HOLE);
  const ember =
    area(ellipse(0, 0, 4), P.gold.light) +
    `<circle r="9" fill="${clear(P.orange.base, 0.5)}" ${blurred(3)}/>`;
  // The same cracks are stroked four times, from a wide blurred red to a thin pale core. The
  // widths must fall from 20 to 3, or a later stroke would hide the brighter one beneath it.
  return (
    solid(ring, swell(rock), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside:
        `<g ${blurred(7)}>${line(cracks, 20, '#ff5a1f', 0.75)}</g>` +
        line(cracks, 12, '#d9342b') +
        line(cracks, 7.5, P.orange.base) +
        line(cracks, 3, '#fff3a0') +
        line(ellipse(0, 0, HOLE), 26, P.orange.base, 0.9) +
        line(ellipse(0, 0, HOLE), 15, P.gold.light),
    }) +
    strew(16, () => ember, 80, 150, 33) +
    gloss(`M${around(-66, 148).join(' ')}A148 148 0 0 1 ${around(-26, 148).join(' ')}`, 9, 0.35)
  );
}

export function golden(): string {
  const gem = (tone: Tone): string =>
    solid(
      rounded(
        [
          [0, -13],
          [11, -3],
          [7, 11],
          [-7, 11],
          [-11, -3],
        ],
        3,
      ),
      slant('#ffffff', tone.light, tone.base),
      { line: 4, depth: 4 },
    );
  const jewels = [P.red, P.blue, P.green, P.purple];
  // Eight places, 45 degrees apart from 22 degrees on. Odd ones hold a crown, and the even ones 0,
  // 2, 4 and 6 halve to 0 to 3, which gives one gem of each colour. The turn equals the angle of
  // the place, so the pieces point away from the centre.
  const around8 = Array.from({ length: 8 }, (_, i) => {
    const [x, y] = around(i * 45 + 22, 108);
    return put(x, y, i % 2 ? crown(0.62) : gem(jewels[(i / 2) % 4]!), { turn: i * 45 + 22, scale: 1.25 });
  }).join('');
  const little = (i: number): string => area(star(0, 0, i % 2 ? 8 : 5, i % 2 ? 2.5 : 1.6, 4, 0.5), '#ffffff');
  // The small stars are joined before the jewels, so a jewel covers any star that lands beneath
  // it.
  return donut({
    dough: toneOf('#f0a53a'),
    glaze: { light: '#fff5b8', base: '#ffd24a', dark: '#f3a62c', deep: '#c9781c' },
    seed: 14,
    inside: swirl(clear('#fff8d0', 0.5), 16),
    topping: strew(26, little, 80, 138, 5) + around8,
    shine: 0.95,
  });
}

/**
 * The pale diamonds are part of the glaze, and the snowflakes lie above them as topping.
 */
export const ice = (): string =>
  donut({
    dough: toneOf('#9fd6f5'),
    glaze: { light: '#ffffff', base: '#dff5ff', dark: '#a9dcf7', deep: '#5fa9dc' },
    seed: 17,
    topping: strew(
      13,
      () =>
        line('M0 -14V14M-12 -7L12 7M-12 7L12 -7M-4 -11L0 -7L4 -11M-4 11L0 7L4 11', 3.5, P.blue.base, 0.85),
      90,
      126,
    ),
    inside: strew(
      30,
      (i) =>
        area(
          rounded(
            [
              [0, -12],
              [7, 0],
              [0, 12],
              [-7, 0],
            ],
            1,
          ),
          i % 2 ? '#ffffff' : P.sky.base,
          0.55,
        ),
      76,
      145,
    ),
  });

/**
 * The rind is a stroke 22 wide at radius 158, so its inner edge is at 147. The seeds are strewn
 * from 82 to 128 and stay clear of it.
 */
export const melon = (): string =>
  donut({
    dough: toneOf('#4fae52'),
    glaze: { light: '#ff9c97', base: '#ff6f73', dark: '#ea4e5c', deep: '#b93049' },
    seed: 20,
    inside: line(ellipse(0, 0, 158), 22, '#f3ffd2', 0.9),
    topping: strew(
      26,
      () => shaded('M0 -9Q7 2 4 6Q0 10 -4 6Q-7 2 0 -9Z', '#43221f', 0) + gloss('M-1 0V2', 2, 0.7),
      82,
      128,
    ),
  });
