import type { Thing } from './Sketch';

/** Stands a thing at a point of the floor, facing the lower left. */
export const at =
  (x: number, y: number, thing: Thing, z = 0): Thing =>
  (s) =>
    s.place(x, y, z, thing);

/** Stands a thing at a point of the floor, facing the lower right. */
export const turn =
  (x: number, y: number, thing: Thing, z = 0): Thing =>
  (s) =>
    s.place(x, y, z, thing, true);

/** Puts a thing against the right wall, or hangs it there at height `z`. */
export const right = (x: number, thing: Thing, z = 0): Thing => at(x, 0, thing, z);

/** Puts a thing against the left wall, or hangs it there at height `z`. */
export const left = (y: number, thing: Thing, z = 0): Thing => turn(0, y, thing, z);

/** A thing that keeps its own colour whichever one the player chooses. */
export const painted =
  (main: string, thing: Thing): Thing =>
  (s) =>
    s.recolour({ main }, thing);

/** A thing that is missing until its furniture is renewed. */
export const extra =
  (thing: Thing): Thing =>
  (s) =>
    s.prop(0, 0, 0, thing);
