/*
 * Builds two separate drawings as SVG strings, joining layers from back to front so that a later
 * piece covers an earlier one.
 */
import { area, box, ellipse, gloss, line, P, put, slant, solid } from '../kit';

/** A pin with a plus, which marks where a step will change something. */
export function greenPoint(): string {
  const pin = 'M32 78C20 62 6 50 6 32a26 26 0 0 1 52 0C58 50 44 62 32 78Z';
  return (
    solid(pin, slant(P.green.light, P.green.base, P.green.dark), { line: 5, depth: 5 }) +
    area(ellipse(32, 32, 16), P.cream) +
    line('M32 23v18M23 32h18', 6, P.green.deep) +
    gloss('M14 24q3 -8 10 -11', 4)
  );
}

/** A straw broom, upright. */
export function broom(): string {
  // The straw starts at y 132 and the handle ends at 138, so they overlap by 6, and the red band
  // from 124 to 144 covers the joint.
  const straw = 'M42 132h36q20 30 32 78q-50 16 -100 0q12 -48 32 -78Z';
  const strands = line('M48 150q-10 28 -15 56M60 152v58M72 150q10 28 15 56', 3, P.gold.deep, 0.7);
  return (
    solid(box(53, 6, 14, 132, 7), P.wood.base, { line: 5, depth: 4 }) +
    solid(straw, slant(P.gold.light, P.gold.base, P.gold.dark), { line: 5, depth: 7, inside: strands }) +
    put(60, 134, solid(box(-23, -10, 46, 20, 8), P.red.base, { line: 5, depth: 4 }))
  );
}
