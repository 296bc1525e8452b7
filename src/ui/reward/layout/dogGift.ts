import { chip, image, label, list, type Piece, type Props, windowFrame } from '#ui/kit';
import { move } from '#ui/kit/motion';
import { grow, type Motion, middle, moved, shrink } from './celebration';

const [CARD, DOG, SCORE, TAG, WORTH] = [36, 37, 38, 39, 40];

/** A dog's card: `boxGet` with `Puppy01`, its grade `score`, what it is known for, its worth and its traits. */
export function dogGift(): Piece {
  const plate = { width: 148, height: 44, name: 'btnOdds01' };
  const word = {
    fontSize: 24,
    stroke: 6,
    left: 10,
    right: 10,
    top: -1,
    height: 42,
    valign: 'middle',
  } as const;
  const card = windowFrame({
    width: 580,
    height: 640,
    title: { var: 'typeLabel', fontSize: 48 } as Props<'Label'>,
    close: false,
    props: { var: 'boxGet', ...middle(360, 510), visible: false },
    child: [
      image('game/effect/glow.png', { ...middle(262, 180), width: 480, height: 480 }),
      moved(DOG, {
        type: 'ItemIcon',
        props: { var: 'Puppy01', side: 350, x: 262, y: 350, anchorX: 0.5, anchorY: 1 },
      }),
      moved(SCORE, image('game/commonDog/fen_s.png', { var: 'score', ...middle(424, 44) })),
      moved(
        TAG,
        image(
          'game/commonDog/trait/icon_label_4.png',
          { var: 'imgOdds', ...middle(128, 398), width: 200, height: 52 },
          label('number', '', { var: 'labOdds', ...word, height: 50, align: 'center' }),
        ),
      ),
      moved(WORTH, chip('game/icons/coin.png', { ...middle(390, 398), width: 220 }, { var: 'labWorth' })),
      list(
        { var: 'listOdds', centerX: 0, y: 462, height: 48, rows: 1, gapX: 12, scrollDirection: 'horizontal' },
        image(
          'game/commonDog/trait/icon_label_1.png',
          plate,
          label('number', '', { name: 'name', ...word, align: 'center' }),
        ),
      ),
    ],
  });
  return moved(CARD, card);
}

const bounce = move(0.2, [20, 0.2], [32, 1.12, 'quadOut'], [42, 0.95], [50, 1]);

/** The card comes, the dog jumps up from it, and its grade is stamped on. */
export const dogGiftOpens: Motion = {
  [CARD]: grow(4),
  [DOG]: { scaleY: bounce, alpha: move(0, [19, 0], [20, 1]) },
  [SCORE]: {
    scaleX: move(4, [44, 4], [54, 1.5, 'quadIn']),
    scaleY: move(4, [44, 4], [54, 1.5, 'quadIn']),
    alpha: move(0, [43, 0], [47, 1]),
    rotation: move(-20, [44, -20], [54, 8]),
  },
  [TAG]: grow(34),
  [WORTH]: grow(40),
};
export const dogGiftCloses: Motion = { [CARD]: shrink() };
/** It breathes. */
export const dogGiftRests: Motion = {
  [DOG]: { scaleY: move(1, [50, 1.025, 'quadInOut'], [100, 1, 'quadInOut']) },
};
