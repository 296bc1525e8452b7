import type { ProgressBar } from '#engine';

/**
 * Converts a fraction to the bar value that looks that full, allowing for the skin's edges. The result isn't capped at
 * 1.
 */
export function showProgressValueByGrid(value: number, progressBar: ProgressBar, minVal = 0): number {
  const { width, sizeGrid } = progressBar;
  const edge = Number.parseInt(sizeGrid.split(',')[1] ?? '', 10) || 0;
  if (width <= 0) return Math.max(minVal, value);
  return Math.max(minVal, (width * value - edge * (1 - value)) / width);
}
