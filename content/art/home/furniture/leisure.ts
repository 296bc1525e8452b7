/*
 * Draws the large indoor pieces by stacking boxes, fronts and sprites on a sketch. Several are
 * built from other modules' parts: the television and aquarium stand on a `dresser`, the easel and
 * television show a `landscape`, and the fireplace and piano hand their top surface to `arrange`.
 * Heights are therefore chained by hand, so a part's z repeats the sum of what lies below it.
 * `worn` puts out fires and lamps, empties the tank and blanks the canvas.
 */
import { many } from '../../bg/nature';
import { area, box, ellipse, gloss, line, P, put, shade } from '../../kit';
import { shape, type Thing } from '../Sketch';
import { arrange, books, candles, flame, glow } from './props';
import { legs } from './seats';
import { dresser } from './tables';
import { bricks, landscape } from './walls';

/** The showpieces of living rooms and studies. */

export const fireplace =
  (...props: Thing[]): Thing =>
  (s, { main, wood, worn }) => {
    // Centred in the opening, which spans 24 to 86, and 4 above its floor at 88. The log is added
    // after it and hides the foot of the flames.
    const fire = worn ? '' : put(55, 84, glow(-18, 34) + flame(1.05));
    s.stand(0, 0, 122, 52);
    s.box(22, 0, 100, 78, 22, 112, main);
    s.front(22, 22, 100, 78, 112, bricks(78, 112, main));
    s.box(0, 0, 0, 122, 52, 8, P.grey.base);
    s.box(6, 0, 8, 110, 36, 88, main);
    s.front(
      6,
      36,
      8,
      110,
      88,
      bricks(110, 88, main) + shape('M24 88V50Q24 22 55 22T86 50V88Z', P.choco.deep) + fire + shape(box(34, 78, 42, 9, 4), P.wood.dark, 2),
    );
    s.box(0, 0, 96, 122, 44, 10, wood);
    // Mantel top: 96 + 10 = 106. A y of 32 keeps the props in front of the chimney, whose face is
    // at 22.
    arrange(s, 122, 32, 106, props);
  };

export const television: Thing = (s, { worn }) => {
  s.place(0, 0, 0, dresser(124, 42));
  s.box(48, 14, 42, 28, 16, 8, P.choco.dark);
  s.box(12, 16, 49, 100, 8, 62, P.choco.dark, 5);
  // Inset by 5 on every side of the set, which spans x 12 to 112 and z 49 to 111.
  s.front(
    17,
    24,
    54,
    90,
    52,
    worn ? area(box(0, 0, 90, 52), P.steel.deep) + line('M30 0l14 24l-20 28M44 24l30 -8M44 24l22 28', 2, P.white) : landscape(90, 52),
  );
};

export const piano: Thing = (s, { main, trim }) => {
  s.stand(0, 0, 116, 56);
  s.box(0, 0, 0, 116, 32, 100, main, 5);
  s.front(
    0,
    32,
    60,
    116,
    40,
    line(box(8, 6, 100, 28, 4), 2, P.gold.base) +
      shape(box(40, 10, 36, 26), P.white, 1.5) +
      line('M58 10v26M44 17h10M44 23h10M62 17h10M62 23h10', 1.2),
  );
  // The legs reach 46 while the keyboard starts at 44, so their tops disappear into it.
  legs(s, 116, 56, 46, main);
  s.box(0, 32, 44, 116, 24, 11, main);
  // Thirteen joints between white keys, 7.5 apart. A black key is left out where `i` is 2, 6 or 9,
  // which gives the familiar groups of two and three.
  s.top(
    5,
    33,
    55,
    106,
    21,
    shape(box(0, 0, 106, 21), P.white, 1.5) +
      many(13, (i) => line(`M${8 + i * 7.5} 0v21`, 0.8) + (i % 7 === 2 || i % 7 === 6 ? '' : line(`M${8 + i * 7.5} 2v10`, 3.5, P.eye))),
  );
  arrange(s, 116, 16, 100, [candles, books]);
  // The stool is a place of its own, so its coordinates start at 0 again. 32 plus half its 52 is
  // 58, the middle of the piano.
  s.place(32, 66, 0, () => {
    s.stand(0, 0, 52, 26);
    legs(s, 52, 26, 24, main, 6);
    s.box(0, 0, 22, 52, 26, 10, trim, 6);
  });
};

export const aquarium: Thing = (s, { main, worn }) => {
  const fish = (x: number, y: number, colour: string) =>
    put(x, y, shape('M-10 0Q0 -10 8 0L14 -6V6L8 0Q0 10 -10 0Z', colour, 1.5) + area(ellipse(-5, -1, 1.2), P.eye));
  const life =
    line('M14 52q-8 -12 0 -20t0 -18M24 52q6 -8 0 -18M92 52q8 -12 0 -24', 4, P.green.dark) +
    fish(44, 20, P.orange.base) +
    fish(72, 34, P.gold.base) +
    fish(84, 14, P.pink.base);
  s.place(0, 0, 0, dresser(112, 48));
  // The tank starts at 48, the height given to the dresser, and its 60 puts the lid at 108. A worn
  // tank keeps its sand but loses plants and fish.
  s.box(2, 2, 48, 108, 38, 60, worn ? P.steel.base : P.sky.base);
  s.front(2, 40, 48, 108, 60, area(box(2, 50, 104, 8), P.sand.base) + (worn ? '' : life) + gloss('M8 16l8 -8', 3));
  s.box(0, 0, 108, 112, 42, 7, main);
};

export const floorLamp: Thing = (s, { main, wood, worn }) => {
  s.standRound(14);
  // Drawn first so that the light lies behind pole and shade. The sprite's 176 has to hold the
  // halo, which reaches 114 + 60 = 174.
  if (!worn) s.sprite(0, 0, 0, 120, 176, glow(-114, 60));
  s.drum(0, 0, 0, 13, 5, wood);
  s.rod([0, 0, 6], [0, 0, 104], 4, wood);
  s.drum(0, 0, 102, 20, 32, shade(main, 0.5), 12);
};

export const tallClock: Thing = (s, { wood }) => {
  s.stand(0, 0, 44, 30);
  s.box(0, 0, 0, 44, 30, 24, wood);
  s.box(4, 0, 24, 36, 26, 90, wood);
  // The case is set back 4 behind the clock head, so its front lies at y 26 and the head's at 30.
  s.front(
    4,
    26,
    24,
    36,
    90,
    shape(box(7, 8, 22, 74, 10), P.choco.deep, 2) + line('M18 10V60', 2.5, P.gold.base) + area(ellipse(18, 64, 8), P.gold.base),
  );
  s.box(0, 0, 114, 44, 30, 48, wood, 10);
  s.front(0, 30, 114, 44, 48, shape(ellipse(22, 24, 16), P.cream, 2) + line('M22 13V24L30 28', 2.5));
};

export const easel: Thing = (s, { wood, worn }) => {
  s.stand(0, 0, 60, 40);
  s.rod([30, 0, 0], [30, 22, 126], 4, wood);
  // The front legs lean on the same point as the back one and are drawn after it; canvas and ledge
  // then cover them.
  for (const x of [6, 54]) s.rod([x, 38, 0], [30, 22, 130], 4, wood);
  s.front(-4, 34, 50, 68, 58, shape(box(0, 0, 68, 58, 2), P.white) + (worn ? '' : put(4, 4, landscape(60, 50))));
  s.box(-6, 32, 44, 72, 9, 6, wood);
};

export const telescope: Thing = (s, { main, wood }) => {
  s.standRound(24);
  // The rearmost foot comes first. The three legs meet at z 66, just under the tube.
  for (const [x, y] of [
    [-18, -18],
    [24, -6],
    [-6, 24],
  ] as const)
    s.rod([x, y, 0], [0, 0, 66], 4, wood);
  // The tube's parts overlap by 4 and are turned as one group, so they stay in line at any angle.
  s.sprite(
    0,
    0,
    70,
    104,
    46,
    put(
      0,
      -4,
      shape(box(-46, -5, 24, 10, 2), P.gold.base) +
        shape(box(-26, -9, 62, 18, 3), main) +
        shape(box(32, -12, 12, 24, 3), P.gold.base) +
        gloss('M-18 -4H22', 3),
      { turn: -28 },
    ),
  );
};

/** A golden dog on a plinth. */
export const statue: Thing = (s, { main }) => {
  const gold = (d: string, colour: string = P.gold.base) => shape(d, colour);
  s.stand(-24, -24, 48, 48);
  s.box(-24, -24, 0, 48, 48, 10, main);
  s.box(-18, -18, 10, 36, 36, 38, P.cream);
  s.box(-23, -23, 48, 46, 46, 8, main);
  // The tail comes before the body to stay behind it; ears and muzzle come after the head to lie
  // on it.
  s.sprite(
    0,
    0,
    52,
    76,
    96,
    gold('M16 -8Q40 -10 32 -34Q24 -20 14 -22Z', P.gold.dark) +
      gold('M-13 -46Q-26 -16 -21 0Q0 7 21 0Q26 -16 13 -46Z') +
      line('M-8 -22V2M8 -22V2M0 -16V3', 2) +
      gold(ellipse(0, -63, 23, 21)) +
      gold('M-13 -82Q-36 -82 -33 -52Q-18 -48 -13 -82ZM13 -82Q36 -82 33 -52Q18 -48 13 -82Z', P.gold.dark) +
      area(ellipse(0, -53, 11, 8), P.gold.light) +
      area(ellipse(-10, -63, 2.6) + ellipse(10, -63, 2.6) + ellipse(0, -57, 3.6, 2.6), P.ink) +
      line('M-5 -51q5 4 10 0', 2) +
      gloss('M-17 -69q3 -6 9 -7', 3),
  );
};
