/*
 * Builds the pieces that the pages of tiered offers share, from the day tabs to the tip box and
 * the looping animation. `TierPanel` finds tabs, tiers and their parts by the `name` and `var`
 * values given here, so renaming one means changing both places. The animation instead finds the
 * dog and the sparkles by component id.
 */
import {
  badge,
  box,
  button,
  dimmer,
  image,
  label,
  middle,
  type Piece,
  type Props,
  row,
  sparkle,
  sway,
  type Text,
  tabs,
  timeline,
  twinkle,
  windowFrame,
} from '#ui/kit';
import { centred, itemRow, pill } from '../kit';

/**
 * Component ids for the timeline: 10 is the dog, and the three sparkles take 11, 12 and 13. They
 * must stay distinct within a page.
 */
const [DOG, SPARKLES] = [10, 11];
const SPARKLE_PLACES = [
  [50, 60],
  [300, 240],
  [540, 280],
] as const;

/**
 * Tiles are 148 wide in steps of 154, which leaves gaps of 6; the fourth ends at 462 + 148 = 610,
 * the width of `boxDiamond`. The two blue ones are the small tiers, for which `TierPanel` shows
 * its advice first.
 */
function tier(i: number): Piece {
  return image(
    i < 2 ? 'game/market/tile_blue.png' : 'game/market/tile_purple.png',
    { name: `boxDiamond0${i + 1}`, x: i * 154, width: 148, height: 296 },
    image('game/market/icon_diamond_1.png', {
      name: 'iconDiamond',
      width: 134,
      height: 121,
      centerX: 0,
      top: 22,
    }),
    label('title', '', { name: 'diamondNum', fontSize: 36, stroke: 8, ...centred, top: 136 }),
    label('number', '', { name: 'lab_origin', fontSize: 21, stroke: 5, ...centred, top: 184 }),
    button('primary', '', {
      name: 'btnBuy',
      size: 'small',
      width: 126,
      centerX: 0,
      bottom: 16,
      labelStyle: { fontSize: 28 },
    }),
    pill('dark', { cn: '已购买', en: 'Bought' }, { name: 'Sold_out', width: 122, centerX: 0, bottom: 28 }),
    pill(
      'red',
      { cn: '更多', en: 'More' },
      { name: 'imgValue', width: 90, right: -4, top: -10, rotation: 6 },
    ),
    image('game/icons/tick.png', { name: 'iconDone', width: 70, height: 70, right: 4, top: 66 }),
  );
}

export function dayTabs(...names: Text[]): Piece {
  const row = tabs(
    { var: 'boxTabs', width: 584, centerX: 0, top: 4 },
    ...names.map((label, i) => ({ name: `day${i + 1}`, label })),
  );
  // A badge for each tab, since `TierPanel` looks for `invPoint` in all of them when it redraws.
  for (const tab of row.child!)
    tab.child = [badge({ name: 'invPoint', right: 8, top: -8, width: 30, height: 30 })];
  return row;
}

/** The dog that comes with the gift, at the left of the stage. */
export const giftDog = (props: Props<'Image'> = {}): Piece => ({
  type: 'uibehavior.PetClothesImage',
  props: { var: 'img_pet', autoDress: false, x: 170, y: 416, anchorX: 0.5, anchorY: 1, ...props },
  compId: DOG,
});

/**
 * The offsets apply to each place: the first sparkle, [50, 60], lands at 75, 140.
 */
export const sparkles = SPARKLE_PLACES.map(([x, y], i) => sparkle(SPARKLES + i, x + 25, y + 80));

/** The rewards that every tier brings, and the four tiers. */
export function rewardsAndTiers(tray: Props<'Image'> = {}): Piece[] {
  // The gold tray comes first so that the caption and the items lie on top of it. A page can move
  // or resize it through `tray`, which is spread last.
  return [
    row('gold', { width: 610, height: 196, centerX: 0, top: 440, ...tray }),
    label(
      'heading',
      { cn: '任选一档，全部带走', en: 'Every pack comes with all of these' },
      { ...centred, top: 452, fontSize: 26 },
    ),
    itemRow(122, { var: 'boxAward', left: 0, right: 0, top: 492 }),
    box({ var: 'boxDiamond', width: 610, height: 296, centerX: 0, top: 656 }, ...[0, 1, 2, 3].map(tier)),
  ];
}

/** The advice that precedes the purchase of a small tier. */
export const tipBox = box(
  { var: 'tips', width: 720, height: 1280, centerX: 0, centerY: 0, visible: false },
  dimmer(),
  windowFrame({
    width: 600,
    height: 380,
    colour: 'blue',
    props: { centerX: 0, centerY: 0, ...middle },
    close: { var: 'btnCloseTips' },
    child: [
      label('body', '', {
        var: 'lab02',
        left: 30,
        right: 30,
        top: 20,
        height: 170,
        fontSize: 28,
        wrap: true,
        align: 'center',
        valign: 'middle',
      }),
      button(
        'secondary',
        { cn: '就买这个', en: 'Buy this one' },
        { var: 'btnNo', size: 'medium', width: 240, left: 20, bottom: 20 },
      ),
      button(
        'primary',
        { cn: '再看看', en: 'Look again' },
        { var: 'btnAccept', size: 'medium', width: 240, right: 20, bottom: 20 },
      ),
    ],
  }),
);

/**
 * The keys have to be the ids given to the pieces above. A view plays this by its name, as
 * `this.loop`, and each sparkle passes its index to `twinkle`.
 */
export const loop = timeline('loop', {
  [DOG]: { rotation: sway(-2, 2) },
  ...Object.fromEntries(SPARKLE_PLACES.map((_, i) => [SPARKLES + i, twinkle(i)])),
});
