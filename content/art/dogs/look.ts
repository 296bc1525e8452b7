import type { Point } from './curve';

export type Age = 'puppy' | 'young' | 'adult';
export type Mood = 'happy' | 'neutral' | 'sad' | 'surprised' | 'angry' | 'asleep' | 'laughing';
export type TailKind = 'curl' | 'plume' | 'brush' | 'whip' | 'stub' | 'pompon' | 'screw' | 'flag' | 'cat';

/** A patch of another colour on the coat, cut to the part that it lies on. */
export interface Patch {
  readonly fill: string;
  readonly points: readonly Point[];
  /** `pair`: once on each side. */
  readonly pair?: boolean;
}

export interface Ear {
  /** The right ear in head space. Its last `seam` segments join the head and have no outline. */
  readonly points: readonly Point[];
  readonly inner?: readonly Point[];
  readonly fill?: string;
  readonly seam?: number;
  /** Hanging ears lie on the head; upright ones stand behind it. */
  readonly hangs?: boolean;
  /** The point around which the ear moves with the mood. */
  readonly root: Point;
}

/** A head's colours and shapes. */
export interface Face {
  readonly coat: string;
  /** Muzzle, chest and paws. */
  readonly pale: string;
  readonly iris: string;
  readonly nose?: string;
  /** Spots over the eyes. */
  readonly brows?: string;
  /** The outline of the head around the middle of the face. */
  readonly skull: readonly Point[];
  readonly face?: readonly Patch[];
  /** Path data of wrinkles or curls on the head. */
  readonly folds?: string;
  readonly ear: Ear;
  readonly muzzle: { readonly w: number; readonly h: number; readonly y: number };
  /** Overrides the eyes' distance from the centre. */
  readonly eyes?: number;
  readonly whiskers?: boolean;
}

/** A whole breed. */
export interface Look extends Face {
  readonly body: {
    /** Half widths at chest and hips. */
    readonly chest: number;
    readonly hips: number;
    /** From the ground to the neck when sitting. */
    readonly height: number;
    /** From the ground to the belly when standing. */
    readonly legs: number;
    /** From the chest to the rump when standing. */
    readonly length: number;
    /** How far a long back reaches to the side when sitting. */
    readonly back?: number;
  };
  /** Height of the curls around the body. */
  readonly curls?: number;
  /** Spots or stripes all over the body. */
  readonly marks?: { readonly fill: string; readonly d: string };
  readonly collar: string;
  /** The pale fur on the chest: smooth, or in long tufts. */
  readonly bib?: 'smooth' | 'tufts';
  readonly tail: TailKind;
}
