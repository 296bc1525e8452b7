import { chance, many } from '../bg/nature';
import { area, box, ellipse, line, outline, P, put, star } from '../kit';

export const HEART = 'M0 8Q-12 0 -10 -6Q-6 -12 0 -5Q6 -12 10 -6Q12 0 0 8Z';
export const PAW = ellipse(0, 4, 7, 5.5) + ellipse(-8, -3, 3) + ellipse(-3, -8, 3) + ellipse(3, -8, 3) + ellipse(8, -3, 3);

/** A crack, and on large faces a patch, for a worn face of `w` by `h`. */
export function wear(w: number, h: number, seed: number): string {
  const crack = put(w * (0.15 + chance(seed + w) * 0.3), 0, line('M0 1l5 6l-5 4l4 5m-4 -5l-6 2', 2));
  const patch = `<path d="${box(-9, -7, 18, 14, 2)}" fill="${P.sand.dark}" ${outline(1.5)}/>${line('M-4 -10v6M4 -10v6M-4 4v6M4 4v6', 1.5)}`;
  return crack + (w > 44 && h > 26 ? put(w * 0.7, h * 0.55, patch, { turn: chance(seed) * 50 - 25 }) : '');
}

/** Fades a drawing to dusty browns and stains it. */
export const weathered = (svg: string): string =>
  `<filter id="worn" color-interpolation-filters="sRGB">
    <feColorMatrix values=".42 .34 .08 0 .04 .18 .52 .08 0 .03 .16 .3 .26 0 .02 0 0 0 1 0" result="faded"/>
    <feTurbulence type="fractalNoise" baseFrequency=".035" seed="4"/>
    <feColorMatrix values="0 0 0 0 .33 0 0 0 0 .24 0 0 0 0 .16 0 0 0 30 -18.5"/>
    <feComponentTransfer><feFuncA type="linear" slope=".25"/></feComponentTransfer>
    <feComposite in2="faded" operator="atop"/>
  </filter><g filter="url(#worn)">${svg}</g>`;

/** A set's ornament, in a row across a face of `w` by `h`. */
export function ornament(motif: 'festival' | 'hearts', w: number, h: number): string {
  const count = Math.max(1, Math.floor(w / 34));
  const mark = motif === 'hearts' ? area(HEART, P.white) : area(star(0, 0, 11, 7.5, 4, 1), P.gold.base) + area(box(-3, -3, 6, 6), P.red.deep);
  return many(count, (i) => put(((i + 0.5) * w) / count, Math.min(h / 2, 16), mark, { scale: 0.75 }));
}

/** A cobweb that fills the corner to the lower right of the origin. */
export const cobweb = (): string =>
  line(
    `M0 0L74 0M0 0L64 34M0 0L36 62M0 0L0 74${many(3, (i) => {
      const r = 22 + i * 21;
      return `M${r} 0Q${r * 0.8} ${r * 0.2} ${r * 0.88} ${r * 0.47}Q${r * 0.58} ${r * 0.56} ${r * 0.5} ${r * 0.86}Q${r * 0.2} ${r * 0.8} 0 ${r}`;
    })}`,
    2,
    P.white,
    0.85,
  );
