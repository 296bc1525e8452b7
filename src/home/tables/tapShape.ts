/** The cells along each side of a `TapShape`. */
export const TAP_GRID = 12;

/** Where an image takes taps: a number for each row of a grid over it, with a bit for each cell from the left. */
export type TapShape = readonly number[];

/** `x` and `y` are fractions of the image's size. */
export function isInShape(shape: TapShape, x: number, y: number): boolean {
  return ((shape[Math.floor(y * TAP_GRID)] ?? 0) & (1 << Math.floor(x * TAP_GRID))) !== 0;
}
