/** Where a dog sits on the lawn, and how large it is. */
export interface Place {
  x: number;
  y: number;
  scale: number;
}

/** The dogs in each row, from the back, by their number. */
const ROWS = [
  [],
  [1],
  [2],
  [2, 1],
  [2, 2],
  [3, 2],
  [3, 3],
  [2, 3, 2],
  [3, 2, 3],
  [3, 3, 3],
  [3, 4, 3],
  [4, 3, 4],
];
/** The ground line of each row, by the number of rows. */
const GROUND = [[], [700], [566, 812], [482, 654, 826]];
const [CENTRE, WIDTH, WIDEST_STEP] = [356, 504, 240];

/** Spreads dogs over the lawn between the entry columns: the fewer, the larger. */
export function placesFor(count: number): Place[] {
  const rows = ROWS[count] ?? [];
  const step = Math.min(WIDEST_STEP, WIDTH / Math.max(...rows));
  const scale = Math.min(step / 290, [0, 0.8, 0.68, 0.5][rows.length]!);
  return rows.flatMap((length, row) =>
    Array.from({ length }, (_, i) => ({
      x: CENTRE + (i - (length - 1) / 2) * step,
      y: GROUND[rows.length]![row]!,
      scale,
    })),
  );
}
