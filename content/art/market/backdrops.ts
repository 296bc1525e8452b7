import {
  area,
  around,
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
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/** Rays and a glow around a point. */
export function burst(x: number, y: number, tone: Tone, radius: number): string {
  const rays = Array.from(
    { length: 16 },
    (_, i) => `M0 0L${around(i * 22.5 - 5.5, 700).join(' ')}L${around(i * 22.5 + 5.5, 700).join(' ')}Z`,
  );
  const glow = area(ellipse(0, 0, radius), spot('#fffbe8dd', clear(tone.light, 0.5), clear(tone.light, 0)));
  return put(x, y, area(rays.join(''), clear('#ffffff', 0.13)) + glow);
}

/** Small stars spread over an area. */
const stardust = (w: number, h: number, count: number): string =>
  Array.from({ length: count }, (_, i) =>
    area(
      star(((i * 137 + 40) % (w - 40)) + 20, ((i * 89 + 10) % (h - 40)) + 20, 5 + (i % 3) * 3, 2.4, 4, 1),
      clear('#ffffff', 0.55),
    ),
  ).join('');

/** A rounded plate with a light inner rim. */
export function plate(w: number, h: number, fill: string, inside: string): string {
  const rim = line(box(10, 10, w - 20, h - 20, 20), 3, clear('#ffffff', 0.45));
  return solid(box(3, 3, w - 6, h - 6, 27), fill, { line: 5, depth: 8, light: 0.3, inside: inside + rim });
}

/** The card of a pack in a list: lit on the left, where its illustration stands. */
export const card = (tone: Tone): Picture =>
  picture(
    604,
    250,
    plate(604, 250, down(tone.base, tone.dark), burst(112, 130, tone, 150) + stardust(604, 250, 9)),
  );

/** The upright card of goods that stand side by side. */
export const tile = (tone: Tone): Picture =>
  picture(194, 250, plate(194, 250, down(tone.light, tone.base), burst(97, 96, tone, 100)), '200,30,34,30');

/** The lit stage on which a pop-up presents its offer. */
export function stage(tone: Tone, scenery = ''): Picture {
  const floor =
    area(ellipse(292, 372, 380, 92), clear(tone.deep, 0.55)) +
    area(ellipse(292, 376, 300, 74), clear(tone.light, 0.28));
  const inside = burst(292, 190, tone, 250) + stardust(584, 280, 16) + floor;
  return picture(584, 350, plate(584, 350, down(tone.dark, tone.base), inside) + scenery);
}

/** The shop's striped awning. */
export function awning(): Picture {
  const stripes = Array.from({ length: 9 }, (_, i) => {
    const [top, foot] = [40 + i * 71, 5 + i * 78.9];
    const fill = i % 2 ? down('#ffffff', P.sand.base) : down(P.red.light, P.red.base, P.red.dark);
    return solid(`M${top} 8h71L${foot + 78.9} 78v12a39.4 30 0 0 1 -78.9 0v-12Z`, fill, { line: 5, depth: 7 });
  });
  const beam = solid(box(26, 3, 668, 20, 10), down(P.gold.light, P.gold.dark), { line: 5, depth: 4 });
  return picture(720, 126, stripes.join('') + line('M8 78H712', 3, P.ink, 0.25) + beam);
}

/** The sticker that carries a discount. */
export const sticker = (): Picture =>
  picture(
    96,
    96,
    solid(star(48, 48, 46, 36, 12, 5), down(P.red.light, P.red.base, P.red.dark), { line: 4.5, depth: 5 }) +
      gloss('M26 30Q34 20 46 19', 4, 0.6),
  );

/** A pill for a short text; it stretches sideways. */
export const pill = (tone: Tone): Picture =>
  picture(
    80,
    38,
    solid(box(2, 2, 76, 34, 17), down(tone.base, tone.dark), { line: 4, depth: 4 }),
    '0,22,0,22',
  );
