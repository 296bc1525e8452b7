import type { Figure } from './Benchmarks';

const ROUNDS = 41;
/** Shorter measurements are lost in the coarse resolution of the browser's clock. */
const SHORTEST_MS = 8;

/**
 * The ratio of the running times of two functions. They alternate within one run, so that other load on the machine
 * affects both equally.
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

/** The median of several measurements; `noise` is its 95% confidence interval. */
export function medianOf(values: number[]): Figure {
  values.sort((a, b) => a - b);
  const at = (fraction: number) => values[Math.round(fraction * (values.length - 1))]!;
  return { value: at(0.5), noise: (1.57 * (at(0.75) - at(0.25))) / Math.sqrt(values.length) };
}

/** The repeats needed for a measurable time. Best of three, to exclude JIT warm-up and interference. */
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
