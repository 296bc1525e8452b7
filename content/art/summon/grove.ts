/*
 * Builds one tall picture as a string of SVG shapes, where anything added later covers what came
 * before it. The export at the end sets the order from far to near: sky, distant hill and pines,
 * stone ring, front hill, flowers, steps, terrace, foreground pines with dogs and lanterns, and
 * last the floating lights. The builders keep no state and draw either in picture coordinates or
 * around an origin that put then moves. Gate, wood and steps read the same constants, so moving
 * the gate sideways carries the steps with it.
 */
import { chance, hill, many, meadow, pine, sparkle } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  around,
  blurred,
  both,
  box,
  clear,
  down,
  ellipse,
  hole,
  line,
  type Picture,
  picture,
  put,
  solid,
  spot,
  toneOf,
} from '../kit';

const [WIDTH, HEIGHT] = [720, 1560];
/** The middle of the gate, and the radii of its opening and its rim. */
const GATE = { x: 360, y: 585, opening: 196, rim: 262 };
/**
 * The front hill starts at this height and the top step 6 below it. The meadow and the terrace
 * have heights of their own and don't follow a change here.
 */
const GROUND = 800;
/** The round terrace before the gate. */
const TERRACE = { y: 985, rx: 350, ry: 96 };

const STONE = toneOf('#8d86bd');
const LEAF = toneOf('#2d6378');
const FAR_LEAF = toneOf('#3d5f95');
const LIGHT = '#ffe9a6';

const sky = (): string =>
  area(box(0, 0, WIDTH, HEIGHT), down(['#17123f', 0], ['#31247a', 24], ['#7a4bb0', 44], ['#d979b4', 56])) +
  `<g ${blurred(22)}>${[
    ['M-40 330Q180 170 380 300T780 190V300Q560 400 380 390T-40 460Z', '#58f0d0'],
    ['M-40 210Q200 330 420 190T780 90V170Q540 260 400 280T-40 300Z', '#7fb4ff'],
  ]
    .map(([d, colour]) => area(d!, clear(colour!, 0.3)))
    .join('')}</g>` +
  many(70, (i) =>
    put(chance(i) * WIDTH, chance(i + 90) * 640, area(ellipse(0, 0, 1.4 + chance(i + 7) * 1.8), '#ffffff'), {
      opacity: 0.45 + chance(i + 33) * 0.5,
    }),
  ) +
  many(12, (i) =>
    put(40 + chance(i * 5 + 2) * 640, 40 + chance(i * 7 + 1) * 420, sparkle('#fff6d8'), {
      scale: 0.9 + chance(i),
    }),
  );

const wood = (y: number, count: number, leaf: typeof LEAF, scale: number): string =>
  many(count, (i) => {
    const x = ((i + chance(i + count) * 0.5) * 760) / count - 10;
    // The view of the gate stays free.
    const reach = Math.abs(x - GATE.x) < 150 ? 0.6 : 1;
    // The seventh of 13 trees stands near x 341 before its jitter, within 150 of the gate's
    // middle, so a scale of 0.85 drops to 0.51 before the random factor.
    return put(x, y + chance(i * 3) * 26, pine(leaf), { scale: scale * reach * (0.8 + chance(i + 5) * 0.5) });
  });

/** A ring of dressed stones, with a glowing paw print on every second one. */
const gate = (): string => {
  const stones = 16;
  const ring = ellipse(0, 0, GATE.rim) + hole(0, 0, GATE.opening);
  // The half step puts the joints between the marks: with 16 stones they fall at 11.25, 33.75 and
  // so on, while the marks sit at 0, 22.5 and 45 degrees.
  const joint = (i: number): string => {
    const angle = ((i + 0.5) * 360) / stones;
    const [from, to] = [around(angle, GATE.opening), around(angle, GATE.rim)];
    return line(`M${from.join(' ')}L${to.join(' ')}`, 5, STONE.deep, 0.8);
  };
  // Marks sit at radius 229, halfway across the stones, and turn by the same angle that places
  // them.
  const mark = (i: number): string => {
    const angle = (i * 360) / stones;
    const [x, y] = around(angle, (GATE.opening + GATE.rim) / 2);
    if (i % 2) return put(x, y, area('M0 -13L9 0L0 13L-9 0Z', LIGHT, 0.55), { turn: angle });
    return (
      put(x, y, area(ellipse(0, 0, 44), spot(clear(LIGHT, 0.55), clear(LIGHT, 0)))) +
      put(x, y, paw(LIGHT, 0.92), { turn: angle })
    );
  };
  // The dark disc is 4 wider than the opening, so the ring laid over it leaves no gap at its inner
  // edge. The bright line comes last and covers that seam.
  return put(
    GATE.x,
    GATE.y,
    area(
      ellipse(0, 0, 400),
      spot([clear('#ffd0f0', 0.6), 60], [clear('#ffd0f0', 0.2), 78], [clear('#ffd0f0', 0), 100]),
    ) +
      area(ellipse(0, 0, GATE.opening + 4), spot('#8f6be8', '#43309c', '#1f1750')) +
      solid(ring, down(STONE.light, STONE.base, STONE.dark), {
        line: 7,
        depth: 16,
        inside: many(stones, joint),
      }) +
      many(stones, mark) +
      line(ellipse(0, 0, GATE.opening), 6, LIGHT, 0.75),
  );
};

/** A stone dog that guards the gate, with a lantern before its paws. */
const guardian = (): string =>
  solid(box(-62, -34, 124, 56, 10), down(STONE.base, STONE.dark), { line: 5, depth: 9 }) +
  solid(
    'M-34 -32Q-48 -92 -26 -130Q-52 -168 -40 -206Q-20 -204 -10 -190Q10 -196 26 -188Q38 -200 52 -196Q58 -166 42 -142Q56 -96 48 -32Z',
    down(STONE.light, STONE.base, STONE.dark),
    { line: 6, depth: 14 },
  ) +
  line('M2 -32V-74M26 -32V-74', 4.5, STONE.deep) +
  area(ellipse(-6, -160, 5, 6) + ellipse(28, -160, 5, 6), LIGHT) +
  area(ellipse(12, -146, 8, 6), STONE.deep) +
  line('M-22 -118Q10 -100 42 -120', 9, '#e0729d') +
  area(ellipse(12, -102, 9), LIGHT);

const lantern = (): string =>
  area(ellipse(0, -40, 110), spot(clear('#ffd67a', 0.6), clear('#ffd67a', 0))) +
  solid(box(-22, -66, 44, 46, 10), spot('#fffbe0', '#ffc95a'), { line: 5, depth: 4 }) +
  solid('M-36 -64L0 -92L36 -64Z', down(STONE.light, STONE.dark), { line: 5, depth: 5 }) +
  solid(box(-28, -22, 56, 18, 6), down(STONE.base, STONE.dark), { line: 5, depth: 4 });

/**
 * The lowest and widest step is drawn first so that the higher ones overlap it: step 3 is 480 wide
 * at y 878, step 0 is 336 wide at y 806.
 */
const steps = (): string =>
  [3, 2, 1, 0]
    .map((i) =>
      solid(
        box(GATE.x - 168 - i * 24, GROUND + 6 + i * 24, 336 + i * 48, 40, 10),
        down(STONE.light, STONE.base, STONE.dark),
        { line: 5, depth: 7 },
      ),
    )
    .join('');

const terrace = (): string => {
  const { y, rx, ry } = TERRACE;
  // A negative lift moves the disc down: disc(-34, 1) lies at y 1019 and shows as the terrace's
  // edge below the upper disc.
  const disc = (lift: number, part: number): string => ellipse(360, y - lift, rx * part, ry * part);
  return (
    solid(disc(-34, 1), down(STONE.dark, STONE.deep), { line: 6, depth: 8 }) +
    solid(disc(0, 1), down(STONE.base, STONE.light), { line: 6, depth: 8 }) +
    line(disc(0, 0.86), 5, LIGHT, 0.8) +
    line(disc(0, 0.62), 4, LIGHT, 0.6) +
    many(12, (i) => {
      // A direction of length 1 is stretched to the ellipse, giving radii of 259 and about 71. The
      // factor 0.74 is midway between the bright rings at 0.86 and 0.62, and the inner scale
      // flattens the paw onto the floor.
      const [dx, dy] = around(i * 30, 1);
      return put(
        360 + dx * rx * 0.74,
        y + dy * ry * 0.74,
        `<g transform="scale(1 .45)">${paw(LIGHT, 0.85)}</g>`,
        {
          opacity: 0.9,
        },
      );
    })
  );
};

/** A moon gate in a night wood, guarded by stone dogs. The summoned ones come through it. */
export const grove = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    sky() +
      hill(
        [
          [0, 700],
          [200, 640],
          [460, 690],
          [720, 620],
        ],
        HEIGHT,
        down('#5a4aa0', '#3a3a7c'),
      ) +
      wood(730, 13, FAR_LEAF, 0.85) +
      gate() +
      hill(
        [
          [0, GROUND],
          [240, GROUND + 12],
          [480, GROUND + 12],
          [720, GROUND],
        ],
        HEIGHT,
        down('#34587e', '#25386a', '#171d48'),
      ) +
      meadow(880, HEIGHT, 190, '#3f7f98', ['#ffc6e6', '#bfe6ff', '#fff0b0']) +
      steps() +
      terrace() +
      both(
        WIDTH,
        put(10, 880, pine(LEAF), { scale: 1.7 }) +
          put(92, 880, guardian(), { scale: 0.92 }) +
          put(52, 1130, lantern(), { scale: 1.1 }),
      ) +
      many(34, (i) =>
        put(
          chance(i + 51) * WIDTH,
          760 + chance(i + 17) * 760,
          area(ellipse(0, 0, 16), spot('#fffbd0', clear('#ffe27a', 0.5), clear('#ffe27a', 0))),
          {
            scale: 0.5 + chance(i) * 0.8,
          },
        ),
      ),
  );
