/** Has `Math.random` give the same numbers in every run of a test. */
export function useSeed(seed: number): void {
  Math.random = () => {
    seed = (seed * 1664525 + 1013904223) % 2 ** 32;
    return seed / 2 ** 32;
  };
}
