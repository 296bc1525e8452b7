/** Numbers between two others that look random and are the same in every build. */
export function chance(seed: number): (from: number, to: number) => number {
  let state = seed;
  return (from, to) => {
    state = (state * 1664525 + 1013904223) % 2 ** 32;
    return from + (state / 2 ** 32) * (to - from);
  };
}
