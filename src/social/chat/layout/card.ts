/*
 * Lays out the card of another player: a handbook of collected dogs, the list of their dogs and
 * two buttons. The view reaches the parts through their `var` names, and `cardMotion` moves the
 * whole card by its number.
 */
import { dogRow, gradeEmblem } from '#dogs/kit';
import { bar, box, button, colors, emptyState, image, label, list, move, moved, type Piece, panel, timeline } from '#ui/kit';
import { BELOW_HEADER, SHEET } from './header';

/**
 * Ties the card to its timeline: `moved` gives the box this number, and `cardMotion` uses the same
 * one as its key.
 */
const CARD = 11;
const CENTRED = { left: 0, right: 0, align: 'center' } as const;

/** How many kinds the player has collected in the grade with this many letters S. */
function grade(letters: number): Piece {
  // The columns are 119 apart: two letters start at 12 and six at 488, which ends at 604 inside
  // the panel's 620. The bar is scaled, so its 157 take up about 110 of the 116.
  return box(
    { name: `box${letters}S`, x: 12 + (letters - 2) * 119, y: 52, width: 116, height: 104 },
    gradeEmblem(112, { x: 58, y: 38 }),
    bar('yellow', { name: 'bar', x: 3, y: 76, width: 157, scaleX: 0.7, scaleY: 0.7 }, { name: 'img', value: 0 }, { name: 'count', fontSize: 26 }),
  );
}

const figure = { y: 168, width: 104, fontSize: 28, color: colors.gold };

/**
 * `text02Num`, `text02Null` and `imgRank` all start at x 486, so showing more than one of them at
 * once draws them over each other.
 */
const handbook = panel(
  { var: 'boxCollection', x: 6, width: SHEET - 12, height: 222 },
  label('heading', { cn: '狗狗图鉴', en: 'Handbook' }, { ...CENTRED, top: 12, fontSize: 28 }),
  ...[2, 3, 4, 5, 6].map(grade),
  image('game/icons/worth.png', { x: 22, y: 164, width: 42, height: 42 }),
  label('body', { cn: '总身价', en: 'Worth' }, { x: 70, y: 170, width: 90, fontSize: 24 }),
  label('heading', '0', { var: 'text01Num', x: 162, ...figure }),
  image('game/icons/trophy.png', { x: 290, y: 164, width: 42, height: 42 }),
  label('body', { cn: '名人堂', en: 'Hall of Fame' }, { x: 338, y: 170, width: 140, fontSize: 24 }),
  label('heading', '', { var: 'text02Num', x: 486, ...figure }),
  label('caption', { cn: '未上榜', en: 'Unranked' }, { var: 'text02Null', x: 486, y: 172, width: 116 }),
  image('game/common/medal_1.png', { var: 'imgRank', x: 486, y: 158, width: 48, height: 53 }),
);

const details: Piece = { type: 'Button', props: { name: 'btnInfo', skin: 'game/icons/search.png', right: 32, y: 38, width: 64, height: 64 } };

export const card: Piece = moved(
  CARD,
  box(
    { var: 'petListBox', y: BELOW_HEADER, width: SHEET, height: 870 },
    handbook,
    list(
      { var: 'petList', x: 6, y: 232, width: SHEET - 12, height: 524, gapY: 2, elasticDistance: 50, elasticBackTime: 150 },
      dogRow({ width: SHEET - 12 }, details),
    ),
    emptyState({ cn: 'TA还没有养狗狗', en: 'No dogs here yet' }, { var: 'noDogs', centerX: 0, y: 360 }),
    button('secondary', { cn: '去TA家', en: 'Visit' }, { var: 'btn_goto_home', x: 24, y: 768, width: 280 }),
    button('primary', { cn: '私聊', en: 'Chat' }, { var: 'private_chat', x: 328, y: 768, width: 280 }),
  ),
);

/**
 * The card fades in while it slides from 24 left of its place to x 0, where the layout puts it.
 */
export const cardMotion = timeline('liaotianOpen2', { [CARD]: { alpha: move(0, [10, 1]), x: move(-24, [12, 0, 'quadOut']) } });
