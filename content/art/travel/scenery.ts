/*
 * Draws the backgrounds and props of the travel photos as strings of SVG, which are joined in
 * painting order, so a later piece covers an earlier one. Skies, ground and sea fill the canvas of
 * W by H or reach down to its bottom edge. Props such as the palm and the tent are drawn around
 * (0, 0), with their foot near y = 0 and their height in negative y, so put can place, turn and
 * size them. Scattered things pass their index to chance, with different offsets for position and
 * size.
 */
import { chance, cloud, many, soft, sparkle } from '../bg/nature';
import { area, around, box, down, ellipse, line, P, put, type Stop, type Tone } from '../kit';

/** The pieces of the travel photos. Things stand on their origin. */

export const [W, H] = [610, 380];

export const sky = (...stops: Stop[]): string => area(box(0, 0, W, H), down(...stops));
export const day = (): string =>
  sky(P.blue.light, [P.sky.light, 60]) +
  put(110, 70, cloud(), { scale: 0.6 }) +
  put(480, 50, cloud(), { scale: 0.45 });
export const night = (horizon: string): string =>
  sky('#232a66', [horizon, 70]) +
  many(34, (i) => put(chance(i) * W, chance(i + 40) * 200, sparkle(), { scale: 0.25 + chance(i + 9) * 0.5 }));
/**
 * The two faint halos come before the solid disc, which covers their middles. For the fire's
 * radius of 26 they reach 49.4 and 36.4, so leave room for almost twice the radius.
 */
export const disc = (x: number, y: number, r: number, colour: string): string =>
  area(ellipse(x, y, r * 1.9), colour, 0.16) +
  area(ellipse(x, y, r * 1.4), colour, 0.25) +
  area(ellipse(x, y, r), colour);

/** Ground from a wavy line at `y` down to the bottom. */
export const ground = (y: number, top: string, bottom = top, wave = 24): string =>
  area(`M0 ${y}C150 ${y - wave * 2} 380 ${y + wave * 1.5} ${W} ${y - wave}V${H}H0Z`, down(top, bottom));
/**
 * The negative wave mirrors the back hill, so the two lines cross. For y = 300 the back one starts
 * at 264 and ends at 294 on the right, while the front one goes from 300 up to 276 and covers it
 * there.
 */
export const lawn = (y: number): string =>
  ground(y - 36, '#b5e6a0', '#8fd486', -30) + ground(y, P.green.light, P.green.dark);
export const sea = (y: number, top: string = P.blue.base, bottom: string = P.teal.light): string =>
  area(box(0, y, W, H - y), down(top, bottom)) +
  many(16, (i) => line(`M${chance(i) * W} ${y + 10 + i * 9}q8 -6 16 0t16 0`, 3, P.white, 0.6));

/**
 * Drawn about 100 high on a base of 240, then scaled, so a height of 150 also widens the base to
 * 360. The cap comes last because it has to lie over the shaded right flank.
 */
export const peak = (x: number, y: number, height: number, colour: string, cap: string = P.white): string =>
  put(
    x,
    y,
    area('M-120 0L-8 -98Q0 -104 8 -98L120 0Z', colour) +
      area('M4 -100L120 0H30Z', P.blue.deep, 0.16) +
      area('M-42 -68L-8 -98Q0 -104 8 -98L42 -68L22 -72L10 -58L-6 -72L-22 -60Z', cap),
    { scale: height / 100 },
  );

export const palm = (): string =>
  line('M0 0Q-4 -90 30 -160', 18, P.wood.dark) +
  [-150, -105, -55, -10, 35]
    .map((turn, i) =>
      put(30, -162, soft('M0 0Q50 -40 104 14Q50 -4 0 0Z', i % 2 ? P.green.base : P.green.dark, 5), {
        turn: turn * 1.25,
      }),
    )
    .join('') +
  area(ellipse(20, -150, 10) + ellipse(40, -148, 10), P.choco.base);

/**
 * The three nested shapes share the top at -170 and the mouth at -42, which leaves five upright
 * stripes: base, cream, light, cream, base. The ropes go first, so that envelope and basket hide
 * their ends.
 */
export const balloon = ({ base, light }: Tone): string =>
  line('M-16 -44L-10 -14M16 -44L10 -14', 2, P.choco.base) +
  area(box(-13, -16, 26, 18, 4), P.wood.dark) +
  soft('M-16 -42C-90 -110 -50 -170 0 -170S90 -110 16 -42Z', base, 8) +
  area('M-9 -42C-50 -110 -26 -170 0 -170S50 -110 9 -42Z', P.cream) +
  area('M-3 -42C-18 -110 -10 -170 0 -170S18 -110 3 -42Z', light);

export const sunflower = (): string =>
  line('M0 0V-70', 6, P.green.deep) +
  area('M0 -24Q14 -52 36 -44Q24 -20 0 -24Z', P.green.dark) +
  many(12, (i) =>
    put(0, -80, area(ellipse(0, -24, 8, 14), i % 2 ? P.gold.base : P.gold.light), { turn: i * 30 }),
  ) +
  area(ellipse(0, -80, 16), P.choco.base);

export const tulip = (colour: string): string =>
  line('M0 0V-22', 3, P.green.deep) + area('M-9 -40L-4 -34L0 -41L4 -34L9 -40Q12 -18 0 -18T-9 -40Z', colour);

export const tent = (tone: Tone): string =>
  soft('M-100 0L0 -130L100 0Z', tone.base, 10) +
  area('M-36 0L0 -96L36 0Z', P.gold.light) +
  line('M-10 -144L4 -126M10 -144L-4 -126', 5, P.choco.base);

export const fire = (): string =>
  disc(0, -26, 26, P.gold.base) +
  line('M-30 4L30 -8M30 4L-30 -8', 11, P.choco.base) +
  area('M0 -72Q38 -30 16 -8H-16Q-34 -26 -14 -50L-8 -38Z', P.orange.base) +
  area('M0 -42Q20 -20 8 -8H-8Q-16 -22 0 -42Z', P.gold.light);

const BRIGHT = [P.red, P.gold, P.teal, P.pink, P.blue];
/**
 * Wraps around after five tones, so the ten cabins of the Ferris wheel get two full rounds. A
 * negative index would find no tone, which the `!` hides from the compiler.
 */
export const bright = (i: number): Tone => BRIGHT[i % BRIGHT.length]!;

export const ferrisWheel = (): string =>
  line('M-60 0L0 -150L60 0', 9, P.purple.dark) +
  line(ellipse(0, -150, 108) + ellipse(0, -150, 60), 5, P.cream) +
  many(10, (i) => {
    // A cabin is placed by its point on the rim and not turned with its spoke, so it hangs upright
    // all the way round.
    const [x, y] = around(i * 36, 108, 0, -150);
    return (
      line(`M0 -150L${x} ${y}`, 3, P.cream) +
      soft(box(x - 16, y - 4, 32, 28, 11), bright(i).base, 5) +
      area(box(x - 10, y + 2, 20, 9, 3), P.cream)
    );
  }) +
  area(ellipse(0, -150, 14), P.gold.base);

export const windmill = (): string =>
  soft('M-46 0L-28 -130H28L46 0Z', P.cream, 10) +
  soft('M-38 -126Q0 -190 38 -126Z', P.red.base, 6) +
  area(box(-13, -38, 26, 38, 10), P.wood.dark) +
  many(4, (i) =>
    put(
      0,
      -132,
      area(box(2, -106, 26, 80, 3), P.sand.light) +
        line('M0 0V-108M0 -40H28M0 -62H28M0 -84H28', 4, P.wood.deep),
      { turn: 25 + i * 90 },
    ),
  );

/**
 * The beam is painted first, behind the tower, and reaches 420 to the left of the foot.
 */
export const lighthouse = (): string =>
  area('M0 -186L-420 -250V-120Z', P.gold.light, 0.35) +
  soft('M-36 0L-22 -166H22L36 0Z', P.white, 8) +
  area('M-33 -34L-30 -68H30L33 -34ZM-27 -102L-24 -136H24L27 -102Z', P.red.base) +
  area(box(-17, -202, 34, 34), P.gold.light) +
  area(`${box(-32, -172, 64, 10, 4)}M-26 -200L0 -228L26 -200Z`, P.red.dark);

export const cactus = (): string =>
  line('M0 0V-100M0 -36H-18Q-30 -36 -30 -48V-70M0 -52H18Q30 -52 30 -64V-84', 20, P.green.dark) +
  area(ellipse(0, -112, 8), P.pink.base);

export const snowman = (): string =>
  soft(ellipse(0, -36, 44, 40), P.white, 10) +
  soft(ellipse(0, -94, 30), P.white, 8) +
  line('M-24 -70Q0 -58 24 -70M16 -66L22 -40', 10, P.red.base) +
  area(
    ellipse(-10, -100, 3.5) + ellipse(10, -100, 3.5) + box(-20, -146, 40, 28, 4) + box(-30, -124, 60, 7, 3),
    P.ink,
  ) +
  area('M0 -96L-24 -88L0 -86Z', P.orange.base);

/** Petals, leaves or flakes in the air. */
export const flurry = (colour: string, stretch = 1): string =>
  many(36, (i) =>
    put(chance(i + 5) * W, chance(i + 77) * H, area(ellipse(0, 0, 4 * stretch, 4), colour, 0.9), {
      turn: i * 47,
      scale: 0.6 + chance(i) * 0.7,
    }),
  );
