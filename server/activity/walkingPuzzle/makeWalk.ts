import { IdToPos, pointArrWidth as size } from '#activity/walkingPuzzle/rules';
import type { Random } from '#server/Random';

const SHUFFLES = 400;
const [FEWEST, MOST] = [7, 45];

/** The number of dots in a puzzle. */
export const dotsAt = (level: number): number => Math.min(FEWEST + 2 * level, MOST);

/**
 * Makes a path of neighbouring cells. It begins as a path over the whole grid, which random turns of its ends shuffle,
 * and is then cut to length: so there is always a solution, and never a dead end to back out of.
 */
export function makeWalk(length: number, random: Random): number[] {
  let path = Array.from({ length: size * size }, (_, i) => {
    const [x, y] = IdToPos(i);
    return y % 2 === 0 ? i : y * size + size - 1 - x;
  });
  for (let i = 0; i < SHUFFLES; i++) {
    if (random.chance(0.5)) path.reverse();
    const at = path.indexOf(random.pick(neighbours(path[0]!)));
    path = [...path.slice(0, at).reverse(), ...path.slice(at)];
  }
  const from = random.int(0, path.length - length);
  return path.slice(from, from + length);
}

function neighbours(id: number): number[] {
  const [x, y] = IdToPos(id);
  return [
    ...(x > 0 ? [id - 1] : []),
    ...(x < size - 1 ? [id + 1] : []),
    ...(y > 0 ? [id - size] : []),
    ...(y < size - 1 ? [id + size] : []),
  ];
}
