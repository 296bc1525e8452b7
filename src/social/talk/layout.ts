/*
 * Builds the node template for one chat message, with the sender's details and a caller-supplied
 * body. It only fixes names and starting positions; the talker and the bubble's final size are
 * filled in per message by code that finds the parts by name.
 */
import { box, genderBadge, image, label, type Piece, playerHead, playerName } from '#ui/kit';
import { BUBBLE_Y, CELL_WIDTH, HEAD_SIZE, HEADOHTER_X } from './sizes';

/** A cell template: the talker, and a bubble around a `body` of the given size. Code mirrors it for own messages. */
export function talkCell(name: string, size: { width: number; height: number }, ...body: Piece[]): Piece {
  // Hidden because it is only copied from. Renaming a child breaks `showTalker` or `wrapBody`. The
  // bubble precedes the body so that it is drawn behind it.
  return box(
    { var: name, width: CELL_WIDTH, visible: false },
    image('game/social/img_chat_2.png', { name: 'img_chat_bg', y: BUBBLE_Y }),
    box({ name: 'body', ...size }, ...body),
    playerHead({ name: 'head', size: HEAD_SIZE, x: HEADOHTER_X, y: 12 }),
    image(
      'game/socialHub/stars.png',
      { name: 'img_star', y: 78 },
      label('number', '', {
        name: 'lab_star',
        x: 26,
        y: 2,
        width: 46,
        fontSize: 19,
        stroke: 4,
        align: 'center',
      }),
    ),
    box(
      { name: 'playerInfoBox', x: 108, y: 8 },
      genderBadge({ name: 'gender', x: 20, y: 15, scaleX: 0.6, scaleY: 0.6 }),
      playerName({ name: 'name', x: 46, fontSize: 24, tag: '' }),
      image('game/unionLevel/level1.png', { name: 'place', y: -2, width: 30, height: 34 }),
      label('caption', '', { name: 'lab_place', y: 2 }),
    ),
    image('game/icons/flag.png', { name: 'iconUnion', x: 68, y: 2, width: 32, height: 32 }),
  );
}
