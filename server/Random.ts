/** Random numbers that repeat for the same seed. */
export class Random {
  constructor(private seed = Math.floor(Math.random() * 2 ** 32)) {}

  /** From 0 up to, but not including, 1. The algorithm is Mulberry32. */
  next(): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.seed ^ (this.seed >>> 15), this.seed | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number from `min` to `max`, both included. */
  int(min: number, max: number): number {
    return min + Math.floor(this.next() * (max - min + 1));
  }

  /** True with the given probability, from 0 to 1. */
  chance(probability: number): boolean {
    return this.next() < probability;
  }

  /** One element of a list that isn't empty. */
  pick<T>(list: readonly T[]): T {
    return list[this.int(0, list.length - 1)]!;
  }

  /** One element of a list that isn't empty, with odds in proportion to its weight. */
  weighted<T>(list: readonly T[], weightOf: (element: T) => number): T {
    let rest = this.next() * list.reduce((sum, element) => sum + weightOf(element), 0);
    for (const element of list) {
      rest -= weightOf(element);
      if (rest < 0) return element;
    }
    return list.at(-1)!;
  }

  /** Up to `count` different elements, in random order. */
  sample<T>(list: readonly T[], count = list.length): T[] {
    const rest = [...list];
    return list.slice(0, count).flatMap(() => rest.splice(this.int(0, rest.length - 1), 1));
  }
}
