import type { Figure } from './Benchmarks';

const ROUNDS = 41;
/** Shorter measurements drown in the grain of the browser's clock. */
const SHORTEST_MS = 8;

/**
 * How many times as long one piece of work takes as another. Both take turns in one run, so that whatever else the
 * machine does slows both alike.
 */
export async function compare(ours: () => void, theirs: () => void): Promise<Figure> {
  const repeats = Math.max(repeatsFor(ours), repeatsFor(theirs));
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round % 2) {
      const first = time(theirs, repeats);
      ratios.push(time(ours, repeats) / first);
    } else ratios.push(time(ours, repeats) / time(theirs, repeats));
    await new Promise((resolve) => setTimeout(resolve));
  }
  return medianOf(ratios);
}

/** The middle one of several measurements. Nineteen times out of twenty the true median is within its noise. */
export function medianOf(values: number[]): Figure {
  values.sort((a, b) => a - b);
  const at = (fraction: number) => values[Math.round(fraction * (values.length - 1))]!;
  return { value: at(0.5), noise: (1.57 * (at(0.75) - at(0.25))) / Math.sqrt(values.length) };
}

/** Measured thrice: the first calls compile, and any may be held up by what else runs. */
function repeatsFor(work: () => void): number {
  const shortest = (repeats: number) => Math.min(...[1, 2, 3].map(() => time(work, repeats)));
  let repeats = 1;
  while (shortest(repeats) < SHORTEST_MS) repeats *= 2;
  return repeats;
}

function time(work: () => void, repeats: number): number {
  const start = performance.now();
  for (let count = 0; count < repeats; count++) work();
  return performance.now() - start;
}
