/*
 * Declares the cell templates that world chat messages are drawn with. Nearly all texts start
 * empty, because the render functions in cellBodies.ts look up children by name inside a cell's
 * body and fill them there. The names are therefore a contract with that code: renaming a child
 * here breaks the lookup. Positions here are only starting values where a renderer moves or
 * resizes the parts.
 */
import { dogRow } from '#dogs/kit';
import { button, colors, image, label, levelBadge } from '#ui/kit';
import { talkCell } from '../../talk/layout';

/**
 * At a scale of 0.76 the row's width of 540 comes to about 410, the width of the two pet cells.
 * With y at 62 it starts 4 below the caption, which is 58 high.
 */
const dog = (y: number) => dogRow({ name: 'petItem', width: 540, y, scaleX: 0.76, scaleY: 0.76 });
const caption = (name: string) => label('body', '', { name, width: 410, height: 58, fontSize: 22, wrap: true, valign: 'middle' });

/**
 * The share cell gives its frame and button no y, since renderShare places both below a title of
 * unknown height. The two dog cells use the same child names, petText and petItem, so code that
 * fills one by name also fits the other.
 */
export const cellTemplates = [
  talkCell('world_chat_text_box', { width: 400, height: 30 }, label('body', '', { name: 'lab_msg' })),

  talkCell(
    'world_chat_daut_box',
    { width: 390, height: 104 },
    image('game/socialHub/cushion.png', { y: 2 }),
    image('game/social/icon_dog.png', { name: 'imgPet', x: 10, y: 8, width: 84, height: 84 }),
    label('heading', '', { name: 'petName', x: 116, y: 12, width: 136, fontSize: 28 }),
    image('game/icons/heart.png', { x: 114, y: 54, width: 36, height: 36 }),
    label('heading', '', { name: 'loveNum', x: 156, y: 56, fontSize: 26, color: colors.bad }),
    button('primary', '', { name: 'dautBtn', size: 'small', x: 260, y: 24, width: 130 }),
  ),

  talkCell(
    'world_chat_share_box',
    { width: 320, height: 256 },
    label('body', '', { name: 'lab_msg', align: 'center' }),
    image(
      'game/social/img_kuang.png',
      { name: 'img_frame', width: 320, height: 262 },
      {
        type: 'Image',
        props: { name: 'img_pohoto', x: 12, y: 10, width: 296, height: 234 },
      },
    ),
    button('primary', '', { name: 'dautBtn', size: 'small', x: 70, width: 180 }),
  ),

  talkCell(
    'world_chat_recruit_box',
    { width: 400, height: 188 },
    levelBadge({ name: 'iconLevel', y: 4, size: 92 }),
    label('heading', '', { name: 'name', x: 104, width: 296, fontSize: 28 }),
    label('caption', '', { name: 'value', x: 104, y: 38, width: 110 }),
    label('caption', '', { name: 'body', x: 220, y: 38, width: 60 }),
    image('game/icons/star.png', { x: 288, y: 34, width: 34, height: 34 }),
    label('heading', '', { name: 'star', x: 328, y: 38, fontSize: 24, color: colors.gold }),
    label('caption', '', { name: 'msg', x: 104, y: 70, width: 290, height: 54, wrap: true, overflow: 'cut' }),
    button('primary', '', { name: 'joinBtn', size: 'small', x: 240, y: 130, width: 160 }),
  ),

  talkCell('pet_showoff_box', { width: 410, height: 174 }, caption('petText'), dog(62)),

  talkCell(
    'pet_gift_box',
    { width: 410, height: 174 },
    caption('petText'),
    dog(62),
    image('game/icons/gift.png', { x: 340, y: 82, width: 64, height: 64 }),
  ),
];
