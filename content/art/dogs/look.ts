import type { Point } from './curve';

export type Age = 'puppy' | 'young' | 'adult';
export type Mood = 'happy' | 'neutral' | 'sad' | 'surprised' | 'angry' | 'asleep' | 'laughing';

/** A patch of another colour on the coat, cut to the part that it lies on. */
export interface Patch {
  readonly fill: string;
  readonly points: readonly Point[];
  /** `pair`: once on each side. `half`: the right half of a shape over the middle. */
  readonly form?: 'pair' | 'half';
}

export interface Ear {
  /** The right ear in head space; the last `seam` pieces of its line grow out of the head and get no outline. */
  readonly points: readonly Point[];
  readonly inner?: readonly Point[];
  readonly fill?: string;
  readonly seam?: number;
  /** Hanging ears lie on the head; upright ones stand behind it. */
  readonly hangs?: boolean;
  /** The point around which the ear moves with the mood. */
  readonly root: Point;
}

/** What makes a breed: its colours and the shapes of its parts. */
export interface Look {
  readonly coat: string;
  /** Muzzle, chest and paws. */
  readonly pale: string;
  readonly paws?: string;
  readonly iris: string;
  readonly nose?: string;
  /** The outline of the head around the middle of the face. */
  readonly skull: readonly Point[];
  readonly face: readonly Patch[];
  readonly ear: Ear;
  /** Distance of the eyes from the middle, where it isn't the usual one. */
  readonly eyes?: number;
  /** Lines on the coat of the head. */
  readonly folds?: string;
  readonly muzzle: { readonly w: number; readonly h: number; readonly y: number; readonly fill?: string };
  readonly brows?: string;
  readonly body: {
    /** Half widths at chest and hips, and the height from the ground to the neck. */
    readonly chest: number;
    readonly hips: number;
    readonly height: number;
  };
  /** On the body, in body space: the ground is 0, the neck at minus the height. */
  readonly trunk?: readonly Patch[];
  readonly leg?: string;
  /** Longer fur below the neck. */
  readonly ruff?: boolean;
  readonly tail: TailKind;
  readonly collar: string;
}

export type TailKind = 'curl' | 'plume' | 'brush' | 'whip' | 'stub' | 'pompon' | 'screw' | 'flag';
