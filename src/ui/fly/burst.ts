import type { Node } from '#engine';

/** The start point, and the top left corner of the counter's icon. */
export interface Way {
  startX: number;
  startY: number;
  destX: number;
  destY: number;
}

/** Items that burst out of a point and fly to a counter. All points are in `parent`'s coordinates. */
export interface FlyBody extends Way {
  parent: Node;
  itemNum: number;
  /** Scales both the items and their spread. */
  itemScale?: number;
  /** An extra scale for the spread only. */
  offScaleX?: number;
  offScaleY?: number;
  /** The fraction of the flight in which items fade. Coins don't fade. */
  fadeScale?: number;
  /** The counter's icon, which pulses. */
  endNode?: Node | null;
}

/** The spread offset and flight time of each of the ten items. */
export const BURST = [
  { x: 0, y: 0, ms: 700 },
  { x: -160, y: -50, ms: 800 },
  { x: -80, y: 60, ms: 900 },
  { x: 130, y: 80, ms: 1000 },
  { x: 100, y: -80, ms: 1100 },
  { x: 16, y: -166, ms: 1050 },
  { x: -55, y: -70, ms: 1000 },
  { x: 40, y: 82, ms: 900 },
  { x: -165, y: 69, ms: 800 },
  { x: -23, y: 166, ms: 700 },
] as const;

/** A random number from -reach up to reach. */
export const around = (reach: number): number => (2 * Math.random() - 1) * reach;
