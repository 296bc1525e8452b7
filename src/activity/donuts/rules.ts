/** The side of the square canvas, in the units of a drawing's points. */
export const CANVAS_SIZE = 560;

/** The longest drawing that is sent, in numbers: two for each point. */
export const MAX_NUMBERS = 8000;

/** The inspiration that the next donut costs, after `made` ones on the same day. */
export const costOf = (costs: readonly number[], made: number): number => costs[made] ?? costs.at(-1) ?? 0;

const SECTORS = 24;

/**
 * How round and how closed a drawing is, from 0 to 1. Only its outline counts, so holes, icing and sprinkles are free.
 */
export function roundness(points: readonly number[]): number {
  const xs = points.filter((_, i) => i % 2 === 0);
  const ys = points.filter((_, i) => i % 2 === 1);
  const middle = (values: readonly number[]) => (extreme(values, Math.min) + extreme(values, Math.max)) / 2;
  const [cx, cy] = [middle(xs), middle(ys)];
  const outline = new Map<number, number>();
  for (const [i, x] of xs.entries()) {
    const [dx, dy] = [x - cx, ys[i]! - cy];
    const sector = Math.floor(((Math.atan2(dy, dx) / Math.PI + 1) / 2) * SECTORS) % SECTORS;
    outline.set(sector, Math.max(outline.get(sector) ?? 0, Math.hypot(dx, dy)));
  }
  const radii = [...outline.values()];
  const mean = radii.reduce((sum, radius) => sum + radius, 0) / radii.length;
  if (!mean) return 0;
  const unevenness = radii.reduce((sum, radius) => sum + Math.abs(radius - mean), 0) / radii.length / mean;
  return (radii.length / SECTORS) * Math.max(0, 1 - 3 * unevenness);
}

const extreme = (values: readonly number[], of: (a: number, b: number) => number): number =>
  values.reduce((a, b) => of(a, b));
