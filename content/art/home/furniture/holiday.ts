/*
 * Draws beach, camping and winter pieces with the sketch and look that each one is handed. A piece
 * first claims its ground with `stand` or `standRound`, then adds solids from the back and the
 * bottom, and finishes with sprites such as flags and flames. The exception is `piles`, which
 * claims no ground. `flag` is shared by the sandcastle, sailboat and tent and has its origin at
 * the foot of its pole, so it is placed at the top of what carries it. `worn` stands for a ruined
 * or unlit state where a piece supports it.
 */
import { many } from '../../bg/nature';
import { area, box, ellipse, gloss, line, P, put, shade, solid } from '../../kit';
import { PAW } from '../finishes';
import { LINE, shape, type Thing } from '../Sketch';
import { ball, duck, flame, glow } from './props';

/** Things for the beach and the snow. */

export const pool =
  (w: number, d: number): Thing =>
  (s, { main, worn }) => {
    // The factor 53 scatters the ripples without randomness: a `w` of 200 gives x 22, 75, 128, 61,
    // 114 and 47. The remainder keeps their 32 units inside the water. `w` must exceed 80, since a
    // remainder by 0 yields NaN in the path.
    const ripples = line(
      many(6, (i) => `M${22 + ((i * 53) % (w - 80))} ${26 + (i * (d - 60)) / 6}q8 -7 16 0t16 0`),
      2.5,
      P.white,
      0.7,
    );
    s.stand(0, 0, w, d);
    s.box(0, 0, 0, w, d, 14, main, 8);
    s.top(
      12,
      12,
      14,
      w - 24,
      d - 24,
      shape(box(0, 0, w - 24, d - 24, 10), worn ? P.steel.deep : P.sky.dark, 2.5) +
        area(box(10, 10, w - 35, d - 35, 8), worn ? P.steel.dark : P.sky.base) +
        (worn ? '' : ripples + line(ellipse(w * 0.56, d * 0.5, 17), 16) + line(ellipse(w * 0.56, d * 0.5, 17), 12, P.pink.base)),
    );
    for (const x of [30, 52])
      s.place(x, 2, 14, () =>
        s.place(
          0,
          0,
          0,
          () => s.front(0, 0, -8, 24, 40, line('M0 32V12q0 -12 11 -12t11 12V40', 7) + line('M0 32V12q0 -12 11 -12t11 12V40', 3, P.white)),
          true,
        ),
      );
    s.prop(w * 0.3, d * 0.66, 14, duck);
    s.prop(w * 0.8, d * 0.3, 12, ball);
  };

const flag = (colour: string): string => line('M0 0V-30', 2.5) + shape('M0 -30L20 -23L0 -16Z', colour, 2);

export const sandcastle: Thing = (s, { main, worn }) => {
  const sand = P.dough.light;
  // When worn, a tower slumps to a third of its height and loses its cone, so the back one of 62
  // sinks to about 21, below the wall of 30.
  const tower = (x: number, y: number, h: number) => {
    s.drum(x, y, 0, 14, worn ? h / 3 : h, sand, 11);
    if (!worn) s.drum(x, y, h, 14, 22, P.dough.base, 1);
  };
  s.stand(-8, -8, 86, 86, 30);
  tower(4, 4, 62);
  s.box(4, 4, 0, 62, 62, 30, sand);
  s.front(4, 66, 0, 62, 30, shape('M22 30V18q9 -14 18 0V30Z', P.dough.deep, 2));
  s.prop(35, 35, 30, () => {
    s.drum(0, 0, 0, 16, 38, sand, 14);
    s.sprite(0, 0, 38, 44, 32, flag(main));
  });
  // These corners come after the walls and the keep because they stand beside or in front of them;
  // the back corner was drawn before.
  for (const [x, y] of [
    [66, 4],
    [4, 66],
    [66, 66],
  ] as const)
    tower(x, y, 38);
};

export const surfboards: Thing = (s, { main, wood }) => {
  s.stand(0, 0, 96, 20);
  s.box(0, 0, 0, 96, 8, 50, wood);
  // Three boards of 32 fill the rack's 96. The middle one has its tip 14 lower, and just the first
  // follows the look's colour.
  for (const [i, colour] of [main, P.gold.base, P.teal.base].entries())
    s.front(
      i * 32,
      14,
      0,
      32,
      126,
      shape(`M8 126Q-8 50 16 ${(i % 2) * 14}Q40 50 24 126Z`, colour) +
        line('M16 30V122', 5, P.white) +
        put(16, 62, area(PAW, P.ink, 0.6), { scale: 0.7 }),
    );
};

export const sailboat: Thing = (s, { main, wood, worn }) => {
  s.stand(0, 0, 150, 56, 28);
  s.face(
    [
      [0, 56, 36],
      [90, 30, 36],
      [178, 28, 36],
      [146, 32, 6],
      [100, 46, -2],
      [8, 50, 0],
    ],
    main,
  );
  s.top(
    0,
    0,
    36,
    176,
    56,
    shape('M0 4Q100 -14 178 28Q130 58 0 56Z', P.cream) +
      shape('M8 11Q96 -4 156 28Q120 50 8 49Z', shade(wood, -0.1), 2) +
      shape(box(30, 8, 14, 41) + box(96, 10, 14, 37), shade(wood, 0.3), 2),
  );
  // Sails and pennant need the full mast, so a worn boat gets a stump of 110 and the function
  // stops below. The sails leave a gap from 64 to 76, whose middle, 70, plus the offset of 6 is
  // the mast's x of 76.
  s.rod([76, 28, 36], [76, 28, worn ? 110 : 196], 4, wood);
  if (worn) return;
  s.front(
    6,
    28,
    58,
    140,
    134,
    shape('M64 0Q20 60 0 130H64Z', P.white) + area('M28 62H62V84H18Z', main) + shape('M76 14Q126 70 136 130H76Z', P.gold.light),
  );
  s.sprite(76, 28, 186, 44, 32, flag(P.red.base));
};

export const lighthouse: Thing = (s, { main, worn }) => {
  s.standRound(42);
  s.drum(0, 0, 0, 42, 12, P.grey.base);
  // Each ring's top radius equals the base of the next, 30.5 after the first, so the tower tapers
  // without steps. Four rings of 36 on the 12 of rock end at 156, where the gallery sits.
  for (let i = 0; i < 4; i++) s.drum(0, 0, 12 + i * 36, 34 - i * 3.5, 36, i % 2 ? P.white : main, 30.5 - i * 3.5);
  s.sprite(24, 24, 12, 24, 110, shape('M-10 0V-20q10 -14 20 0V0Z', P.choco.base, 2.5) + shape(ellipse(0, -92, 6), P.sky.light, 2));
  s.drum(0, 0, 156, 28, 7, P.choco.base);
  // The halo goes before the lamp, which would otherwise be veiled by it.
  if (!worn) s.sprite(0, 0, 160, 140, 90, glow(-20, 70));
  s.drum(0, 0, 163, 15, 30, P.gold.light);
  s.drum(0, 0, 193, 22, 30, main, 1);
};

export const tent: Thing = (s, { main, trim }) => {
  s.stand(0, 0, 104, 100);
  s.face(
    [
      [52, 0, 96],
      [104, 0, 0],
      [104, 100, 0],
      [52, 100, 96],
    ],
    shade(main, -0.12),
  );
  // Lies on the same four corners as the face above, so ridge and hem have to be changed in both
  // places.
  s.plane([52, 0, 96], [52, 100, 96], [104, 0, 0], 100, 100, line(`M4 78${'l7.7 -10l7.7 10'.repeat(6)}`, 4, trim));
  s.front(
    0,
    100,
    0,
    104,
    96,
    shape('M0 96L52 0L104 96Z', main) +
      shape('M52 22Q46 70 26 96H78Q58 70 52 22Z', P.choco.deep, 2) +
      shape('M52 22Q40 66 16 76L26 96Q46 70 52 22Q58 70 78 96L88 76Q64 66 52 22Z', trim, 2),
  );
  s.sprite(52, 100, 94, 44, 32, flag(P.gold.base));
};

export const campfire: Thing = (s, { worn }) => {
  s.standRound(32);
  // Listed from the far side (225°) to the near side (45°) by growing x + y, so nearer stones
  // overlap those behind them.
  for (const angle of [225, 180, 270, 135, 315, 90, 0, 45])
    s.drum(Math.cos((angle * Math.PI) / 180) * 25, Math.sin((angle * Math.PI) / 180) * 25, 0, 9, 9, P.grey.dark, 7);
  s.rod([-16, 0, 6], [16, 0, 8], 8, P.wood.dark);
  s.rod([0, -16, 6], [0, 16, 10], 8, P.wood.base);
  if (!worn) s.sprite(0, 0, 8, 120, 86, glow(-24, 60) + flame(1.3));
};

export const logs: Thing = (s) => {
  s.stand(0, 0, 72, 40);
  // A stack of three, two and one. A row sits 20 higher and half a log, 12, further in, and lower
  // rows come first so that upper logs rest over them.
  for (const [x, z] of [
    [12, 12],
    [36, 12],
    [60, 12],
    [24, 32],
    [48, 32],
    [36, 52],
  ] as const) {
    s.sprite(x, 6, z, 30, 16, '');
    s.rod([x, 6, z], [x, 38, z], 19, P.wood.dark);
    s.sprite(x, 40, z, 28, 14, shape(ellipse(0, 0, 10, 11), P.sand.base, 2.5) + line(ellipse(0, 0, 4), 1.5, P.wood.base));
  }
};

export const snowman: Thing = (s, { main, worn }) => {
  // Slightly flattened balls. The body's top at about -57 passes the head's bottom at about -52,
  // so the two overlap by 5.
  const snow = (y: number, r: number) => solid(ellipse(0, y, r, r * 0.92), P.white, { line: LINE, shade: 0.1 });
  const head =
    snow(-74, 24) +
    shape('M-22 -60Q0 -48 22 -60V-51L14 -48L18 -26H6L4 -45Q-12 -44 -22 -51Z', main, 2.5) +
    shape('M-22 -86Q0 -122 22 -86Z', main, 2.5) +
    shape(ellipse(0, -107, 6), P.white, 2) +
    area(ellipse(-9, -77, 2.6) + ellipse(8, -77, 2.6), P.eye) +
    shape('M0 -73L-17 -67L0 -66Z', P.orange.base, 1.5);
  s.standRound(26);
  s.sprite(
    0,
    0,
    0,
    112,
    worn ? 70 : 116,
    line('M-28 -40L-52 -60M28 -40L52 -62M44 -55l10 2', 4, P.choco.base) +
      snow(-26, 34) +
      area(ellipse(-5, -30, 3) + ellipse(-5, -16, 3), P.eye) +
      (worn ? '' : head),
  );
};

export const sledge: Thing = (s, { main }) => {
  // The path is stroked twice, wide and then narrow in gold, which leaves an outline along the
  // runner.
  const runner = (y: number) =>
    s.front(0, y, 0, 104, 34, line('M2 31H82Q104 30 98 6M22 31V14M66 31V14', 8) + line('M2 31H82Q104 30 98 6M22 31V14M66 31V14', 3.5, P.gold.base));
  s.stand(0, 0, 100, 44);
  runner(2);
  runner(42);
  s.box(4, 0, 24, 9, 44, 32, main, 7);
  s.box(4, 0, 18, 78, 44, 10, main, 5);
  s.top(20, 8, 28, 54, 28, gloss('M0 6H54M0 22H54', 3));
};

/** The posts that carry an edge of a pier, 400 long. */
export const piles: Thing = (s, { wood }) => {
  // Five piles from 40 to 360. They stop 40 short of either end, so piers laid end to end keep the
  // spacing of 80.
  for (let x = 40; x < 400; x += 80) s.drum(x, 0, -44, 8, 54, shade(wood, -0.2));
};
