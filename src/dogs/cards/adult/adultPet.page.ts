/*
 * Describes the adult card as data: its nodes, the idle movement and the assets to load. Each var
 * becomes a property that PetAdultInfoView or its mediator uses, and each name is looked up in
 * updateAccList with getChildByName, so renaming one means changing the code that reads it. Texts
 * and switches hold only their starting state until a dog is filled in.
 */
import { box, button, image, label, list, move, moved, panel, popup, timeline, toggle } from '#ui/kit';
import { accessoryAssets } from '../../accessories/kit';
import { dogAssets, gradeEmblem, purityRing, worthBar } from '../../kit';
import { CARD_WIDTH, centred, lawnButtons, priceButton, SHEET, traitPlate, traitRow } from '../layout/parts';

export const path = 'game/petBreed/adultPet';
export const bundle = 'PetBreedInfo';
export const assets = [...dogAssets, ...accessoryAssets, 'game/dogs.atlas'];

/**
 * These numbers tie the two moved nodes to their tracks in the idle timeline, so both places must
 * use the same one. Each track ends on the value it starts with, 1 for the dog's height and -4 for
 * the emblem's tilt, so the loop has no jump.
 */
const [DOG, EMBLEM] = [10, 11];

/**
 * The lock comes after the icon and covers its lower right corner: the icon spans 14 to 76 across
 * and 10 to 72 down, the lock 48 to 82 and 42 to 76.
 */
const accessory = panel(
  { width: 284, height: 84 },
  { type: 'Image', props: { name: 'icon', x: 14, y: 10, width: 62, height: 62 } },
  image('game/icons/lock.png', { name: 'lock', x: 48, y: 42, width: 34, height: 34 }),
  label('heading', '', { name: 'labKind', x: 92, y: 12, width: 180, fontSize: 24 }),
  label('caption', '', { name: 'labProgress', x: 92, y: 44, width: 180 }),
);

/**
 * Shares its place with btnApplication, which starts at y 780 within this box's 774 to 830. That
 * works because the view shows part4 only to the owner and the other button only to other players.
 */
const lending = box(
  { var: 'part4', x: 20, y: 774, width: SHEET - 40, height: 56 },
  image('game/icons/heart.png', { y: 4, width: 46, height: 46 }),
  label('body', { cn: '允许好友借它配对', en: 'Friends may borrow it for mating' }, { x: 56, y: 12, width: 400 }),
  toggle({ var: 'btnAccept', right: 0, width: 98, height: 54 }),
);

/** The card of an adult dog. Its lower part is for the owner; others get one button to borrow the dog. */
export default popup({
  width: CARD_WIDTH,
  height: 1056,
  colour: 'blue',
  title: { var: 'labName' },
  close: { var: 'btnBack' },
  props: { var: 'boxpet', centerY: 30 },
  animations: [
    timeline('idle', {
      [DOG]: { scaleY: move(1, [70, 1.025, 'quadInOut'], [140, 1, 'quadInOut']) },
      [EMBLEM]: { rotation: move(-4, [70, 4, 'quadInOut'], [140, -4, 'quadInOut']) },
    }),
  ],
  child: [
    image('game/dogCards/lawn.png'),
    moved(DOG, { type: 'uibehavior.PetClothesImage', props: { var: 'Puppy01', x: 186, y: 320, anchorX: 0.5, anchorY: 1, width: 276, height: 313 } }),
    moved(EMBLEM, gradeEmblem(230, { var: 'score', x: 470, y: 84 })),
    purityRing({ var: 'boxPb', x: 340, y: 154, scaleX: 0.78, scaleY: 0.78 }),
    traitPlate({ var: 'imgOdds', x: 456, y: 186, width: 134 }, { var: 'labOdds' }),
    button('secondary', 'Lv.0', { var: 'btnPetLevel', size: 'small', x: 14, y: 14, width: 100 }),
    ...lawnButtons(),
    traitRow(),
    worthBar({ var: 'part3', digits: 7, x: 32, y: 552, width: 540 }),
    label('heading', { cn: '身价', en: 'Worth' }, { x: 24, y: 566, width: 90, fontSize: 26 }),
    priceButton(552),
    list({ var: 'listAcc', x: 14, y: 680, width: SHEET - 28, height: 84, rows: 1, gapX: 8, scrollDirection: 'horizontal' }, accessory),
    lending,
    button('calm', { cn: '晒一晒', en: 'Show off' }, { var: 'btnShare', x: 14, y: 840, width: 250 }),
    {
      ...button('primary', ' ', { var: 'btnBreed', x: 278, y: 840, width: 312 }),
      child: [label('number', '', { var: 'time', ...centred, top: -14, fontSize: 26, stroke: 6 })],
    },
    button('primary', { cn: '借它配对', en: 'Ask to borrow' }, { var: 'btnApplication', centerX: 0, y: 780, width: 360 }),
  ],
});
