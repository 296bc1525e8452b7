/** Reads a reward text such as "7:100,12:1". A piece that isn't an id and an amount is left out. */
export function SplitItemStr(text: string): { itemId: number; amount: number }[] {
  const pairs = text.split(',').map((piece) => piece.split(':'));
  return pairs
    .filter((pair) => pair.length === 2)
    .map(([itemId, amount]) => ({ itemId: Number(itemId), amount: Number(amount) }));
}
