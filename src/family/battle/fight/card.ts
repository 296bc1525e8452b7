/*
 * Builds the scene tree of one dog card, its children listed from back to front: glow, frame,
 * picture, texts, two bars in a trough, a number strip and the hidden level-up group. Most texts
 * start empty and are found by their `name`, so the names must stay in step with the code that
 * fills them. Pieces passed in `more` come last and lie on top.
 */
import { gradeEmblem } from '#dogs/kit';
import { box, image, label, type Piece, type Props } from '#ui/kit';

/** The size of a card before it is scaled. It is anchored at its centre. */
export const CARD = { width: 160, height: 226 };

/**
 * Stretches a label between two margins, so its text stays centred at any length. Keys written
 * after the spread win, as with the margins of 22 for `gaolen`.
 */
const CENTRED = { left: 8, right: 8, align: 'center' } as const;

function bar(
  name: string,
  skin: 'game/union/progress_empty_5.png' | 'game/union/progress_empty_6.png',
): Piece {
  // Both bars share this place, 4 pixels inside the trough at 3, 199. `oppositeProgress` is added
  // later and covers `lostProgress`, which therefore shows where the upper bar is shorter.
  const place = { x: 7, y: 203, width: 146, height: 18 };
  return { type: 'ProgressBar', props: { ...image(skin).props, name, ...place, value: 1 } } as Piece;
}

/** A dog in a fight, for `FightPetBox`. */
export function fightCard(props: Props<'uibehavior.FightPetBox'>, ...more: Piece[]): Piece {
  return {
    type: 'uibehavior.FightPetBox',
    props: { ...CARD, anchorX: 0.5, anchorY: 0.5, ...props },
    child: [
      image('game/effect/glow.png', {
        name: 'imgLight',
        x: -60,
        y: -46,
        width: 280,
        height: 290,
        tint: '#ffb400',
        visible: false,
      }),
      image('game/commonDog/frame_lv1.png', { name: 'imgBg' }),
      { type: 'Image', props: { name: 'imgChai', x: 20, y: 22, width: 120, height: 120 } },
      image('game/commonDog/trait/icon_label_tint.png', {
        name: 'imgCharacter',
        x: 14,
        y: 146,
        width: 132,
        height: 46,
      }),
      label('number', '', {
        name: 'gaolen',
        ...CENTRED,
        left: 22,
        right: 22,
        y: 148,
        height: 40,
        fontSize: 25,
        stroke: 6,
      }),
      gradeEmblem(108, { name: 'imgRank', x: 118, y: 20 }),
      label('number', '', { name: 'lv', x: 8, y: 118, width: 80, fontSize: 21, stroke: 6, color: '#ffe784' }),
      image('game/union/progress_empty_6.png', { x: 3, y: 199, width: 154, height: 26, tint: '#4a2c1c' }),
      bar('lostProgress', 'game/union/progress_empty_6.png'),
      bar('oppositeProgress', 'game/union/progress_empty_5.png'),
      box(
        { name: 'imgZhanli', y: 196, width: 160, height: 30 },
        label('number', '', { name: 'num', ...CENTRED, height: 30, fontSize: 26, stroke: 7 }),
      ),
      box(
        { name: 'upgradeBox', x: 80, y: 96, visible: false },
        image('game/effect/rays.png', {
          name: 'LvLight',
          width: 260,
          height: 260,
          anchorX: 0.5,
          anchorY: 0.5,
        }),
        label(
          'number',
          { cn: '升级！', en: 'Level up!' },
          { name: 'LvUp', anchorX: 0.5, anchorY: 0.5, fontSize: 34, stroke: 9, color: '#ffe784' },
        ),
      ),
      ...more,
    ],
  };
}
