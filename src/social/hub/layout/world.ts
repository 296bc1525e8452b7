/*
 * Builds the world chat tab: a scrolling message panel, the bar to write in below it, and two
 * trays that open over the end of the messages. The message panel starts with nothing but an end
 * marker, as WorldList creates the cells at run time and moves the marker below the last one. Both
 * trays come from one helper and start hidden, and PetPanels opens and closes them.
 */
import type { PicturePath } from '#content/art/paths';
import { box, button, chip, emptyState, image, input, label, list, moved, type Piece, panel } from '#ui/kit';
import { emotionPicker } from '../../kit';
import { CONTENT } from './sizes';

/** Ids of the two panels, which slide up. */
export const [EMOTIONS, PETS] = [12, 13];
const LIST_HEIGHT = 724;
/**
 * Comes to 502. The sheet is 226 high, so it ends at 728, slightly past the list's lower edge at
 * 724.
 */
export const PANEL_Y = LIST_HEIGHT - 222;

/**
 * Sits in the bar below the list, from y 740 to 808, and so outside the trays' masks. That keeps
 * the button within reach while a tray is open, and a second tap can close it.
 */
const iconButton = (name: string, skin: PicturePath, x: number): Piece => ({
  type: 'Button',
  props: { var: name, skin, x, y: LIST_HEIGHT + 16, width: 68, height: 68 },
});

/** A panel over the end of the list. Its mask closes it. */
function tray(name: string, compId: number, ...child: Piece[]): Piece {
  // The sheet takes touches itself, so that a tap between its children doesn't reach the mask
  // behind it and close the tray.
  const sheet = image('game/common/panel_white.png', { y: PANEL_Y, width: CONTENT.width, height: 226, mouseEnabled: true }, ...child);
  // The mask must come before the sheet, or it would lie over the sheet and catch the taps meant
  // for its contents. PetPanels finds it by the name click_mask.
  return box(
    { var: name, width: CONTENT.width, height: LIST_HEIGHT, visible: false },
    box({ name: 'click_mask', width: CONTENT.width, height: LIST_HEIGHT, mouseEnabled: true }),
    moved(compId, sheet),
  );
}

/**
 * Leaves 16 on both sides: 636 - 32 = 604. The const assertion keeps 'horizontal' a literal type
 * instead of a plain string.
 */
const ACROSS = { x: 16, width: CONTENT.width - 32, scrollDirection: 'horizontal', elasticDistance: 50, elasticBackTime: 150 } as const;

const emotions = tray('boxEmotions', EMOTIONS, ...emotionPicker());

/**
 * Two cells of 280 with gaps of 12 take up 584 of the 604, so the edge of a third one shows that
 * the list scrolls. The list ends at y 210, inside the sheet's 226.
 */
const pets = tray(
  'boxPet',
  PETS,
  label('caption', { cn: '请大家来摸摸它', en: 'Invite everyone to pat your pet' }, { x: 24, y: 16, width: 580 }),
  list(
    { var: 'list_pet', ...ACROSS, y: 54, height: 156, gapX: 12 },
    {
      type: 'Button',
      props: { skin: 'game/common/row.png', sizeGrid: '34,34,40,34', width: 280, height: 150 },
      child: [
        image('game/socialHub/cushion.png', { x: 18, y: 20 }),
        image('game/social/icon_dog.png', { name: 'petImg', x: 28, y: 26, width: 84, height: 84 }),
        label('heading', '', { name: 'petName', x: 134, y: 30, width: 130, fontSize: 28 }),
        image('game/icons/heart.png', { x: 132, y: 74, width: 36, height: 36 }),
        label('heading', '', { name: 'loveNum', x: 174, y: 76, fontSize: 26 }),
      ],
    },
  ),
);

/**
 * The trays come last so that they cover the messages and the button for new ones. In the bar, the
 * icon buttons end at x 136, the input runs from 140 to 506, and the send button starts at 512.
 */
export const worldTab = box(
  { var: 'box_world_chat', ...CONTENT, visible: false },
  panel({ width: CONTENT.width, height: LIST_HEIGHT }),
  emptyState({ cn: '这里静悄悄的，来说第一句话吧', en: 'It’s quiet here. Be the first to write' }, { var: 'img_nothing', centerX: 0, y: 210 }),
  {
    type: 'Panel',
    props: { var: 'world_chat_panel', y: 8, width: CONTENT.width, height: LIST_HEIGHT - 16, elasticDistance: 50, elasticBackTime: 150 },
    child: [box({ var: 'worldChatEnd', width: 1, height: 4 })],
  },
  button(
    'calm',
    { cn: '有新消息', en: 'New messages' },
    { var: 'btnNew', size: 'small', centerX: 0, y: LIST_HEIGHT - 74, width: 230, visible: false },
  ),
  iconButton('btn_biaoqingbao', 'game/social/icon_expression.png', 0),
  iconButton('btn_pet', 'game/social/icon_expression_2.png', 68),
  input(
    { var: 'world_chat_textinput', prompt: { cn: '和大家说点什么…', en: 'Say something…' }, width: 366, maxChars: 80 },
    { x: 140, y: LIST_HEIGHT + 18 },
  ),
  button('primary', { cn: '发送', en: 'Send' }, { var: 'world_chat_send_btn', size: 'medium', right: 0, y: LIST_HEIGHT + 12, width: 124 }),
  chip('game/icons/bell.png', { var: 'laba', right: 8, y: -2, width: 104, scaleX: 0.8, scaleY: 0.8 }, { var: 'labNum' }),
  emotions,
  pets,
);
