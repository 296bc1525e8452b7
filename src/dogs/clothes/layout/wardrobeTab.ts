/*
 * Describes the wardrobe tab: the model of a dog, the two slots of a composition and the grid of
 * clothes. Slots and grid cells are built from the same `tile`, so `WardrobePanel` can fill both
 * with one function. Faded empty places lie beneath the tiles and show through wherever a tile is
 * hidden.
 */
import { badge, box, button, centredAt, image, label, list, moved, type Piece, type Props, panel } from '#ui/kit';
import { Id } from './ids';

/**
 * The middle is halfway between the slots, (372 + 524) / 2 = 448. The plus sign and the flash are
 * centred on it, so it has to follow when a slot moves.
 */
export const SLOT_X = { left: 372, right: 524, middle: 448 };
const SLOT_Y = 130;
const SIZE = { width: 112, height: 112 };

/**
 * `marks` are added last and are thus painted over the icon and the level.
 */
const tile = (props: Props<'Image'>, ...marks: Piece[]): Piece =>
  image(
    'game/common/slot.png',
    { ...SIZE, ...props },
    { type: 'ItemIcon', props: { name: 'imgItem', side: 92, centerX: 0, centerY: -5 } },
    label('number', '', { name: 'labLevel', x: 8, y: 78, width: 60, fontSize: 22, stroke: 6 }),
    ...marks,
  );

const emptyPlace = (props: Props<'Image'> = {}): Piece => image('game/common/slot.png', { ...SIZE, alpha: 0.45, ...props });

/**
 * The cross is only a picture: `WardrobePanel` listens on the whole slot, so a tap anywhere on it
 * removes the pick.
 */
const slot = (id: Id, name: string, x: number): Piece =>
  moved(id, tile({ var: name, ...centredAt(x, SLOT_Y) }, image('game/common/btn_close.png', { x: 80, y: -14, width: 46, height: 46 })));

/**
 * Five cells of 112 with four gaps of 5 take exactly the 580 of the list's width. The tile is a
 * child of the cell, so hiding it leaves the empty place visible.
 */
const cell = box(
  SIZE,
  emptyPlace(),
  tile(
    { name: 'tile' },
    image('game/icons/tick.png', { name: 'imgSelected', x: 62, y: 60, width: 50, height: 50 }),
    badge({ name: 'imgRed', x: 82, y: 0, width: 30, height: 30 }),
    image('game/icons/lock.png', { name: 'imgLock', x: 72, y: 68, width: 36, height: 36 }),
  ),
);

/** The wardrobe tab of the clothes page. */
export const wardrobeTab = moved(
  Id.Wardrobe,
  box(
    { var: 'boxWardrobe', visible: false },
    image('game/clothesShop/atelier.png', { x: 12, y: 4, width: 610, height: 380 }),
    image('game/clothesShop/hanger.png', { var: 'imgHanger', x: 76, y: 110, width: 180, height: 230 }),
    { type: 'uibehavior.PetClothesImage', props: { var: 'imgModel', x: 166, y: 344, width: 264, height: 299, anchorX: 0.5, anchorY: 1 } },
    label('number', '', { var: 'labModel', x: 26, y: 340, width: 290, fontSize: 24, stroke: 6, align: 'center' }),
    emptyPlace(centredAt(SLOT_X.left, SLOT_Y)),
    emptyPlace(centredAt(SLOT_X.right, SLOT_Y)),
    label('title', '+', { ...centredAt(SLOT_X.middle, SLOT_Y), width: 50, align: 'center' }),
    slot(Id.LeftSlot, 'slot1', SLOT_X.left),
    slot(Id.RightSlot, 'slot2', SLOT_X.right),
    moved(Id.Flash, image('game/effect/glow.png', { ...centredAt(SLOT_X.middle, SLOT_Y), width: 340, height: 340, alpha: 0 })),
    label('number', '', {
      var: 'labTip',
      x: 308,
      y: 210,
      width: 280,
      height: 110,
      fontSize: 26,
      stroke: 6,
      wrap: true,
      align: 'center',
      valign: 'middle',
    }),
    button('primary', { cn: '合成', en: 'Combine' }, { var: 'btnCompose', x: 323, y: 220, width: 250 }),
    panel(
      { x: 12, y: 394, width: 610, height: 562 },
      list({ var: 'listClothes', x: 15, y: 12, width: 580, height: 538, columns: 5, gapX: 5, gapY: 4 }, cell),
    ),
  ),
);
