/*
 * Draws the home cat in both coats with the dogs' drawing code: sitting, asleep and in every frame
 * of a walk. The pictures are functions keyed by coat and pose, so a drawing is made when its
 * function is called.
 */
import { WALK_FRAMES } from '#content/art/dogs/breeds';
import { type Figure, figure } from '#content/art/dogs/figure';
import { sit } from '#content/art/dogs/sit';
import { sleep } from '#content/art/dogs/sleep';
import { walk } from '#content/art/dogs/walk';
import { artSet, type Picture, picture, put } from '#content/art/kit/index';
import { cats } from './looks';

const SCALE = 0.52;
/**
 * The default x of 106 is the middle of the 212 wide picture, and y 200 leaves 10 below the
 * origin.
 */
const drawn = (svg: string, x = 106): Picture => picture(212, 210, put(x, 200, svg, { scale: SCALE }));

function pictures(coat: keyof typeof cats): Record<string, () => Picture> {
  const cat = (mood: Figure['mood']): Figure => figure(cats[coat], { mood, line: 9.5 });
  // Names count from 1 but the phase counts from 0, so the last frame stops one step short of 1.
  const steps = Array.from({ length: WALK_FRAMES }, (_, i) => [
    `${coat}_walk_${i + 1}`,
    () => drawn(walk(cat('neutral'), i / WALK_FRAMES), 92),
  ]);
  return {
    [`${coat}_sit`]: () => drawn(sit(cat('neutral'))),
    [`${coat}_sleep`]: () => drawn(sleep(cat('asleep'))),
    ...Object.fromEntries(steps),
  };
}

export default artSet({ pictures: { ...pictures('ginger'), ...pictures('smoky') } });
