/*
 * Lays out the popups for won items, all made by one function so that they share place, timing and
 * caption style. Each popup has its own box and timeline, and its var names are the ones
 * prepareItemAnimation fills and returns. The popup ends fully transparent, so no closing step is
 * needed to clear it from sight.
 */
import type { PicturePath } from '#content/art/paths';
import { box, image, move, moved, type Piece, type Props, timeline } from '#ui/kit';
import { around, grow, layer, line, type Part, rays } from './pieces';

/** Below the wheel, so that the next turn can be played meanwhile. */
const Y = 760;
const FRAMES = 84;

/** A won item pops up in a glow and floats away. */
function item(id: number, name: string, animation: string, icon: Piece, caption: Props<'Label'>, ...more: Piece[]): Part {
  // Uses both id and id + 1, the second for the rays, so neighbouring items need ids at least 2
  // apart. The popup holds its place until frame 60, then rises 110 units to y 650 by frame 84,
  // and its fade starts at 66. The caption is spread last and can override the default font size
  // or outline.
  return {
    node: layer(
      { var: name },
      moved(id, box(around(360, Y, 500, 300), rays(id + 1, 250, 120, 480), icon, ...more, line('', 216, { fontSize: 40, stroke: 9, ...caption }))),
    ),
    animations: [
      timeline(animation, {
        [id]: { ...grow(0, 18), y: move(Y, [60, Y], [FRAMES, Y - 110, 'quadIn']), alpha: move(1, [66, 1], [FRAMES, 0]) },
        [id + 1]: { rotation: move(0, [FRAMES, 50]) },
      }),
    ],
  };
}

const icon = (skin: PicturePath, props: Props<'Image'> = {}) => image(skin, { ...around(250, 120, 160, 160), ...props });

/**
 * Only the bell has its text here; the other captions stay empty until an item is won.
 */
export const items: Part[] = [
  item(600, 'donut', 'donut1', icon('game/icons/strength.png'), { var: 'strengthAmt' }),
  item(610, 'sugar', 'sugar1', icon('game/icons/shield.png'), { var: 'sugarAmnt' }),
  item(620, 'linggan', 'linggan1', icon('game/icons/inspiration.png'), { var: 'lingganAmnt' }),
  item(630, 'box_zhuazi', 'zhuazi', icon('game/main/order/icon_zhua01.png', { var: 'img_zhuazi' }), { var: 'lab_zhuazi' }),
  item(
    640,
    'box_pintu',
    'pintu',
    icon('game/entries/puzzle.png', { var: 'puzzle_img', width: 200, height: 200 }),
    { var: 'puzzle_name' },
    image('game/Cutepetpuzzle/img_num01.png', { var: 'puzzle_num', ...around(180, 52, 56, 56) }),
  ),
  item(650, 'boxAlarm', 'getAlarm', icon('game/icons/bell.png'), { text: { cn: '获得警铃', en: 'An alarm bell!' } }),
];
