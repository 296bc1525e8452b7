/** In an ascending list, the index of the last value that is at most `key`; -1 if there is none. */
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
