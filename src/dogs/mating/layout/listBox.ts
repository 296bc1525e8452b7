/*
 * Lays out the window in which a dog is picked, with the shade behind it and the timelines that
 * open and close both. The `var` and `name` values are the handles by which code reaches the
 * nodes, so they have to change together with that code. Shade and window start hidden.
 */
import {
  box,
  button,
  centredAt,
  emptyState,
  image,
  label,
  list,
  MASK_ALPHA,
  mask,
  move,
  moved,
  type Piece,
  panel,
  tabs,
  timeline,
  windowFrame,
} from '#ui/kit';
import { grow, shrink } from '#ui/reward/layout/celebration';
import { CARD_WIDTH, SHEET } from '../../cards/layout/parts';
import { dogRow } from '../../kit';

/**
 * Timelines find their nodes by these ids. They keep clear of 10 to 16 in the selection and of 30
 * to 61 in the result, which belong to the same page.
 */
const [SHADE, WINDOW] = [20, 21];

const kindCell = box(
  { width: 84, height: 84, mouseEnabled: true },
  image('game/petBreed/img_touxiang_02.png', { width: 96, height: 96, scaleX: 0.86, scaleY: 0.86 }),
  image('game/petBreed/img_touxiang_01.png', { name: 'select', width: 96, height: 96, scaleX: 0.86, scaleY: 0.86 }),
  { type: 'Image', props: { name: 'Puppy01', x: 9, y: 8, width: 64, height: 64 } },
);

/**
 * The wake button and the rest label start hidden, and `MateRows` shows them together when a rest
 * can be skipped. Until then `btnInfo` sits alone at 42.
 */
const mateRow = dogRow(
  {},
  button('primary', '', { name: 'btnInfo', size: 'small', right: 12, y: 42, width: 120 }),
  button('secondary', { cn: '叫醒', en: 'Wake' }, { name: 'btnBuy', size: 'small', right: 12, y: 74, width: 120, visible: false }),
  label('number', '', { name: 'labelRestTime', x: 4, y: 20, width: 144, align: 'center', fontSize: 18, stroke: 5, visible: false }),
  label('caption', '', { name: 'time', left: 16, right: 16, y: 150, align: 'right' }),
);

export const listBox: Piece[] = [
  moved(SHADE, mask({ var: 'popBlack02', visible: false })),
  moved(
    WINDOW,
    windowFrame({
      width: CARD_WIDTH,
      height: 1046,
      colour: 'green',
      title: { cn: '选择狗狗', en: 'Choose a Dog' },
      close: { var: 'btnCloseListBox' },
      props: { var: 'mateListBox', ...centredAt(360, 664), visible: false },
      child: [
        tabs(
          { width: SHEET },
          { var: 'btnMine', label: { cn: '我的狗狗', en: 'My Dogs' } },
          { var: 'btnOther', label: { cn: '借来的', en: 'Borrowed' } },
        ),
        list({ var: 'listDogSelection', x: 4, y: 78, width: SHEET - 8, height: 84, scrollDirection: 'horizontal' }, kindCell),
        panel(
          { y: 170, width: SHEET, height: 760 },
          list({ var: 'mateInfoList', x: 12, y: 10, width: 580, height: 740, extraCellOffset: 36 }, mateRow),
          emptyState(
            { cn: '这里还没有狗狗。可以在好友的狗狗卡片上申请借用哦', en: 'No dogs here yet. You can ask to borrow one on a friend’s dog card.' },
            { var: 'nothing', centerX: 0, y: 200 },
          ),
        ),
      ],
    }),
  ),
];

/**
 * The shade's motion changes nothing but its alpha. It opens in 8 frames and closes in 9, starting
 * from the alpha at which the opening ended, so there is no jump.
 */
export const listBoxTimelines = [
  timeline('mateListBoxOpen', { [SHADE]: { alpha: move(0, [8, MASK_ALPHA]) }, [WINDOW]: grow(0) }),
  timeline('mateListBoxClose', { [SHADE]: { alpha: move(MASK_ALPHA, [9, 0]) }, [WINDOW]: shrink() }),
];
