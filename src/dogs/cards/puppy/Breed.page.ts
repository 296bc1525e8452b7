/*
 * Assembles the puppy card from shared card parts and the raising and settlement layouts. The lawn
 * comes first, so that the puppy and the buttons lie on top of it. The gift, the wheel and the
 * settlement are appended last to cover the card, while their timelines are declared on the popup
 * itself.
 */
import { box, image, label, popup } from '#ui/kit';
import { dogAssets, purityRing, worthBar } from '../../kit';
import { CARD_WIDTH, lawnButtons, priceButton, traitPlate, traitRow } from '../layout/parts';
import { bottomBar, gift, raiseStrip, raisingTimelines, TILES, traitEffects, turntable } from './layout/raising';
import { settlement, settlementTimelines } from './layout/settlement';

export const path = 'game/petBreed/Breed';
export const bundle = 'PetBreedInfo';
export const assets = [...dogAssets, 'game/dogs.atlas', 'game/dogs_dark.atlas', 'game/ani/puppy.ani'];

/**
 * The head's anchor lies at 300 × 0.5 = 150 and 340 × 0.7 = 238, exactly its x and y. It therefore
 * covers the same area as `foot`, yet turns and scales around that point.
 */
const puppy = box(
  { x: 21, y: -53, scaleX: 1.1, scaleY: 1.1 },
  { type: 'Image', props: { var: 'foot', width: 300, height: 340 } },
  { type: 'Image', props: { var: 'head', x: 150, y: 238, anchorX: 0.5, anchorY: 0.7, width: 300, height: 340 } },
);

const card = popup({
  width: CARD_WIDTH,
  height: 1016,
  colour: 'pink',
  title: { var: 'labName' },
  close: { var: 'btnBack' },
  props: { var: 'boxBreed', centerY: 24 },
  animations: [...raisingTimelines, ...settlementTimelines],
  child: [
    image('game/dogCards/lawn.png'),
    puppy,
    purityRing({ var: 'boxPb', x: 398, y: 66 }),
    traitPlate({ x: 368, y: 210, width: 200 }, { var: 'labNum', fontSize: 24 }),
    ...lawnButtons(),
    traitRow(TILES),
    worthBar({ var: 'part3', marks: true, x: 32, y: 552, width: 540 }),
    label('heading', { cn: '身价', en: 'Worth' }, { var: 'labWorth', x: 24, y: 566, width: 90, fontSize: 26 }),
    priceButton(552),
    raiseStrip(),
    bottomBar(),
    ...traitEffects(),
  ],
});

/** The puppy card, with the gift, the wheel and the settlement that play over it. */
export default { ...card, child: [...card.child!, gift(), turntable(), settlement()] };
