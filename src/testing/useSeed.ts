/** Makes `Math.random` return the same sequence in every run. */
export function useSeed(seed: number): void {
  Math.random = () => {
    seed = (seed * 1664525 + 1013904223) % 2 ** 32;
    return seed / 2 ** 32;
  };
}
