import { backdrop } from '../bg/scenes';
import { artSet } from '../kit';
import { stage } from './stage';
import { hub, pointer, rim, rosette, wheel } from './wheel';

/** The adoption of champions: the show's stage, and the wheel of each level. */
export default [
  artSet({ name: 'adoption', files: 'jpg', scale: 1.75, pictures: { stage: () => backdrop(stage()) } }),
  artSet({
    name: 'adoption',
    files: 'png',
    scale: 1.25,
    pictures: Object.fromEntries([1, 2, 3, 4].map((level) => [`wheel_${level}`, () => wheel(level)])),
  }),
  artSet({ name: 'adoptionParts', pictures: { rim, hub, pointer, rosette } }),
];
