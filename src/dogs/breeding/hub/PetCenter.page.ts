import type { Words } from '#content/Words';
import { dogAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { box } from '#ui/kit';
import { ambience, ambienceTimeline } from './layout/ambience';
import { bags, bagTimelines } from './layout/bags';
import { bars } from './layout/bars';
import { beds } from './layout/beds';
import { foodPanel, fullPanelTimeline } from './layout/foodPanel';
import { arrivalLayer, lawn, shadowTipTimeline } from './layout/lawn';
import { tips, tipTimelines } from './layout/tips';

export const path = 'game/petBreed/PetCenter';
export const bundle = 'PetBreedBase';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/ani/puppy.ani'];

/** Stays in the middle of the screen, like the scene's background. */
const field = { width: 720, height: 1280, centerX: 0, centerY: 0 };

/** The yard: adults on the lawn, the bank's dog food, the puppies' beds, and entries down both sides. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    box(field, ...ambience, ...bags, box({ var: 'boxCenter' }, foodPanel, ...beds), lawn, arrivalLayer),
    ...bars,
    ...tips,
    box({ var: 'RecordVideo', centerX: 0, top: 180 }),
  ],
  animations: [ambienceTimeline, fullPanelTimeline, shadowTipTimeline, ...bagTimelines, ...tipTimelines],
} satisfies PageLayout<Words>;
