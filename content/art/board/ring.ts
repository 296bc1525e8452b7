import {
  area,
  around,
  ellipse,
  gloss,
  hole,
  line,
  lumps,
  P,
  put,
  slant,
  smooth,
  solid,
  spot,
  type Tone,
} from '../kit';

/** A donut's outer radius; its box is 360 x 360. */
export const RADIUS = 172;
export const HOLE = 46;

/** Shades a ring lightest between its edges, so that it looks rounded at any rotation. */
export const swell = ({ light, base, dark, deep }: Tone): string =>
  spot([deep, 26], [base, 42], [light, 60], [base, 80], [dark, 97]);

const glazeShape = (seed: number): string =>
  smooth(lumps([0, 0], 146, 146, 11, 12, seed)) + smooth(lumps([0, 0], 66, 66, 3, 8, seed + 2).reverse());

/** Scatters things evenly over the ring, each with its own rotation. */
export function strew(count: number, thing: (i: number) => string, from = 84, to = 134, seed = 0): string {
  return Array.from({ length: count }, (_, i) => {
    const out = (i * 0.618034 + seed / 97) % 1;
    const [x, y] = around((i * 360) / count + seed, Math.sqrt(from * from + out * (to * to - from * from)));
    return put(Math.round(x), Math.round(y), thing(i), { turn: (i * 67 + seed) % 360 });
  }).join('');
}

export const shaded = (d: string, fill: string, opacity = 0.25): string =>
  `<path d="${d}" fill="${P.ink}" opacity="${opacity}" transform="translate(1.5 3)"/>${area(d, fill)}`;

interface Donut {
  dough: Tone;
  glaze: Tone;
  topping: string;
  /** Drawn inside the glaze and clipped to it. */
  inside?: string;
  seed: number;
  shine?: number;
}

/** Draws a donut: dough, glaze, topping and gloss. */
export function donut({ dough, glaze, topping, inside = '', seed, shine = 0.8 }: Donut): string {
  const ring = ellipse(0, 0, RADIUS) + hole(0, 0, HOLE);
  const icing = glazeShape(seed);
  return (
    solid(ring, swell(dough), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside: line(icing, 15, dough.deep, 0.35),
    }) +
    solid(icing, swell(glaze), {
      line: 5,
      depth: 0,
      shade: 0,
      light: 0,
      inside: `${inside}${line(icing, 15, glaze.deep, 0.35)}${line(icing, 9, glaze.light, 0.5)}`,
    }) +
    topping +
    gloss(`M${around(-68, 134).join(' ')}A134 134 0 0 1 ${around(-22, 134).join(' ')}`, 11, shine) +
    gloss(`M${around(-13, 134).join(' ')}A134 134 0 0 1 ${around(-11, 134).join(' ')}`, 11, shine) +
    gloss(`M${around(128, 86).join(' ')}A86 86 0 0 1 ${around(158, 86).join(' ')}`, 7, shine * 0.6)
  );
}

/** The fixed highlight over a rotating donut. */
export const donutLight = (): string =>
  area(
    ellipse(0, 0, RADIUS) + hole(0, 0, HOLE),
    slant(['#ffffff66', 0], ['#ffffff00', 42], ['#5a203800', 52], ['#5a203866', 100]),
  );
