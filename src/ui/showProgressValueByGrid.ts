import type { ProgressBar } from '#engine';

/** The value at which a bar whose picture has edges looks filled by a share. A share above 1 gives more than 1. */
export function showProgressValueByGrid(value: number, progressBar: ProgressBar, minVal = 0): number {
  const { width, sizeGrid } = progressBar;
  const edge = Number.parseInt(sizeGrid.split(',')[1] ?? '', 10) || 0;
  if (width <= 0) return Math.max(minVal, value);
  return Math.max(minVal, (width * value - edge * (1 - value)) / width);
}
