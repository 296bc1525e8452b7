/** In an ascending list, the place of the last value that isn't above the key; -1 when all are. */
export function binarySearch(list: readonly number[], key: number): number {
  let low = 0;
  let high = list.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (list[middle]! <= key) low = middle + 1;
    else high = middle;
  }
  return low - 1;
}

/** Sorts numbers in ascending order. */
export function numberCmp(a: number, b: number): number {
  return a - b;
}

/** Takes the first occurrence of an element out of its list. */
export function removeArrayElement<T>(list: T[], element: T): void {
  const index = list.indexOf(element);
  if (index >= 0) list.splice(index, 1);
}
