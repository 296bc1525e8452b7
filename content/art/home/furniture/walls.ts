/*
 * Draws windows, pictures, tools and other wall pieces as flat SVG, in which y grows downwards
 * although z grows upwards in the room. `hung` turns a drawing that needs nothing but the look
 * into a Thing, and lays it at y 1, just in front of the wall. Pieces with real depth, or with a
 * worn state, work on the sketch themselves. `bricks`, `landscape` and `panes` return bare
 * strings, so that other drawings can build on them.
 */
import { many } from '../../bg/nature';
import { area, both, box, clip, down, ellipse, gloss, line, P, put, shade, star } from '../../kit';
import { PAW } from '../finishes';
import { type Look, shape, type Thing } from '../Sketch';
import { arrange, BONE, bloom, glow } from './props';

/** What hangs on a wall. Its origin is its lower left corner. */

const hung =
  (w: number, h: number, draw: (look: Look) => string): Thing =>
  (s, look) =>
    s.front(0, 1, 0, w, h, draw(look));
const BRIGHT = [P.red.light, P.gold.base, P.teal.base, P.pink.base, P.blue.light];

/**
 * Odd rows move their joints by 14, half a brick, and count that shift off the width so that no
 * joint falls outside. At `w` 100 an even row has joints at 14, 42 and 70, an odd one at 28 and
 * 56. Height left over after the last full 16 stays bare.
 */
export const bricks = (w: number, h: number, colour: string): string =>
  line(
    many(
      Math.floor(h / 16),
      (row) =>
        `M1 ${row * 16 + 16}H${w - 1}${many(Math.floor((w - 4 - (row % 2) * 14) / 28), (i) => `M${i * 28 + 14 + (row % 2) * 14} ${row * 16}v16`)}`,
    ),
    1.6,
    shade(colour, -0.25),
  );

/**
 * The clip is needed because the hills are wider than the picture: at `w` 100 the right one
 * reaches x 145. All measures are shares of the size, so the same view fits any frame.
 */
export const landscape = (w: number, h: number): string =>
  clip(
    box(0, 0, w, h),
    area(box(0, 0, w, h), down(P.sky.base, P.sky.light)) +
      area(ellipse(w * 0.74, h * 0.28, h * 0.13), P.gold.light) +
      area(ellipse(w * 0.25, h * 0.3, w * 0.16, h * 0.06), P.white) +
      area(ellipse(w * 0.2, h, w * 0.55, h * 0.42), P.green.light) +
      area(ellipse(w * 0.85, h * 1.05, w * 0.6, h * 0.36), P.green.base),
  );

/**
 * The inner corners are rounded by `r` less 4, so `r` has to stay above 4; the callers pass 6 and
 * 5.
 */
const panes = (w: number, h: number, r: number): string =>
  shape(box(0, 0, w, h, r), P.white) +
  shape(box(6, 6, w - 12, h - 12, r - 4), down(P.sky.base, P.sky.light), 2) +
  area(ellipse(w * 0.36, h * 0.36, w * 0.17, 5) + ellipse(w * 0.4, h * 0.31, w * 0.1, 6), P.white) +
  line(`M${w / 2} 8V${h - 8}M8 ${h / 2}H${w - 8}`, 4, P.white);

export const curtainedWindow =
  (w: number): Thing =>
  (s, { main, wood, worn }) => {
    const curtain =
      shape('M0 6H34Q32 48 12 68Q20 88 20 108H0Z', main, 2.5) +
      line('M12 10Q13 44 6 64M23 10Q21 42 9 64', 1.5, shade(main, -0.3)) +
      shape(box(-1, 64, 16, 7, 3), P.gold.base, 1.5);
    // Both boards are drawn around their own middle, so that the turn tilts them on the spot and
    // they cross over the panes. They take the place of the curtains in a worn window.
    const boards =
      put(w / 2, 52, shape(box(-w / 2 + 4, -7, w - 8, 14), P.wood.base, 2), { turn: 16 }) +
      put(w / 2, 56, shape(box(-w / 2 + 4, -7, w - 8, 14), P.wood.light, 2), { turn: -20 });
    s.front(0, 1, 0, w, 110, put(10, 10, panes(w - 20, 88, 6)) + (worn ? boards : both(w, curtain)) + shape(box(-3, 1, w + 6, 7, 3), wood, 2.5));
  };

/** The patch of sun that a window throws on the floor. */
export const sunlight: Thing = (s) =>
  s.top(
    10,
    60,
    0,
    150,
    170,
    many(4, (i) => put((i % 2) * 52 + (i > 1 ? 21 : 0), i > 1 ? 84 : 0, area('M0 0h46l19 76h-46Z', '#fffbe8', i > 1 ? 0.2 : 0.32))),
  );

export const porthole = hung(
  64,
  64,
  () =>
    shape(ellipse(32, 32, 31), P.gold.base) +
    shape(ellipse(32, 32, 23), down(P.sky.light, [P.sky.light, 52], [P.blue.base, 54], P.blue.base), 2) +
    gloss('M18 26q3 -8 11 -10', 3),
);

/** A window as seen from outside, with shutters and a flower box. */
export const shutteredWindow: Thing = (s, { main }) => {
  const shutter =
    shape(box(0, 0, 20, 76, 3), main, 2.5) +
    line(
      many(6, (i) => `M5 ${12 + i * 10}h10`),
      1.5,
      shade(main, -0.35),
    );
  // The panes fill exactly what the shutters leave: 20 + 64 + 20 is 104.
  s.front(0, 1, 12, 104, 76, put(20, 0, panes(64, 76, 5)) + both(104, shutter));
  s.box(16, 0, 0, 72, 14, 14, P.wood.dark);
  // Stepping by 3 through five colours gives 0, 3, 1, 4, 2, so no two flowers share one.
  for (let i = 0; i < 5; i++)
    s.sprite(22 + i * 15, 8, 14, 24, 18, shape(ellipse(0, 0, 10, 6), P.green.dark, 2) + bloom(0, -7, BRIGHT[(i * 3) % 5]!, 0.55));
};

export const door = hung(
  76,
  152,
  ({ main }) =>
    shape('M0 152V38Q0 0 38 0T76 38V152Z', P.cream) +
    shape('M8 152V40Q8 8 38 8T68 40V152Z', main, 2.5) +
    shape(ellipse(38, 44, 14), P.sky.light, 2) +
    line('M38 30v28M24 44h28', 2) +
    line(box(19, 96, 38, 44, 5), 2, shade(main, -0.35)) +
    put(38, 119, area(PAW, shade(main, 0.5))) +
    shape(ellipse(59, 82, 4), P.gold.base, 2),
);

export const painting = (w: number, h: number): Thing =>
  hung(w, h, () => shape(box(0, 0, w, h, 3), P.gold.dark) + put(6, 6, landscape(w - 12, h - 12)) + line(box(6, 6, w - 12, h - 12), 1.5));

export const photos = hung(
  92,
  66,
  ({ wood }) =>
    shape(box(0, 6, 42, 50, 3), wood) +
    area(box(5, 11, 32, 40), P.cream) +
    put(21, 32, area(PAW, P.orange.base), { scale: 1.15 }) +
    shape(box(50, 0, 42, 30, 3), P.teal.base) +
    area(box(54, 4, 34, 22), P.white) +
    put(71, 15, shape(BONE, P.sand.base, 2), { scale: 0.7 }) +
    shape(ellipse(68, 51, 14), P.pink.base) +
    area(star(68, 51, 9, 4), P.cream),
);

export const wallClock = hung(
  44,
  44,
  ({ main }) => shape(ellipse(22, 22, 21), main) + shape(ellipse(22, 22, 15), P.white, 1.5) + line('M22 12V22L29 26', 2.5),
);

export const mirror = hung(
  56,
  72,
  () => shape(ellipse(28, 36, 27, 35), P.gold.base) + shape(ellipse(28, 36, 21, 29), P.sky.light, 2) + gloss('M16 36l16 -18M22 44l16 -18', 3.5, 1),
);

/**
 * The widest stroke lies underneath and shows as a rim of 2.5 on both sides of the others. The
 * dash length is an eighth of the ring: a radius of 19 gives a circumference of about 119.4, and
 * 14.9 is an eighth of that, so four red and four white parts close without a seam. A new radius
 * needs a new dash.
 */
export const lifebuoy = hung(
  56,
  56,
  () =>
    `${line(ellipse(28, 28, 19), 18)}${line(ellipse(28, 28, 19), 13, P.white)}<path d="${ellipse(28, 28, 19)}" fill="none" stroke="${P.red.base}" stroke-width="13" stroke-dasharray="14.9"/>`,
);

/**
 * Each bar runs right through the hub, so four of them, 45 degrees apart, make eight handles.
 */
export const helm = hung(72, 72, ({ wood }) =>
  put(
    36,
    36,
    many(4, (i) => put(0, 0, shape(box(-3, -35, 6, 70, 3), wood, 2), { turn: i * 45 })) +
      line(ellipse(0, 0, 22), 11) +
      line(ellipse(0, 0, 22), 6, wood) +
      shape(ellipse(0, 0, 7), P.gold.base, 2),
  ),
);

export const skis = hung(80, 110, () =>
  put(
    40,
    55,
    [-24, 24]
      .map((turn) =>
        put(0, 0, shape(box(-6, -56, 12, 112, 6), turn < 0 ? P.red.base : P.blue.base, 2.5) + line('M-4 -38h8M-4 -30h8M-4 36h8', 3, P.white), {
          turn,
        }),
      )
      .join(''),
  ),
);

/**
 * 51 degrees is nearly a seventh of a turn (51.4), so the seven berries look evenly spread; the
 * last gap is 54.
 */
export const wreath = hung(
  56,
  60,
  () =>
    line(ellipse(28, 28, 19), 17) +
    line(ellipse(28, 28, 19), 12, P.green.dark) +
    many(7, (i) => put(28, 28, area(ellipse(0, -19, 3), i % 2 ? P.gold.base : P.red.base), { turn: i * 51 })) +
    shape('M28 48l-13 -7v16l26 -16v16Z', P.red.base, 2),
);

export const sconce = hung(
  28,
  44,
  () => put(14, 0, glow(14, 40)) + shape('M10 22h8l-2 20h-4Z', P.gold.dark, 2) + shape('M7 0h14l7 24H0Z', P.gold.light, 2.5),
);

export const towelRail = hung(
  70,
  56,
  ({ main }) =>
    shape(box(0, 2, 70, 6, 3), P.gold.base, 2) +
    shape(box(7, 0, 26, 54, 4), main, 2.5) +
    shape(box(38, 0, 24, 42, 4), P.white, 2.5) +
    line('M9 44h22', 3, P.white) +
    line('M40 33h20', 3, main),
);

export const pans = hung(
  84,
  56,
  ({ wood }) =>
    shape(box(0, 0, 84, 7, 3), wood, 2) +
    many(3, (i) =>
      put(15 + i * 27, 6, line('M0 0v22', 4) + shape(ellipse(0, 32 + (i % 2) * 4, 12 - i), [P.orange.dark, P.steel.dark, P.red.base][i]!, 2.5)),
    ),
);

export const bunting = (w: number): Thing =>
  hung(w, 44, () => {
    const count = Math.floor(w / 28);
    const flag = (i: number) => {
      const t = (i + 0.5) / count;
      // This is the curve of the string itself: with its control point at a depth of 36, the
      // string is at 2 * 36 * t * (1 - t) when x is `t * w`. The flags therefore hang right on it,
      // the middle one of five at 18. Change the 36 below and the 72 here together.
      return put(t * w, 72 * t * (1 - t), shape('M-10 0H10L0 22Z', BRIGHT[i % 5]!, 2));
    };
    return line(`M0 0Q${w / 2} 36 ${w} 0`, 2) + many(count, flag);
  });

/**
 * The origin is the underside of the board, not the lowest point: the brackets reach 12 below it,
 * so a shelf needs that much room beneath. The props stand at 6, on top of the board.
 */
export const shelf =
  (w: number, ...props: Thing[]): Thing =>
  (s, { wood }) => {
    for (const x of [10, w - 16]) s.box(x, 0, -12, 6, 12, 12, wood);
    s.box(0, 0, 0, w, 24, 6, wood);
    arrange(s, w, 13, 6, props);
  };
