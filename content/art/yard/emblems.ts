/*
 * Draws the signs for the yard's own entries and sets them on plates in different tones. Signs are
 * drawn around (0, 0), so they can be mixed with borrowed icons and small glints. The keys of
 * emblems become picture names in the yard's art set, so renaming one renames its picture.
 */
import { classic } from '../board/knives';
import { entryIcon } from '../entries/plate';
import { crown, trophy } from '../icons/gifts';
import { rank, shop } from '../icons/places';
import { fight, heart, search } from '../icons/signs';
import { bone, food, paw } from '../icons/wealth';
import { area, both, box, down, ellipse, line, P, put, solid, star, type Tone } from '../kit';

const fill = (tone: Tone): string => down(tone.light, tone.base);
/**
 * A star with four points whose inner radius is 0.3 of the outer one, which makes it slender: 3.6
 * for the usual 12.
 */
const glint = (x: number, y: number, size = 12): string =>
  area(star(x, y, size, size * 0.3, 4, 1), '#ffffff');

/**
 * The pages lie under the cover and peep out by 4 on the right and 10 at the bottom. The spine
 * takes 13 on the left, so the paw is moved to 4 to look centred on the rest.
 */
export const handbook = (): string =>
  solid(box(-30, -32, 66, 74, 8), P.cream, { line: 5, depth: 4 }) +
  solid(box(-36, -40, 68, 72, 8), fill(P.red), { line: 5, inside: area(box(-36, -40, 13, 72), P.red.dark) }) +
  put(4, -4, paw(P.cream, 1.15));

const levelUp = (): string =>
  solid('M0 -44L38 -4H19V38H-19V-4H-38Z', fill(P.gold), { line: 5 }) + put(0, 2, paw(P.gold.deep, 0.85));

const shirt = (): string =>
  solid('M-16 -34Q0 -20 16 -34L44 -18L34 4L24 -1V36H-24V-1L-34 4L-44 -18Z', fill(P.blue), {
    line: 5,
    inside: line('M-30 8H30M-30 24H30', 7, '#ffffff'),
  });

/**
 * One loop and one ribbon are drawn, and both mirrors them about x = 0. The knot comes last and
 * hides the seam.
 */
const bow = (): string =>
  both(
    0,
    solid('M0 0L-22 40L-34 26Z', P.red.dark, { line: 5 }) +
      solid('M0 -4Q-44 -46 -43 -4Q-44 30 0 2Z', fill(P.red), { line: 5 }),
  ) + solid(ellipse(0, -1, 12), fill(P.gold), { line: 5, depth: 4 });

/** The icons of the entries that only the yard has. */
export const emblems = {
  handbook: entryIcon(P.gold, handbook()),
  achieve: entryIcon(P.teal, trophy() + glint(34, -36)),
  level: entryIcon(P.green, levelUp()),
  rank: entryIcon(P.blue, rank()),
  visit: entryIcon(P.purple, put(-6, 6, food(), { scale: 0.9 }) + put(20, -14, search(), { scale: 0.62 })),
  arena: entryIcon(P.orange, fight(classic())),
  stalls: entryIcon(P.green, shop()),
  summon: entryIcon(P.purple, bone(P.gold.light, P.gold.base) + glint(-28, -26) + glint(30, 28, 9)),
  clothes: entryIcon(P.pink, shirt()),
  accessory: entryIcon(P.sky, bow()),
  super_breed: entryIcon(P.gold, heart() + put(0, 0, paw('#ffffff', 0.9))),
  final_breed: entryIcon(P.blue, put(0, 10, heart(P.purple), { scale: 0.92 }) + put(0, -26, crown(0.55))),
};
