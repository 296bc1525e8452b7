import type { Layout } from '#engine';
import { box, timeline } from '#ui/kit';
import { cheering, puppet, waiting } from '../kit/puppet';

/** The scale at which the login page shows the figures. */
const SCALE = 1.58;
const [cat, dog] = ['wxlocal/loginScene/cat', 'wxlocal/loginScene/shiba'] as const;
const CAT = 10;
const DOG = 20;
const CAT_Y = -32;

/** The login page's dog and cat. The origin is the ground below the dog. */
export default {
  type: 'View',
  child: [
    box({ scaleX: 1 / SCALE, scaleY: 1 / SCALE }, puppet(cat, CAT, { x: 130, y: CAT_Y }), puppet(dog, DOG)),
  ],
  animations: [
    timeline('cheer', { ...cheering(cat, CAT, CAT_Y, 2), ...cheering(dog, DOG, 0, 3) }),
    timeline('wait', { ...waiting(cat, CAT, 480, 3), ...waiting(dog, DOG, 480, 16) }),
  ],
} satisfies Layout;
