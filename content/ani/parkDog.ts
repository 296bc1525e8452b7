import type { Layout } from '#engine';
import { timeline } from '#ui/kit';
import { cheering, puppet, waiting } from './kit/puppet';

const DOG = 10;
const shiba = 'game/park/shiba';

/** A dog in the park, on the ground at the origin: it watches, and jumps for joy. */
export default {
  type: 'View',
  child: [puppet(shiba, DOG)],
  animations: [
    timeline('wait', waiting(shiba, DOG, 480, 14)),
    timeline('hop', cheering(shiba, DOG, 0, 1)),
    timeline('cheer', cheering(shiba, DOG, 0, 4)),
  ],
} satisfies Layout;
