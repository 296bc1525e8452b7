import { area, ellipse, put, solid } from '#content/art/kit/index';
import type { Figure } from './figure';
import { extentOf, head } from './head';
import { tailReach } from './tail';
import { body } from './walk';

/** A full bowl on the ground, with an outline of the given width. */
function bowl(line: number): string {
  const food = [-34, -14, 8, 30, -24, 0, 22].map((x, i) =>
    solid(ellipse(x, i < 4 ? -50 : -60, 14, 11), i % 2 ? '#c07b4c' : '#a8623a', {
      line: line * 0.7,
      depth: 4,
    }),
  );
  const dish = solid('M-62 -48H62L76 -4Q76 4 66 4H-66Q-76 4 -76 -4Z', '#46aef2', { line, depth: 8 });
  const bone = 'M-16 -26a8 8 0 1 0 -8 8a8 8 0 1 0 8 6H16a8 8 0 1 0 8 -6a8 8 0 1 0 -8 -8Z';
  return food.join('') + dish + area(bone, '#ffffff');
}

/** A dog with its nose in its bowl; the ground below it is the origin. */
export function eat(dog: Figure): string {
  const { svg, x } = body(dog, null);
  const middle = (48 + extentOf(dog.look).side - tailReach(dog)) / 2;
  return put(
    -middle,
    0,
    svg + put(x + 36, -104, head(dog, 0.5, -20), { turn: 8 }) + put(x + 44, 4, bowl(dog.detail)),
  );
}
