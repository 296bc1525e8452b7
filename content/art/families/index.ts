import { artSet } from '../kit';
import { buildings, shields } from './levels';

/** The families' pages. */
export default [artSet({ name: 'unionLevel', scale: 1.75, pictures: { ...buildings, ...shields } })];
