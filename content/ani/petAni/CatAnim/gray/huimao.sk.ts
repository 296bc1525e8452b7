import type { Layout } from '#engine';
import { timeline } from '#ui/kit';
import { cheering, puppet, waiting } from '../../../kit/puppet';

const CAT = 10;
const cat = 'game/petPage/cat';
/** Makes up for the scale at which the pet page shows the cat. */
const SCALE = 1.45;

/** The cat of the pet page, on the ground at the origin. */
export default {
  type: 'View',
  child: [puppet(cat, CAT, { scaleX: SCALE, scaleY: SCALE })],
  animations: [timeline('cheer', cheering(cat, CAT, 0, 2)), timeline('wait', waiting(cat, CAT, 480, 3))],
} satisfies Layout;
