import { artSet } from '../kit';
import { fields } from './fields';
import { replay } from './replay';

export default [
  artSet({ name: 'dogBattle', pictures: replay }),
  artSet({ name: 'bigColorful', files: 'jpg', scale: 1.25, pictures: fields }),
];
