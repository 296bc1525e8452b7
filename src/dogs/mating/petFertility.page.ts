import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { dogAssets } from '../kit';
import { listBox, listBoxTimelines } from './layout/listBox';
import { result, resultTimelines } from './layout/result';
import { selection, selectionTimelines } from './layout/selection';

export const path = 'game/petBreed/petFertility';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/ani/puppy.ani'];

/** The mating page: the two parents, the list to choose them from, and the result. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [...selection, ...listBox, ...result],
  animations: [...selectionTimelines, ...listBoxTimelines, ...resultTimelines],
} satisfies PageLayout<Words>;
