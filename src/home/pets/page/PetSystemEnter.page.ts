/*
 * Declares a 720 by 1280 layout of a mask and the window's buttons, whose high zOrder keeps them
 * above the pages added later.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { mask } from '#ui/kit';
import { windowButtons } from './layout/header';

export const path = 'game/petBreed/PetSystemEnter';
export const bundle = 'PetSystemTravel';

/** The frame that holds the pet pages. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask({ var: 'black01' }), windowButtons()],
} satisfies PageLayout<Words>;
