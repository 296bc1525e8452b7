import { backdrop } from '../bg/scenes';
import { artSet } from '../kit';
import { studio } from './studio';

/** The studio in which the dogs' photo is taken. */
export default artSet({
  name: 'familyPhoto',
  files: 'jpg',
  scale: 1.75,
  pictures: { studio: () => backdrop(studio()) },
});
