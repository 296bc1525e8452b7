/*
 * Draws the knives as SVG strings in one common frame, so that they can replace one another. A
 * knife describes its outlines and tones, and forge() turns them into shaded parts in a fixed
 * order. Steel and guard metal have defaults, and marks or trims are optional details passed into
 * the blade or handle. Outlines must keep to the frame and let the guard overlap the place where
 * blade and handle meet.
 */
import { area, box, down, ellipse, gloss, line, P, rounded, slant, solid, star, type Tone } from '../kit';

/** Knives point up and are centred in 40 x 100; the blade's tip is at -48, the handle ends at 48. */
interface Knife {
  blade: string;
  steel?: Tone;
  /** Engraved on the blade. */
  mark?: string;
  guard: string;
  metal?: Tone;
  handle: string;
  grip: Tone;
  /** On the handle. */
  trim?: string;
}

/**
 * Handle and blade come first and the guard last, because it hides the joint: the classic blade
 * ends at 8, its handle starts at 10 and the guard spans 3 to 13. The blade gets a light left and
 * a dark right side, with a wedge of the base tone between them, which at y 0 runs from -1.5 to
 * 1.5. The mark follows both sides so that it stays visible.
 */
const forge = ({
  blade,
  steel = P.steel,
  mark = '',
  guard,
  metal = P.gold,
  handle,
  grip,
  trim = '',
}: Knife): string =>
  solid(handle, slant(grip.light, grip.base, grip.dark), { line: 5, depth: 5, light: 0.7, inside: trim }) +
  solid(blade, steel.base, {
    line: 5,
    depth: 3,
    light: 0.9,
    inside: area('M1.500 -60V30H30V-60Z', steel.dark) + area('M-30 -60H1.500L-3 30H-30Z', steel.light) + mark,
  }) +
  solid(guard, down(metal.light, metal.base, metal.dark), { line: 5, depth: 3, light: 0.8 });

const leaf = 'M0 -47Q13 -32 11.500 8H-11.500Q-13 -32 0 -47Z';
const straightGuard = box(-17.5, 3, 35, 10, 5);
const straightHandle = 'M-8 10H8L10 41Q10 47 0 47Q-10 47 -10 41Z';
/**
 * Both rivets sit on the handle's axis in one path. Handles that use them must be wide enough at y
 * 22 and 34.
 */
const rivets = area(`${ellipse(0, 22, 2.6)}${ellipse(0, 34, 2.6)}`, '#fffbe8', 0.9);

/** The knife everybody starts with. */
export const classic = (grip: Tone = P.red): string =>
  forge({ blade: leaf, guard: straightGuard, handle: straightHandle, grip, trim: rivets });

/**
 * The blade is lopsided, with a straight back at -11 and an edge that swells to 15. The guard runs
 * from -13 to 15 to match, so it is not centred either.
 */
export const chef = (): string =>
  forge({
    blade: 'M-9 -44Q15 -36 15 -4V9H-11V-42Q-11 -45 -9 -44Z',
    guard: box(-13, 5, 28, 8, 4),
    metal: P.steel,
    handle: 'M-9 10H9V40Q9 47 0 47Q-9 47 -9 40Z',
    grip: P.choco,
    trim: rivets,
  });

export const royal = (): string =>
  forge({
    blade: 'M0 -47Q10 -34 9 -18Q15 -6 11 8H-11Q-15 -6 -9 -18Q-10 -34 0 -47Z',
    steel: { light: '#fffbe0', base: P.gold.light, dark: P.gold.base, deep: P.gold.dark },
    mark: area(star(0, -8, 6.5, 3, 4, 1), '#ffffff'),
    guard: 'M-18 -1Q-14 5 0 4Q14 5 18 -1Q20 12 8 14H-8Q-20 12 -18 -1Z',
    handle: 'M-7 12H7L8 36Q14 48 0 48Q-14 48 -8 36Z',
    grip: P.purple,
    trim: area(ellipse(0, 40, 4), P.gold.light),
  });

/**
 * The trim strokes run from -12 to 12, wider than the handle, and rely on solid() to cut them at
 * its outline.
 */
export const ice = (): string =>
  forge({
    blade: rounded(
      [
        [0, -48],
        [9, -28],
        [7, -22],
        [14, -6],
        [10, 9],
        [-10, 9],
        [-14, -6],
        [-7, -22],
        [-9, -28],
      ],
      2,
    ),
    steel: { light: '#f3feff', base: P.sky.light, dark: P.sky.base, deep: P.blue.base },
    mark: line('M-4 -30L2 -16L-3 -4', 2, '#ffffff', 0.9),
    guard: rounded(
      [
        [-18, 8],
        [0, 2],
        [18, 8],
        [0, 16],
      ],
      3,
    ),
    metal: P.blue,
    handle: straightHandle,
    grip: P.blue,
    trim: line('M-12 24L12 18M-12 34L12 28', 3, '#ffffff', 0.7),
  });

/**
 * Pad and toes form a single path, so the opacity of 0.75 applies once and any overlap would not
 * turn darker.
 */
export const bone = (): string =>
  forge({
    blade: leaf,
    mark: area(
      `M0 -10Q4 -10 5 -6Q5 -3 0 -3Q-5 -3 -5 -6Q-4 -10 0 -10Z${ellipse(-6, -12, 2, 2.6)}${ellipse(0, -15, 2, 2.8)}${ellipse(6, -12, 2, 2.6)}`,
      P.steel.deep,
      0.75,
    ),
    guard: box(-15, 4, 30, 9, 4.5),
    metal: P.red,
    handle: 'M-6 10H6V30Q17 28 15 38Q13 49 0 43Q-13 49 -15 38Q-17 28 -6 30Z',
    grip: { light: '#ffffff', base: P.cream, dark: P.sand.base, deep: P.sand.dark },
  });

/**
 * The stripes are 16 apart and rise by 14 over 40 units. They overshoot the blade's half width of
 * 13 so that no stripe ends inside it.
 */
export const candy = (): string =>
  forge({
    blade: 'M0 -47Q14 -40 13 -20V8H-13V-20Q-14 -40 0 -47Z',
    steel: P.pink,
    mark: line('M-20 -22L20 -36M-20 -6L20 -20M-20 10L20 -4', 6, '#ffffff', 0.85),
    guard: ellipse(0, 8, 17, 6),
    metal: P.teal,
    handle: 'M-6 11H6V43Q6 47 0 47Q-6 47 -6 43Z',
    grip: P.sand,
  });

/**
 * The steel tone runs from gold over orange to red, so the two sides made by forge() look like the
 * bright and dark parts of a fire.
 */
export const flame = (): string =>
  forge({
    blade: 'M1 -48Q3 -36 11 -27Q5 -22 12 -12Q17 0 10 9H-10Q-17 -2 -9 -13Q-14 -20 -7 -27Q1 -36 1 -48Z',
    steel: { light: P.gold.light, base: P.orange.base, dark: P.red.base, deep: P.red.dark },
    guard: 'M-18 0Q-8 6 0 3Q8 6 18 0Q16 14 0 14Q-16 14 -18 0Z',
    metal: P.choco,
    handle: straightHandle,
    grip: { light: '#8a6a78', base: '#5d3f50', dark: '#452c3c', deep: '#2e1a28' },
    trim: line('M-12 20H12M-12 29H12M-12 38H12', 2.5, P.orange.base),
  });

/**
 * The handle stops at 32. The golden ball added after forge() has its centre at 39 and radius 9,
 * so it covers that end from 30 and brings the knife to the usual 48.
 */
export const star8 = (): string =>
  forge({
    blade: 'M0 -47L12 -26L8 8H-8L-12 -26Z',
    steel: { light: '#e9fff7', base: P.teal.light, dark: P.teal.base, deep: P.teal.dark },
    guard: straightGuard,
    metal: P.purple,
    handle: 'M-7 10H7V32H-7Z',
    grip: P.purple,
  }) +
  solid(ellipse(0, 39, 9), P.gold.base, { line: 5, depth: 3 }) +
  area(ellipse(0, 39, 3), P.ink) +
  gloss('M-5 -20V-6', 2.5, 0.9);
