import type { Node } from '#engine';

/** Where things start, and the upper left corner of the counter's icon. */
export interface Way {
  startX: number;
  startY: number;
  destX: number;
  destY: number;
}

/** Things that burst out of a point and fly to a counter; all points in units of `parent`. */
export interface FlyBody extends Way {
  parent: Node;
  itemNum: number;
  /** Of the things, and of how far they spread. */
  itemScale?: number;
  /** How far they spread besides. */
  offScaleX?: number;
  offScaleY?: number;
  /** The share of the flight in which they fade; coins don't. */
  fadeScale?: number;
  /** The counter's icon, which pulses. */
  endNode?: Node | null;
}

/** Where ten things spread to around the point they burst out of, and how long each one flies. */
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
