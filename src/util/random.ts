/** A whole number from `min` to `max`, both included. */
export function getRandomInt(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

/** Decimal digits, the first of which may be 0. */
export function getRandomNumStr(length: number): string {
  return Array.from({ length }, () => getRandomInt(0, 9)).join('');
}

/** A shuffled copy. */
export function shuffle<T>(list: readonly T[]): T[] {
  const shuffled = [...list];
  for (let i = 0; i < shuffled.length; i++) {
    const other = getRandomInt(0, i);
    [shuffled[i], shuffled[other]] = [shuffled[other]!, shuffled[i]!];
  }
  return shuffled;
}

/** A random element of a non-empty list. */
export function pickOne<T>(list: readonly T[]): T {
  return list[getRandomInt(0, list.length - 1)]!;
}
