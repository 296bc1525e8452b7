/*
 * Builds the dog-name guessing screen: the owner's card, a hidden dog, three name buttons and a
 * settlement line. One timeline brings the screen in, and six more cover the outcomes, one for
 * each pair of chosen button and right or wrong answer. Code that plays a result selects it by
 * name, such as right02 or wrong03. The entrance also puts back what a result has changed.
 */
import { box, button, centredAt, colors, image, label, move, moved, type Piece, ribbon, row, timeline } from '#ui/kit';
import { amount, around, confirm, fadeIn, GOLD, grow, layer, line, type Motion, type Part, playerCard, rays, skin, standing } from './pieces';

/**
 * OPTION and MARK are bases to which the option number is added: the buttons get 511 to 513 and
 * their marks 521 to 523. Keep those ranges free.
 */
const [CARD, DOG, RAYS, ESTIMATE, SETTLEMENT, OPTION, MARK] = [500, 501, 502, 503, 504, 510, 520];
const OPTIONS = [1, 2, 3];

/**
 * Merges the motions of the three options into one object. The function must key its motion by n,
 * or a later option would overwrite an earlier one.
 */
const eachOption = (motion: (n: number) => Motion): Motion => Object.assign({}, ...OPTIONS.map(motion));

function option(n: number): Piece {
  // Gives centres at y 48, 154 and 260 inside the option box, which is 310 high.
  const choice = button('calm', '', { name: `box${n}`, ...centredAt(220, n * 106 - 58), width: 440 });
  choice.child = [moved(MARK + n, image('game/icons/tick.png', { name: 'mark', ...around(410, 40, 84, 84) }))];
  return moved(OPTION + n, choice);
}

/**
 * The buttons grow one after another, starting 5 frames apart. The moves with a single value are
 * resets: options dimmed by an earlier result become opaque again, marks shrink to nothing, and
 * the settlement is hidden.
 */
const entrance: Motion = {
  [CARD]: grow(0, 20),
  [DOG]: { ...grow(8, 20), skin: skin('event/dog_mystery') },
  [ESTIMATE]: fadeIn(18),
  [SETTLEMENT]: { alpha: move(0) },
  ...eachOption((n) => ({ [OPTION + n]: { ...grow(16 + n * 5, 16), alpha: move(1) } })),
  ...eachOption((n) => ({ [MARK + n]: { scaleX: move(0), scaleY: move(0) } })),
};

/** The dog shows itself, and the chosen name gets its tick or cross. */
function result(chosen: number, isRight: boolean): Motion {
  const shake = { rotation: move(0, [5, -4], [10, 4], [15, -3], [20, 0]) };
  // Later spreads win over earlier ones. For result(2, false), options 511 and 513 fade to 0.35,
  // while the shake replaces the fade entry of 512; nothing is lost, as that entry would have kept
  // it at 1. Mark 522 then grows with the cross, and the rays stay still.
  return {
    ...eachOption((n) => ({ [OPTION + n]: { alpha: move(1, [12, n === chosen ? 1 : 0.35]) } })),
    ...(!isRight && { [OPTION + chosen]: shake }),
    [MARK + chosen]: { ...grow(0, 16), skin: skin(isRight ? 'icons/tick' : 'icons/cross') },
    [DOG]: { ...grow(0, 22), skin: skin(isRight ? 'event/dog_right' : 'event/dog_wrong') },
    [RAYS]: { rotation: move(0, [70, isRight ? 60 : 0, 'quadOut']) },
    [ESTIMATE]: { alpha: move(1, [10, 0]) },
    [SETTLEMENT]: fadeIn(30),
  };
}

/** Another player, the outline of their dog, and three names. */
export const guess: Part = {
  node: layer(
    { var: 'guessDog' },
    rays(RAYS, 490, 440, 760),
    ribbon({ cn: '猜猜狗狗叫什么', en: 'Guess the Dog’s Name' }, { ...centredAt(360, 190), width: 620 }),
    moved(
      CARD,
      box(
        around(190, 440, 220, 290),
        row(
          'gold',
          { x: 20, y: 190, width: 180, height: 100 },
          image('game/icons/star.png', { x: 30, y: 42, width: 40, height: 40 }),
          label('heading', '', { var: 'starNum', x: 78, y: 44, width: 84, fontSize: 30, color: colors.gold }),
        ),
        playerCard({ var: 'dogOwner' }),
      ),
    ),
    moved(DOG, standing('game/event/dog_mystery.png', 490, 600)),
    moved(
      ESTIMATE,
      box(
        { var: 'estimate', width: 720, y: 634 },
        line('', 10, { var: 'profitPrefix', right: 367, align: 'right' }),
        line('', 0, { var: 'profitAmount', left: 367, fontSize: 48, color: GOLD, align: 'left' }),
      ),
    ),
    box({ var: 'option', x: 140, y: 730, width: 440, height: 310 }, ...OPTIONS.map(option)),
    moved(SETTLEMENT, box({ width: 720 }, amount(620, { var: 'goldLabel' }), confirm({ var: 'guessSureBtn', top: 1084 }))),
  ),
  animations: [
    timeline('guess1', entrance),
    ...OPTIONS.flatMap((n) => [timeline(`right0${n}`, result(n, true)), timeline(`wrong0${n}`, result(n, false))]),
  ],
};
