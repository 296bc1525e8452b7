/*
 * Lays out the menu with one box for the arena and one for the peak championship. Both are built
 * by the same function, which gives them a scene, a title, a line for the time and a badge, and
 * takes the rest as extra pieces. `ArenaMenuView` reaches a box by its `var` and the parts within
 * by `name`, so both boxes can use the same names inside.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { badge, banner, box, image, label, type Piece, popup } from '#ui/kit';

export const path = 'game/dogBattle/RankMain';
export const bundle = 'ArenaMenu';
export const assets = ['game/dogBattle.atlas'];

/**
 * The height of one box, from which the place of the second follows: 6 + 360 + 16 = 382, which
 * leaves a gap of 16 between them.
 */
const HEIGHT = 360;
/**
 * Spread into the small texts so that they look alike. A property written after the spread
 * overrides it or adds to it, as the colour of the stage's title does.
 */
const light = { fontSize: 23, stroke: 5 };

/** A competition: its scene, its season and where the player stands. */
function competition(name: string, scene: PicturePath, title: Words, y: number, ...facts: Piece[]): Piece {
  // The order of the children is the order in which they are drawn: the scene lies at the bottom,
  // the facts over the dark strip, and the badge comes last so that nothing covers it.
  return box(
    { var: name, y, x: 14, width: 564, height: HEIGHT },
    banner(scene, {}),
    image('game/common/chip.png', { x: 14, y: 266, width: 536, height: 84 }),
    label('title', title, { x: 26, y: 10, fontSize: 42, stroke: 10 }),
    box(
      { name: 'imgTime', x: 34, y: 274, width: 366, height: 34 },
      image('game/icons/clock.png', { width: 34, height: 34 }),
      label('number', '', { name: 'textTime', x: 40, y: 3, width: 326, height: 30, ...light }),
    ),
    ...facts,
    badge({ name: 'img_red', right: -4, top: -6, visible: false }),
  );
}

/** The competitions of dogs. */
export default popup({
  width: 648,
  height: 872,
  title: { cn: '狗狗竞技', en: 'Dog Battles' },
  child: [
    competition(
      'boxJinjichang',
      'game/dogBattle/pages/arena.png',
      { cn: '竞技场', en: 'Arena' },
      6,
      image('game/dogBattle/icon_zhanli.png', { x: 34, y: 310, width: 34, height: 34 }),
      label('number', '', { name: 'labValue', x: 74, y: 313, width: 160, height: 30, ...light }),
      image('game/dogBattle/icon_duanwei_1.png', { name: 'iconLevel', x: 410, y: 256, width: 92, height: 71 }),
      label('number', '', { name: 'labeNum', x: 386, y: 315, width: 140, height: 28, align: 'center', ...light }),
    ),
    competition(
      'boxDianfeng',
      'game/dogBattle/pages/peak.png',
      { cn: '巅峰赛', en: 'Peak Championship' },
      6 + HEIGHT + 16,
      box(
        { name: 'boxMsg', x: 34, y: 308, width: 500, height: 36 },
        label('number', { cn: '当前阶段：', en: 'This stage:' }, { name: 'title', y: 4, ...light, color: '#ffe784' }),
        label('number', '', { name: 'num', x: 124, y: 4, width: 360, height: 30, ...light }),
      ),
    ),
  ],
});
