/*
 * Builds the task list window and the progress display above it. `taskRow` is the template that
 * the list repeats, with named parts that are filled in row by row. It holds both an item picture
 * and a player's head in the same corner, the head hidden at first, so one template can serve
 * different kinds of row. The progress display combines a bar, a gift and a line of points.
 */
import { bar, box, button, image, label, list, type Piece, playerHead, row, windowFrame } from '#ui/kit';
import { stars } from '../../looks/layout';

/**
 * Also places the tick: `WIDTH - 91` is 533, the centre of the button that is 150 wide and 16 from
 * the right edge.
 */
const WIDTH = 624;
/**
 * The points created in advance, 34 apart, from x 3 to x 275 within their box.
 */
const POINTS = 9;

function taskRow(): Piece {
  // Returns an icon and its label as two loose nodes, to be spread into the row. Both prices start
  // with the coin picture, and their names tell them apart.
  const price = (icon: string, text: string, x: number) => [
    image('game/icons/coin.png', { name: icon, x, y: 66, width: 38, height: 38 }),
    label('heading', '', { name: text, x: x + 42, y: 69, width: 96, fontSize: 28 }),
  ];
  // A label of its own, so that it can be found by name. Given after the spread in the row, this
  // `child` replaces any that `button` set, and the button's own text stays empty.
  const caption = label('number', '', { name: 'btnDoTaskLabel', left: 16, right: 16, top: 15, align: 'center', fontSize: 30, stroke: 6 });
  return box(
    { width: WIDTH, height: 134 },
    row('plain', { left: 0, right: 0, top: 0, height: 128 }),
    image('game/common/slot.png', { x: 10, y: 8, width: 108, height: 108 }),
    box(
      { name: 'boxPicture', x: 10, y: 5, width: 108, height: 108 },
      { type: 'ItemIcon', props: { name: 'tip_img', side: 82, centerX: 0, centerY: 0 } },
    ),
    playerHead({ name: 'headNode', x: 26, y: 21, size: 76, visible: false }),
    label('heading', '', { name: 'content', x: 130, y: 12, width: 318, height: 54, fontSize: 26, wrap: true, valign: 'middle', overflow: 'shrink' }),
    ...price('coinImg', 'coinLabel', 128),
    ...price('ticketImg', 'ticketLabel', 250),
    stars({ x: 350, y: 69 }),
    { ...button('primary', '', { name: 'btnDoTask', size: 'medium', width: 150, right: 16, top: 24 }), child: [caption] },
    image('game/icons/tick.png', { name: 'tasktick', x: WIDTH - 91, y: 60, anchorX: 0.5, anchorY: 0.5, alpha: 0 }),
  );
}

/** The task list. Its height follows the number of rows. */
export const taskList = (): Piece =>
  windowFrame({
    width: WIDTH + 64,
    height: 560,
    title: { var: 'labArea' },
    close: { var: 'btnCloseTasks' },
    props: { var: 'upgrademodule', anchorX: 0.5, anchorY: 1, centerX: 0, bottom: 12, visible: false },
    child: [
      label('heading', '', { var: 'labTask', x: 18, y: -4, width: 430, fontSize: 26 }),
      label('caption', '', { var: 'target_label', right: 20, y: -2, width: 150, fontSize: 24, align: 'right' }),
      list({ var: 'taskList', x: 4, top: 36, width: WIDTH, bottom: 0, dragEnabled: false }, taskRow()),
      { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_home_anpai' } },
    ],
  });

/** The way to the next gift, and a point for each gift of the area. */
export const progress = (): Piece =>
  box(
    { var: 'progress', width: 460, height: 110, centerX: 0, top: 124, visible: false },
    bar('green', { x: 0, y: 14, width: 400, height: 40 }, { var: 'progressBar', value: 0 }, { var: 'progressLabel' }),
    image('game/effect/sparkle.png', { var: 'progressLight', y: 34, anchorX: 0.5, anchorY: 0.5, blendMode: 'lighter', visible: false }),
    image('game/icons/gift_green.png', { var: 'gift', x: 410, y: 30, width: 88, height: 88, anchorX: 0.5, anchorY: 0.5 }),
    box({ var: 'points', x: 200, y: 60 }, ...Array.from({ length: POINTS }, (_, i) => image('game/home/img_point02.png', { x: i * 34 + 3 }))),
  );
