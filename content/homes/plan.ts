import type { LandName } from '../art/home/lands';
import type { Look, Thing } from '../art/home/Sketch';
import type { Surface } from '../art/home/surfaces';
import { mix, P, type Point } from '../art/kit';
import type { Words } from '../Words';

/** A house as it is written down: its areas in the order in which they are built. */
export interface HousePlan {
  /** The back corner of the top storey's floor, on the map. */
  readonly at: Point;
  /** How many rows of areas are stacked; further rows lie on the ground in front. */
  readonly storeys: number;
  /** The colours of its furniture; `main` is the roof's. */
  readonly look: Look;
  readonly facade: Surface;
  readonly land: LandName;
  /** What stands around the house, at points of the map. */
  readonly landmarks: readonly (readonly [x: number, y: number, thing: Thing])[];
  readonly areas: readonly AreaPlan[];
  /** Gardens that are complete from the start. */
  readonly grounds?: readonly PlotPlan[];
}

/** A room or a garden without its furniture. */
export interface PlotPlan {
  /** Areas form a honeycomb: rows count downwards, and neighbours in a row are two columns apart. */
  readonly cell: readonly [column: number, row: number];
  readonly floor: Surface;
  /** Gardens have none. */
  readonly walls?: Surface;
  /** Part of the background, behind all furniture. */
  readonly decor: readonly Thing[];
}

export interface AreaPlan extends PlotPlan {
  readonly name: Words;
  readonly tasks: readonly TaskPlan[];
}

export interface TaskPlan {
  readonly name: Words;
  readonly steps: readonly StepPlan[];
}

export interface StepPlan {
  readonly type: 'clean' | 'upgrade' | 'add';
  /** The last part of its position's name. */
  readonly key: string;
  readonly tip: Words;
  /** One colour, or three for the player to choose from. */
  readonly colours: readonly string[];
  /** Back to front. */
  readonly things: readonly Thing[];
}

export const task = (cn: string, en: string, ...steps: StepPlan[]): TaskPlan => ({ name: { cn, en }, steps });

const step =
  (type: StepPlan['type']) =>
  (key: string, cn: string, en: string, colours: readonly string[], ...things: Thing[]): StepPlan => ({
    type,
    key,
    tip: { cn, en },
    colours,
    things,
  });

/** Replaces worn furniture with new. */
export const mend = step('upgrade');
/** Puts furniture where there was none. */
export const add = step('add');
/** Clears away an area's dirt. The map recognises dust by this key. */
export const clean = (cn: string, en: string): StepPlan => step('clean')('huichen', cn, en, []);

/** The paints and fabrics of the home. */
export const C = {
  red: P.red.base,
  coral: P.red.light,
  wine: P.red.dark,
  brick: mix(P.red.light, P.choco.light, 0.5),
  orange: P.orange.base,
  peach: mix(P.orange.light, P.cream, 0.45),
  gold: P.gold.base,
  lemon: P.gold.light,
  green: P.green.base,
  pine: mix(P.green.dark, P.teal.deep, 0.5),
  teal: P.teal.base,
  mint: mix(P.teal.light, P.cream, 0.35),
  sky: P.sky.base,
  ice: P.sky.light,
  blue: P.blue.base,
  navy: P.blue.dark,
  purple: P.purple.base,
  lilac: P.purple.light,
  pink: P.pink.base,
  rose: P.pink.light,
  cream: P.cream,
  sand: P.sand.base,
  oak: P.wood.light,
  teak: P.wood.base,
  brown: P.choco.light,
  stone: P.grey.base,
} as const;
