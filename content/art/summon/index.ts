import { backdrop } from '../bg/scenes';
import { artSet } from '../kit';
import { grove } from './grove';
import { bowlBack, bowlFront, pillar, runes, swirl } from './parts';

/** The gate through which bones summon dogs. */
export default [
  artSet({ name: 'summon', files: 'jpg', scale: 1.75, pictures: { grove: () => backdrop(grove()) } }),
  artSet({ name: 'summonParts', scale: 1.25, pictures: { bowlBack, bowlFront, pillar, runes, swirl } }),
];
