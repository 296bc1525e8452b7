/*
 * Lays out the window that follows a roll. Two lists share the same place at the top, one for new
 * items and one for upgraded ones, and the view shows one of them and sets its height. The worth
 * row and the button hang from the bottom edge, so they follow when the window's height changes.
 * There is no close button; `Btn1` is the way out.
 */
import { box, button, colors, image, label, list, middle, move, moved, popup, row, timeline } from '#ui/kit';
import { accessoryAssets, centred, fragmentBar, itemTile } from '../kit';

export const path = 'game/petBreed/AccessoriesUpgrade';
export const bundle = 'DogAccessory';
export const assets = accessoryAssets;

/**
 * Shared by the rays image and its track in `loop`, which must match.
 */
const RAYS = 10;

/**
 * One cell of `listNew`. Four of these, 150 wide, fill the list's 600. The height of 206 and the
 * gap of 4 make the 210 that the view counts for a row, so a change here has to be made there too.
 * Cells repeat, so their parts carry a `name` to be looked up by, not a `var`.
 */
const newItem = box(
  { width: 150, height: 206 },
  itemTile({ x: 10, y: 10 }, image('game/common/new.png', { x: -8, y: -10 })),
  label('heading', '', { name: 'labelNum', left: 8, right: 8, align: 'center', top: 148, fontSize: 24 }),
  label('caption', '', { name: 'textTrait', left: 8, right: 8, align: 'center', top: 178, fontSize: 20 }),
);

/**
 * An item with its fragment bar, as it was or as it is now. The scale shrinks the bar from 140 to
 * about 104 wide, which leaves room for the arrow between `boxOld` at 290 and `boxNew` at 474.
 */
const state = (name: string, x: number) =>
  box({ name, x, y: 10, scaleX: 0.74, scaleY: 0.74 }, itemTile({ x: 5 }), fragmentBar({ y: 134, width: 140 }));

/**
 * One row of `listUpgrade`. Its height of 156 and the gap of 4 make the 160 that the view reckons
 * with.
 */
const upgradedItem = row(
  'plain',
  { width: 600, height: 156 },
  label('heading', '', { name: 'labelNum', x: 24, y: 22, width: 240, fontSize: 30 }),
  label('caption', '', { name: 'textTrait', x: 24, y: 60, width: 240 }),
  label('heading', '', { name: 'Num', x: 24, y: 92, width: 240, fontSize: 28, color: colors.good }),
  state('boxOld', 290),
  image('game/common/arrow_up.png', { x: 434, y: 66, rotation: 90, ...middle }),
  state('boxNew', 474),
);

/** What a roll has changed: its new items, or its upgraded ones. Code fits the window to the list. */
export default popup({
  width: 690,
  height: 900,
  colour: 'green',
  title: { var: 'labTitle' },
  close: false,
  child: [
    moved(RAYS, image('game/effect/rays.png', { var: 'imgRays', x: 317, y: 110, width: 330, height: 330, ...middle })),
    list({ var: 'listNew', y: 10, width: 600, height: 206, columns: 4, gapY: 4 }, newItem),
    list({ var: 'listUpgrade', x: 17, y: 10, width: 600, height: 156, gapY: 4 }, upgradedItem),
    row(
      'gold',
      { centerX: 0, bottom: 120, width: 600, height: 112 },
      label('caption', { cn: '狗狗总身价', en: 'Total worth of your dogs' }, { ...centred, top: 12 }),
      image('game/icons/worth.png', { x: 70, y: 42, width: 50, height: 50 }),
      label('heading', '', { var: 'labNum', x: 128, y: 42, width: 220, fontSize: 40, color: colors.gold }),
      label('heading', '', { var: 'labNumUp', x: 360, y: 47, width: 210, color: colors.good }),
    ),
    button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'Btn1', width: 280, centerX: 0, bottom: 14 }),
  ],
  animations: [timeline('loop', { [RAYS]: { rotation: move(0, [180, 30]) } })],
});
