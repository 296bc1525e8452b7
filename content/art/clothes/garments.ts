/*
 * Draws the hats, glasses and neckwear that make up the dogs' outfits. Hats depend on the tone at
 * most, glasses also on the distance of the eyes, and neckwear on the width of the neck, so one
 * drawing fits every breed. Most neckwear is built on a shared band, and the details are laid over
 * it. Where a pattern belongs to a shape, it is passed as that shape's inside.
 */
import { crown } from '../icons/gifts';
import { paw } from '../icons/wealth';
import { area, both, box, clear, down, ellipse, gloss, line, P, put, solid, star, type Tone } from '../kit';

// Garments in a dog's own units. A hat's origin is its bottom edge; the others have theirs in the middle.

export const cloth = (tone: Tone): string => down(tone.light, tone.base, tone.dark);
const LINE = { line: 7 };

/**
 * The brim comes last and covers the dome's lower edge; the button comes first, so the dome hides
 * its lower part.
 */
export const cap = (tone: Tone): string =>
  solid(ellipse(0, -62, 9, 7), tone.dark, LINE) +
  solid('M-58 2Q-60 -60 0 -60Q60 -60 58 2Z', cloth(tone), {
    ...LINE,
    inside: area('M-30 4Q-30 -52 0 -60Q30 -52 30 4Z', P.cream),
  }) +
  put(0, -30, paw(tone.dark, 0.8)) +
  solid('M-62 0Q0 -18 62 0Q76 12 62 18Q0 4 -62 18Q-76 12 -62 0Z', tone.dark, { ...LINE, depth: 4 });

/**
 * The ribbon runs from -54 to 54, past the crown's sides at about 50, so that its ends do not show
 * as gaps.
 */
export const strawHat = (tone: Tone): string =>
  solid(ellipse(0, 2, 92, 19), cloth(P.dough), LINE) +
  solid('M-48 0Q-52 -56 0 -56Q52 -56 48 0Q0 14 -48 0Z', cloth(P.dough), {
    ...LINE,
    inside: line('M-54 -12Q0 4 54 -12', 20, tone.base),
  }) +
  solid(star(36, -12, 21, 13, 6, 7), P.white, { line: 4, depth: 3 }) +
  area(ellipse(36, -12, 7), P.gold.base);

export const topHat = (tone: Tone): string =>
  solid(ellipse(0, 4, 72, 15), tone.deep, LINE) +
  solid('M-40 0L-47 -66Q0 -80 47 -66L40 0Q0 12 -40 0Z', down(tone.dark, tone.deep), {
    ...LINE,
    inside: line('M-50 -14Q0 -2 50 -14', 18, P.gold.base),
  }) +
  gloss('M-33 -58L-30 -34', 6, 0.5);

export const royalCrown = (): string => put(0, -26, crown(1.4));

/** Lenses at `apart` from the middle. */
export function glasses(apart: number, frame: string, lens: string): string {
  // Keeps at least 5 between a lens and the middle. Eyes at 30 give a radius of 25 and a gap of
  // 10; eyes at 40 reach the limit of 27. The distance must be above 5, or no lens is left.
  const radius = Math.min(27, apart - 5);
  const eye = ellipse(apart, 0, radius, radius * 0.94);
  // Draws the same path twice, so that 3 of the dark line show on each side of the coloured frame.
  const rim = (d: string) => line(d, 11) + line(d, 5, frame);
  // Computed for each lens instead of mirrored, so the light falls on the left of both.
  const shine = (x: number) =>
    gloss(`M${x - radius * 0.55} -3Q${x - radius * 0.5} ${-radius * 0.5} ${x - 3} ${-radius * 0.58}`, 4, 0.8);
  // The bridge spans the gap between the inner edges of the lenses. It is drawn first, and the
  // rims cover its ends.
  return (
    rim(`M${radius - apart} -4Q0 -14 ${apart - radius} -4`) +
    both(0, area(eye, lens) + rim(eye)) +
    shine(apart) +
    shine(-apart)
  );
}

export const shades = (apart: number, tone: Tone): string =>
  glasses(apart, tone.base, down('#6a4f8c', '#2e2140'));
/**
 * Takes no tone, so these look the same for every breed.
 */
export const spectacles = (apart: number): string => glasses(apart, P.gold.base, clear(P.sky.light, 0.3));

/** A band that covers the collar of a neck `w` wide on each side. */
const band = (w: number, fill: string, inside = ''): string =>
  solid(`M${-w} -40Q0 6 ${w} -40L${w + 6} -12Q0 44 ${-w - 6} -12Z`, fill, { ...LINE, depth: 5, inside });

export function bandana(w: number, tone: Tone): string {
  // The dots keep their places whatever the width; only the cloth around them grows with the neck.
  const dots = [
    [-34, 6],
    [0, 16],
    [34, 6],
    [-16, 34],
    [16, 34],
    [0, 54],
  ]
    .map(([x, y]) => ellipse(x!, y!, 5.5))
    .join('');
  return solid(
    `M${-w} -40Q0 6 ${w} -40L${w + 6} -14Q${w * 0.6} 38 0 72Q${-w * 0.6} 38 ${-w - 6} -14Z`,
    cloth(tone),
    { ...LINE, inside: area(dots, P.white) },
  );
}

/**
 * The hanging end is drawn before the band, which covers its upper edge like a knot.
 */
export const scarf = (w: number, tone: Tone): string =>
  solid('M-20 0H26L32 78H-16Z', cloth(tone), { ...LINE, inside: line('M-24 40H36M-24 60H36', 8, P.white) }) +
  band(w, cloth(tone), line('M-44 -30V30M-15 -20V30M15 -20V30M44 -30V30', 8, P.white));

export function garland(w: number, tone: Tone): string {
  // Here t is the place along the neck, as a part of w. The height follows a parabola: 18 in the
  // middle, and about -22 at 0.95, close to the band's upper corners.
  const flower = (t: number, i: number) => {
    const [x, y] = [t * w, 18 - t * t * 44];
    return (
      solid(star(x, y, 24, 15, 6, 8), i % 2 ? tone.light : P.white, { line: 5, depth: 4 }) +
      area(ellipse(x, y, 7), P.gold.dark)
    );
  };
  // Colours alternate by index, so this order gives both outer flowers white and both inner ones
  // the tone. The middle flower comes last and lies on top.
  return band(w, P.green.dark) + [-0.95, -0.52, 0.95, 0.52, 0].map(flower).join('');
}

export const bowTie = (w: number, tone: Tone): string =>
  band(w, P.white) +
  both(0, solid('M0 24L44 0Q56 24 44 50Z', cloth(tone), { ...LINE, depth: 5 })) +
  solid(box(-14, 8, 28, 34, 10), tone.dark, { line: 6, depth: 4 });

/**
 * The halves start at 10 on either side of the middle. The collar and the clasp, drawn later,
 * cover the gap between them at the neck.
 */
export const mantle = (w: number, tone: Tone): string =>
  both(
    0,
    solid(`M10 0L${w} -34Q${w + 30} 10 ${w + 32} 66Q${w} 80 ${w - 18} 68Q${w - 22} 30 10 0Z`, cloth(tone), {
      ...LINE,
      inside: line(`M${w - 24} 66Q${w} 78 ${w + 36} 62`, 16, P.gold.base),
    }),
  ) +
  band(w + 4, P.white, both(0, area(ellipse(30, 2, 3, 6) + ellipse(52, -14, 3, 6), P.ink))) +
  solid(ellipse(0, 24, 21), cloth(P.gold), { line: 6 }) +
  solid(ellipse(0, 24, 10), P.red.base, { line: 3, depth: 3 });
