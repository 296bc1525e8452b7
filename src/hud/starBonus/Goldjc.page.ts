/*
 * Builds the star bonus popup: a banner, a line of text and a scrolling list whose rows are
 * stamped from one template. `StarBuffView` fills each row by looking its parts up by name, so the
 * names here and there must match.
 */
import type { PicturePath } from '#content/art/paths';
import { banner, box, image, label, list, type Piece, panel, popup } from '#ui/kit';

export const path = 'game/main/Goldjc';
export const bundle = 'MainBase';

/**
 * The panel is 568 wide and the list is inset by 14 on both sides, which leaves 540. A row takes
 * 96 plus a gap of 6, so the 568 high list shows five whole rows and part of a sixth.
 */
const WIDTH = 540;
const HEIGHT = 96;

/** A bonus card with an icon that shows whether it is unlocked. */
function state(name: string, card: PicturePath, sign: PicturePath): Piece {
  return box(
    { name, width: WIDTH, height: HEIGHT },
    image(card, { width: WIDTH, height: HEIGHT }),
    image(sign, { width: 56, height: 56, right: 22, top: 16 }),
  );
}

/**
 * Both states lie on top of each other in every row, and the view must hide one of them. They come
 * first so that the texts and icons are drawn over the cards.
 */
const bonus = box(
  { width: WIDTH, height: HEIGHT },
  state('unLockBox', 'game/common/row_own.png', 'game/icons/tick.png'),
  state('lockBox', 'game/common/row_grey.png', 'game/icons/lock.png'),
  image('game/icons/star.png', { x: 22, y: 14, width: 62, height: 62 }),
  label('heading', '', { name: 'starText', x: 92, y: 24, width: 116, fontSize: 38 }),
  image('game/common/arrow.png', { x: 212, y: 26, width: 34, height: 38 }),
  image('game/icons/coin.png', { x: 270, y: 16, width: 58, height: 58 }),
  label('heading', '', { name: 'percentText', x: 338, y: 24, width: 110, fontSize: 38, color: '#b8650c' }),
);

/** The board's coin bonus for each number of stars. */
export default popup({
  width: 640,
  height: 1010,
  colour: 'blue',
  title: { cn: '星星加成', en: 'Star Bonus' },
  close: { var: 'btnBack' },
  child: [
    banner('game/banners/stars.png', { x: 8, y: 4 }),
    label(
      'body',
      {
        cn: '星星越多，飞刀赚到的金币越多！',
        en: 'More stars, more coins for every hit!',
      },
      { left: 20, right: 20, top: 244, align: 'center' },
    ),
    panel(
      { x: 8, y: 288, width: 568, height: 596 },
      list({ var: 'infoList', x: 14, y: 14, width: WIDTH, height: 568, gapY: 6, selectable: true, extraCellOffset: 20 }, bonus),
    ),
  ],
});
