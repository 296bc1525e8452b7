/*
 * Draws kitchen and bathroom pieces as functions that paint onto a `Sketch`. Those that stand on
 * the floor claim their footprint first, so that the shadow lies beneath, then add bodies, flat
 * details and props in paint order. The chosen colour arrives as `main`, and a worn look loses its
 * props and its water. Heights are literals that build on one another, so a taller body means
 * raising whatever rests on it.
 */
import { many } from '../../bg/nature';
import { area, box, ellipse, gloss, line, P, put, shade } from '../../kit';
import { shape, type Thing } from '../Sketch';
import { arrange, cactus, duck, jars, pot, towels } from './props';
import { legs } from './seats';
import { doors } from './tables';

/** Kitchens and bathrooms. */

const tap: Thing = (s) => {
  s.rod([0, 0, 0], [0, 0, 20], 3, P.gold.base);
  s.rod([0, 0, 20], [0, 12, 18], 3, P.gold.base);
};

export const counter =
  (w: number, ...props: Thing[]): Thing =>
  (s, { main }) => {
    s.stand(0, 0, w, 52);
    s.box(0, 0, 0, w, 50, 56, main);
    // The number of doors follows the width: 100 / 36 rounds to 3, while a width under 18 gives 0.
    s.front(0, 50, 0, w, 56, doors(w, 56, Math.round(w / 36), 1, main));
    // The worktop ends at z 56 + 7 = 63, the height at which the props here and the basin and tap
    // in `sink` are placed.
    s.box(-1, 0, 56, w + 2, 54, 7, P.cream);
    arrange(s, w, 26, 63, props);
  };

export const sink =
  (w: number): Thing =>
  (s, { worn }) => {
    s.place(0, 0, 0, counter(w));
    s.top(12, 12, 63, 46, 34, shape(box(0, 0, 46, 34, 10), P.steel.dark, 2) + area(box(6, 6, 38, 26, 8), worn ? P.steel.base : P.sky.base));
    // x 35 is the middle of the basin, which runs from 12 to 58. The spout reaches 12 forward from
    // y 7 and so ends above it.
    s.place(35, 7, 63, tap);
    // The jars stand 24 from the right end, so a narrow counter would put them on the basin.
    if (w > 90) s.prop(w - 24, 24, 63, jars);
  };

/**
 * It claims no floor and casts no shadow, because it hangs: the caller sets its height through
 * `place`.
 */
export const wallCupboard =
  (w: number): Thing =>
  (s, { main }) => {
    s.box(0, 0, 0, w, 24, 46, main);
    s.front(0, 24, 0, w, 46, doors(w, 46, Math.round(w / 36), 1, main));
    s.prop(w * 0.7, 12, 46, cactus);
  };

export const stove: Thing = (s, { main, worn }) => {
  s.stand(0, 0, 66, 52);
  // The flue starts at z 160 and the hood ends at 162, so the hood, drawn next, covers the joint.
  s.box(20, 0, 160, 26, 20, 46, P.steel.base);
  s.box(0, 0, 140, 66, 36, 22, main, 8);
  s.box(0, 0, 0, 66, 52, 62, main, 5);
  s.front(
    0,
    52,
    0,
    66,
    62,
    shape(box(9, 22, 48, 32, 6), P.cream, 2) +
      shape(box(15, 30, 36, 18, 4), worn ? P.eye : P.orange.base, 2) +
      many(4, (i) => shape(ellipse(13 + i * 13, 11, 3.5), P.white, 1.5)),
  );
  s.top(0, 0, 62, 66, 52, area(ellipse(18, 28, 11) + ellipse(48, 28, 11), P.choco.dark));
  s.prop(18, 28, 62, pot);
};

export const fridge: Thing = (s, { main }) => {
  s.stand(0, 0, 60, 54);
  s.box(0, 0, 0, 60, 54, 136, main, 13);
  // On a front, y counts down from the top edge, so the door gap at 48 lies at z 136 - 48 = 88,
  // with one handle above it and one below.
  s.front(
    0,
    54,
    0,
    60,
    136,
    line('M1 48H59', 2.5) +
      shape(box(7, 20, 5, 20, 2) + box(7, 58, 5, 30, 2), P.white, 1.5) +
      put(36, 76, shape(box(-10, -11, 20, 24), P.white, 1.5) + area(ellipse(0, -10, 3), P.red.base) + line('M-5 -1h10M-5 5h7', 1.5), { turn: 8 }),
  );
  s.prop(30, 26, 136, cactus);
};

export const washer: Thing = (s, { main }) => {
  s.stand(0, 0, 56, 50);
  s.box(0, 0, 0, 56, 50, 66, P.white, 7);
  s.front(
    0,
    50,
    0,
    56,
    66,
    area(box(3, 4, 50, 11, 3), main) +
      shape(ellipse(44, 9, 3), P.white, 1.5) +
      shape(ellipse(28, 40, 19), main, 2) +
      shape(ellipse(28, 40, 13), P.sky.base, 2) +
      gloss('M21 38q1 -6 7 -6', 3),
  );
  s.prop(28, 24, 66, towels);
};

/**
 * The origin is the foot of the foam, so negative y rises. The lowest bubble reaches y 6, within
 * the 8 that `sprite` allows below the foot when it records the bounds.
 */
const foam: Thing = (s) =>
  s.sprite(
    0,
    0,
    0,
    56,
    44,
    [
      [-14, -4, 10],
      [12, -5, 11],
      [-1, -11, 12],
      [14, -32, 5],
      [-8, -36, 3],
    ]
      .map(([x, y, r]) => `<path d="${ellipse(x!, y!, r!)}" fill="#fff" stroke="${P.sky.dark}" stroke-width="1.5"/>`)
      .join(''),
  );

export const bathtub: Thing = (s, { main, worn }) => {
  s.stand(0, 0, 146, 74, 30);
  // The shower pipe stands at the back edge, so it is drawn before the tub, which then covers its
  // lower end.
  s.rod([22, 3, 40], [22, 3, 146], 3, P.gold.base);
  s.rod([22, 3, 146], [22, 26, 144], 3, P.gold.base);
  s.drum(22, 26, 132, 11, 9, P.gold.base, 4);
  // The callback ignores its arguments and uses the outer `s`. That works because `place` has
  // already moved the origin of this same sketch.
  s.place(8, 4, 0, () => legs(s, 130, 66, 12, P.gold.base, 9));
  s.box(3, 3, 9, 140, 68, 38, main, 22);
  // The rim lies at z 48, just above the tub's top at 47, and juts out by 5 on every side. Without
  // water the grey basin stays visible.
  s.top(
    -2,
    -2,
    48,
    150,
    78,
    shape(box(0, 0, 150, 78, 24), P.white) +
      shape(box(9, 9, 132, 60, 20), P.steel.dark, 2) +
      (worn ? '' : area(box(14, 14, 126, 54, 18), P.sky.base)),
  );
  s.prop(42, 40, 48, foam);
  s.prop(102, 42, 48, duck);
};

export const hotTub: Thing = (s, { main, wood, worn }) => {
  s.standRound(68);
  s.drum(0, 0, 0, 66, 40, wood);
  // The staves follow the drum's lower edge. Its radius of 66 looks 66 * √2, about 93, wide on
  // screen, and half that deep. The middle stave, at x 0, starts at y 46.5. An x beyond 93 would
  // make the root NaN, so a tenth stave at 100 would break the path.
  s.sprite(
    0,
    0,
    0,
    180,
    40,
    many(9, (i) => line(`M${i * 20 - 80} ${Math.sqrt(93 ** 2 - (i * 20 - 80) ** 2) / 2}v-36`, 2, shade(wood, -0.4))),
  );
  s.drum(0, 0, 38, 69, 9, main);
  s.top(
    -56,
    -56,
    47,
    112,
    112,
    shape(ellipse(56, 56, 56), P.teal.dark, 2) + (worn ? '' : area(ellipse(59, 59, 51), P.teal.light) + line(ellipse(62, 62, 30), 2, P.white, 0.7)),
  );
  s.prop(-18, 18, 47, foam);
  s.prop(26, -6, 47, duck);
  // The steam is a prop, so it vanishes along with the water when the tub is worn.
  s.prop(0, 0, 70, () =>
    s.sprite(
      0,
      0,
      0,
      100,
      60,
      many(3, (i) => line(`M${i * 36 - 36} ${(i % 2) * -12}q-10 -12 0 -22t0 -22`, 6, P.white, 0.6)),
    ),
  );
};

export const toilet: Thing = (s, { main }) => {
  s.stand(0, 0, 44, 62);
  s.box(0, 0, 22, 44, 20, 50, P.white, 7);
  // An upper radius of 20 over a foot of 13 makes the bowl widen upwards, and the seat matches it
  // with 20 at z 28. The cistern is drawn earlier because it stands behind.
  s.drum(22, 40, 0, 13, 28, P.white, 20);
  s.drum(22, 40, 28, 20, 6, main);
  s.prop(22, 10, 72, cactus);
};
