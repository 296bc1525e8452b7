/*
 * Composes a single picture from the sleeping shiba figure and three letters that climb to the
 * right while growing from 0.7 to 1.25.
 */
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sleep } from '../dogs/sleep';
import { line, P, type Picture, picture, put } from '../kit';

/**
 * Drawn around the origin, so that `put` places each letter by its middle.
 */
const Z = 'M-9 -10H9L-9 10H9';

/** A napping puppy, shown by empty lists. */
export function napping(): Picture {
  const letters = [
    [182, 70, 0.7],
    [202, 49, 0.95],
    [227, 24, 1.25],
  ].map(([x, y, scale]) => put(x!, y!, line(Z, 9, P.white) + line(Z, 4.5, P.wood.dark), { scale }));
  const dog = sleep(figure(looks.shiba, { age: 'young', mood: 'asleep', line: 13 }));
  return picture(250, 170, put(122, 158, dog, { scale: 0.56 }) + letters.join(''));
}
