import { box, centredAt, image, label, moved, type Piece, type Props, windowFrame } from '#ui/kit';
import { move } from '#ui/kit/motion';
import { grow, type Motion, shrink } from './celebration';

const [CARD, DOG, SCORE, TAG, WORTH] = [36, 37, 38, 39, 40];

const written = { fontSize: 24, stroke: 6, left: 10, right: 10, top: 0, align: 'center' } as const;

/** The name of a trait on its plate. */
function trait(place: Props<'Image'>, name: Props<'Label'>): Piece {
  const word = label('number', '', { ...written, ...name, height: 40, valign: 'middle' });
  return image('game/commonDog/trait/icon_label_2.png', { height: 44, ...place }, word);
}

/** A dog's card: `boxGet` with `Puppy01`, its grade `score`, its main trait, and room for its worth and other traits. */
export function dogGift(): Piece {
  const dog = { var: 'Puppy01', side: 350, x: 262, y: 350, anchorX: 0.5, anchorY: 1 };
  const card = windowFrame({
    width: 580,
    height: 720,
    title: { var: 'typeLabel', fontSize: 48 },
    close: false,
    props: { var: 'boxGet', ...centredAt(360, 510), visible: false },
    child: [
      image('game/effect/glow.png', { ...centredAt(262, 180), width: 480, height: 480 }),
      moved(DOG, { type: 'ItemIcon', props: dog }),
      moved(SCORE, { type: 'Image', props: { var: 'score', ...centredAt(424, 44), width: 128, height: 88 } }),
      moved(TAG, trait({ var: 'imgOdds', ...centredAt(92, 44), width: 150 }, { var: 'labOdds' })),
      moved(WORTH, box({ var: 'boxFacts', ...centredAt(262, 480), width: 524, height: 230 })),
    ],
  });
  return moved(CARD, card);
}

const bounce = move(0.2, [20, 0.2], [32, 1.12, 'quadOut'], [42, 0.95], [50, 1]);

/** The card appears, the dog jumps up from it, and its grade is stamped on. */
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
/** The dog's idle breathing. */
export const dogGiftRests: Motion = {
  [DOG]: { scaleY: move(1, [50, 1.025, 'quadInOut'], [100, 1, 'quadInOut']) },
};
