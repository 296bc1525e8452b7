import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit';
import { cheering, puppet, waiting } from '../../../kit/puppet';
import { swing } from '../../../kit/swing';

const CAT = 10;
const ROOT = CAT + 3;
const cat = 'game/petPage/grey_cat';
/** Makes up for the scale at which the pages show the cat. */
const SCALE = 1.45;

const bounce = (frames: number) => ({ scaleY: swing(SCALE, SCALE * 1.04, 4, frames) });

/** The home's cat, on the ground at the origin: its greeting, its idle loop, its joy over fish, and how it moves in. */
export default {
  type: 'View',
  child: [puppet(cat, CAT, { scaleX: SCALE, scaleY: SCALE })],
  animations: [
    timeline('cheer', cheering(cat, CAT, 0, 2)),
    timeline('wait', waiting(cat, CAT, 480, 3)),
    timeline('happy', { ...waiting(cat, CAT, 240, 8), [ROOT]: bounce(240) }),
    timeline('adopted', {
      ...cheering(cat, CAT, 0, 3),
      [ROOT]: {
        ...cheering(cat, CAT, 0, 3)[ROOT],
        rotation: move(0, [14, -8, 'quadOut'], [40, 8], [66, -4], [78, 0]),
      },
    }),
  ],
} satisfies Layout;
