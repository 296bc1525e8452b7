import { backdrop } from '../bg/scenes';
import { artSet, type Picture } from '../kit';
import { back, front } from './capsule';
import { parlour } from './parlour';

const LEVELS = [1, 2, 3, 4, 5];
const each = (name: string, draw: (level: number) => Picture) =>
  Object.fromEntries(LEVELS.map((level) => [`${name}_${level}`, () => draw(level)]));

/** The donut capsules of each level, and the shop that sells them. */
export default [
  artSet({ name: 'marbles', pictures: { ...each('front', front), ...each('back', back) } }),
  artSet({ name: 'marbleShop', files: 'jpg', scale: 1.75, pictures: { parlour: () => backdrop(parlour()) } }),
];
