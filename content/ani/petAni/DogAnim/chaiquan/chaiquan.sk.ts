import type { Layout } from '#engine';
import { timeline } from '#ui/kit';
import { puppet, waiting } from '../../../kit/puppet';

const DOG = 10;
const dog = 'game/petPage/shiba';
/** Makes up for the scale at which the pet page shows the dog. */
const SCALE = 1.5;

/** The dog of the pet page, on the ground at the origin. */
export default {
  type: 'View',
  child: [puppet(dog, DOG, { scaleX: SCALE, scaleY: SCALE })],
  animations: [timeline('wait', waiting(dog, DOG, 480, 16))],
} satisfies Layout;
