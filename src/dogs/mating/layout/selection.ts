/*
 * Lays out the window in which two parents are put together and sent to mate. Its lower half shows
 * either a hint or the preview with the mating button; they share the same space, and `Parents`
 * swaps them once both places are filled. `Parents` also plays several of the timelines and finds
 * the cards by name, so these names must stay in step with it.
 */
import {
  box,
  button,
  centredAt,
  chip,
  closeTimeline,
  colors,
  FRAME,
  image,
  label,
  list,
  mask,
  move,
  moved,
  openTimeline,
  type Piece,
  panel,
  row,
  timeline,
  windowFrame,
} from '#ui/kit';
import { grow } from '#ui/reward/layout/celebration';
import { CARD_WIDTH, centred, SHEET } from '../../cards/layout/parts';
import { earnFoodBubble, gradeEmblem, traitTile } from '../../kit';

// The ids of animated nodes. The first is followed by that of the second parent.
const [DOGS, HEART, PREVIEW, BOTTOM, BUTTON, BUBBLE] = [10, 12, 13, 14, 15, 16];

/**
 * Measured from the top left of a place. The dog's feet at 340 stay just above the card's edge at
 * 372.
 */
const CARD = { y: 372, width: 296, height: 256 };
const GROUND = 340;

/** A place: a parent under the arch with its card below, or a silhouette that asks for one. */
function place(i: 0 | 1): Piece {
  // The left dog is mirrored, so the two face opposite ways. Anchored at the feet, it can be
  // squashed without leaving the ground.
  const standing = { x: i ? 158 : 138, y: GROUND, anchorX: 0.5, anchorY: 1, width: 252, height: 286, scaleX: i ? 1 : -1 };
  const icon = { shortcutIcon: true, scaleX: 0.42, scaleY: 0.42, y: CARD.y + 116, mouseEnabled: false };
  // Starts hidden. `Parents` shows either this or `petNothing`, depending on whether the place has
  // a dog.
  const card: Piece = {
    type: 'uibehavior.PetBreedInfoBox',
    props: { name: 'petMsg', visible: false },
    child: [
      moved(DOGS + i, { type: 'uibehavior.PetClothesImage', props: { name: 'imgDog', ...standing } }),
      row('plain', CARD),
      label('heading', '', { name: 'name', x: 20, y: CARD.y + 14, width: 160, fontSize: 28 }),
      label('caption', '', { name: 'labPer', x: 20, y: CARD.y + 50, width: 160 }),
      label('heading', '', { name: 'labValue01', x: 20, y: CARD.y + 80, width: 256, fontSize: 24, color: colors.gold }),
      gradeEmblem(124, { x: 230, y: CARD.y + 42 }),
      ...[0, 1, 2, 3].map((n) => traitTile({ name: `btnOdds0${n + 1}`, x: 22 + n * 65, ...icon })),
      image('game/icons/food.png', { x: 20, y: CARD.y + 184, width: 48, height: 48 }),
      label('heading', '', { name: 'labnum', x: 74, y: CARD.y + 192, fontSize: 28 }),
      button('calm', '', { name: 'btnInfo', size: 'small', x: 146, y: CARD.y + 180, width: 134 }),
    ],
  };
  // Uses the same position as the dog, so the silhouette stands where the dog will appear. The
  // button has to stay the last child, because the test of the guide taps it by that position.
  const nothing = box(
    { name: 'petNothing' },
    image(i ? 'game/dogs_dark/1003.png' : 'game/dogs_dark/1001.png', { ...standing, alpha: 0.28 }),
    row('off', CARD),
    image('game/mating/add.png', centredAt(148, CARD.y + 84)),
    button('secondary', { cn: '选择狗狗', en: 'Choose a dog' }, { size: 'medium', x: 28, y: CARD.y + 152, width: 240 }),
  );
  const guide: Piece = {
    type: 'uibehavior.GuideBox',
    props: { nodeName: i ? 'guide_mating_second' : 'guide_mating_first', ...CARD },
  };
  // The second place starts at 308, which leaves a gap of 12 beside the first. Taps are handled on
  // this whole box, so its buttons need no handlers of their own.
  return box({ var: `pet0${i + 1}`, x: i * 308, width: CARD.width, height: CARD.y + CARD.height, mouseEnabled: true }, card, nothing, guide);
}

/**
 * Shared with the entrance in `petInfoBoxInfo`, which slides the panel up to this `y`. The places
 * above end at 628.
 */
const PANEL = { y: 634, width: SHEET, height: 176 };

/**
 * Reaches from 660 to 910, across both the preview and the bottom bar, so it must be hidden while
 * they show.
 */
const hint = box(
  { var: 'boxHint', y: 660, width: SHEET, height: 250 },
  image('game/mating/basket.png', { ...centredAt(302, 104), scaleX: 0.62, scaleY: 0.62 }),
  image('game/icons/question.png', { ...centredAt(302, 44), width: 76, height: 76 }),
  label('body', { cn: '选两只成年狗狗，看看会迎来怎样的宝宝', en: 'Choose two grown dogs to have a puppy.' }, { ...centred, y: 170 }),
  label('caption', { cn: '父母的评级越高，宝宝的纯度越高', en: 'Parents of higher grades have purer puppies.' }, { ...centred, y: 210 }),
);

/**
 * Three cells of 108 with gaps of 6 take 336 of the 350 wide list. Dragging is off, so a fourth
 * would be cut off and out of reach.
 */
const preview = panel(
  { var: 'boxpuppy', ...PANEL, visible: false },
  label('heading', { cn: '可能的宝宝', en: 'Possible puppies' }, { x: 24, y: 14, width: 320, fontSize: 26 }),
  list(
    { var: 'bottomPetList', x: 20, y: 52, width: 350, height: 110, gapX: 6, dragEnabled: false },
    image(
      'game/common/slot.png',
      { width: 108, height: 108 },
      { type: 'Image', props: { name: 'Puppy01', x: 12, y: 8, width: 84, height: 84 } },
      image('game/icons/question.png', { name: 'head', x: 20, y: 16, width: 68, height: 68 }),
    ),
  ),
  label('caption', { cn: '纯度', en: 'Purity' }, { x: 376, y: 58, width: 210, align: 'center', fontSize: 24 }),
  label('heading', '', { var: 'chuznhongdu', x: 376, y: 92, width: 210, align: 'center', fontSize: 36, color: '#d6477c' }),
);

/**
 * The guide's box repeats the button's bounds: centred at 420 and 340 wide, the button starts at
 * 250. Moving one means moving the other.
 */
const bottom = box(
  { var: 'bottomBtnBox', y: 826, width: SHEET, height: 96, visible: false },
  chip('game/top_num/icon_dogfood.png', { x: 26, y: 22, width: 204 }, { var: 'matingCostNum' }),
  moved(BUTTON, button('primary', { cn: '配对', en: 'Mate' }, { var: 'matingBtn', ...centredAt(420, 48), width: 340 })),
  { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_mating_start', x: 250, width: 340, height: 96 } },
  moved(BUBBLE, earnFoodBubble()),
);

/**
 * The closing component at the end refers to the mask and the window by their `var` names, so
 * renaming either has to be done there as well.
 */
export const selection: Piece[] = [
  mask({ var: 'viewBlack' }),
  moved(
    FRAME,
    windowFrame({
      width: CARD_WIDTH,
      height: 1046,
      colour: 'pink',
      title: { cn: '狗狗配对', en: 'Matchmaking' },
      props: { var: 'petInfoBox', ...centredAt(360, 664) },
      child: [
        image('game/mating/arbor.png'),
        moved(HEART, image('game/mating/heart.png', { ...centredAt(302, 190), width: 84, height: 84 })),
        place(0),
        place(1),
        hint,
        moved(PREVIEW, preview),
        moved(BOTTOM, bottom),
      ],
    }),
  ),
  { type: 'uibehavior.AutoCloseComp', props: { closeTriggerName: 'viewBlack', clickAreaName: 'petInfoBox' } },
];

/**
 * Two beats in 46 frames, then a pause up to 90. It ends at the scale it began with, as `Parents`
 * plays it in a loop; the same holds for `swell`.
 */
const beat = move(1, [10, 1.18, 'quadOut'], [20, 1], [30, 1.12, 'quadOut'], [46, 1], [90, 1]);
const swell = move(1, [50, 1.04, 'quadInOut'], [100, 1, 'quadInOut']);
/**
 * The dog drops from 70 above the ground, lands at frame 12, is squashed to 0.86 by 16 and springs
 * back by 30. Only `scaleY` is moved, since `scaleX` carries the mirroring of the left dog.
 */
const hop = { y: move(GROUND - 70, [12, GROUND, 'quadIn']), scaleY: move(1.08, [12, 1.08], [16, 0.86], [30, 1, 'backOut']) };

/**
 * `Parents` builds the names `pet01Arrives` and `pet02Arrives` from the place, so they must match
 * the `var` names of the places.
 */
export const selectionTimelines = [
  openTimeline('petInfoBoxOpen'),
  closeTimeline('petInfoBoxClose'),
  timeline('petInfoBoxInfo', {
    [PREVIEW]: { alpha: move(0, [10, 1]), y: move(PANEL.y + 30, [16, PANEL.y, 'backOut']) },
    [BOTTOM]: { alpha: move(0, [6, 0], [16, 1]) },
  }),
  timeline('pet01Arrives', { [DOGS]: hop }),
  timeline('pet02Arrives', { [DOGS + 1]: hop }),
  timeline('courting', { [HEART]: { scaleX: beat, scaleY: beat } }),
  timeline('BtnAni', { [BUTTON]: { scaleX: swell, scaleY: swell } }),
  timeline('qipao', { [BUBBLE]: grow(0, 20) }),
];
