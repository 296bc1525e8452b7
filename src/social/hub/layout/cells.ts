import { dogRow } from '#dogs/kit';
import { box, button, colors, genderBadge, image, label, type Piece, playerHead, playerName } from '#ui/kit';
import { BUBBLE_Y, CELL_WIDTH, HEAD_SIZE, HEADOHTER_X } from './sizes';

/** A cell template: the talker, and a bubble around a `body` of the given size. Code mirrors it for own messages. */
function cell(name: string, size: { width: number; height: number }, ...body: Piece[]): Piece {
  return box(
    { var: name, width: CELL_WIDTH, visible: false },
    image('game/social/img_chat_2.png', { name: 'img_chat_bg', y: BUBBLE_Y }),
    box({ name: 'body', ...size }, ...body),
    playerHead({ name: 'head', size: HEAD_SIZE, x: HEADOHTER_X, y: 12 }),
    image(
      'game/socialHub/stars.png',
      { name: 'img_star', y: 78 },
      label('number', '', { name: 'lab_star', x: 26, y: 2, width: 46, fontSize: 19, stroke: 4, align: 'center' }),
    ),
    box(
      { name: 'playerInfoBox', x: 108, y: 8 },
      genderBadge({ name: 'gender', x: 20, y: 15, scaleX: 0.6, scaleY: 0.6 }),
      playerName({ name: 'name', x: 46, fontSize: 24, tag: '' }),
      label('caption', '', { name: 'lab_place', y: 2 }),
    ),
    image('game/icons/flag.png', { name: 'iconUnion', x: 68, y: 2, width: 32, height: 32 }),
  );
}

const dog = (y: number) => dogRow({ name: 'petItem', width: 540, y, scaleX: 0.76, scaleY: 0.76 });
const caption = (name: string) => label('body', '', { name, width: 410, height: 58, fontSize: 22, wrap: true, valign: 'middle' });

export const cellTemplates = [
  cell('world_chat_text_box', { width: 400, height: 30 }, label('body', '', { name: 'lab_msg' })),

  cell(
    'world_chat_daut_box',
    { width: 390, height: 104 },
    image('game/socialHub/cushion.png', { y: 2 }),
    image('game/social/icon_dog.png', { name: 'imgPet', x: 10, y: 8, width: 84, height: 84 }),
    label('heading', '', { name: 'petName', x: 116, y: 12, width: 136, fontSize: 28 }),
    image('game/icons/heart.png', { x: 114, y: 54, width: 36, height: 36 }),
    label('heading', '', { name: 'loveNum', x: 156, y: 56, fontSize: 26, color: colors.bad }),
    button('primary', '', { name: 'dautBtn', size: 'small', x: 260, y: 24, width: 130 }),
  ),

  cell(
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

  cell('pet_showoff_box', { width: 410, height: 174 }, caption('petText'), dog(62)),

  cell(
    'pet_gift_box',
    { width: 410, height: 174 },
    caption('petText'),
    dog(62),
    image('game/icons/gift.png', { x: 340, y: 82, width: 64, height: 64 }),
  ),
];
