/*
 * The lawn is one box for each kind, in the order of DOG_KINDS, then the shadow of the next kind
 * and its tip. The dog boxes share one size and pivot, and their parts are looked up by name, so
 * the names inside must stay alike from kind to kind. Coin bubbles and gains start hidden or
 * transparent.
 */
import { DOG_KINDS, type DogKind } from '#content/art/dogs/breeds';
import { jointsOf, PARTS } from '#content/art/yard/puppets';
import type { Words } from '#content/Words';
import { gradeEmblem } from '#dogs/kit';
import { bar, box, colors, image, label, middle, move, moved, type Piece, type Props, timeline } from '#ui/kit';
import { Id } from './ids';

/** A dog's box matches a sitting dog's image. Code places and scales it by the ground below the dog. */
const GROUND = { x: 150, y: 326 };
/**
 * With the pivot on the ground, a scale of 0.5 puts the top edge 163 above the feet instead of
 * 326, and the feet do not move.
 */
export const DOG_BOX = { width: 300, height: 340, pivotX: GROUND.x, pivotY: GROUND.y, visible: false };

/**
 * Tail, body and head are stacked in that order, so the head covers the body. The joints are
 * spread after PARTS, so a kind's own value overrides the shared one.
 */
export function puppet(kind: DogKind): Piece {
  const joints = jointsOf(kind);
  return box(
    { name: 'figure', ...GROUND },
    image(`game/yard/dogs/${kind}_tail.png`, { name: 'tail', ...PARTS.tail, ...joints.tail }),
    image(`game/yard/dogs/${kind}_body.png`, { name: 'body', ...PARTS.body }),
    image(`game/yard/dogs/${kind}_head.png`, { name: 'head', ...PARTS.head, ...joints.head }),
  );
}

const touchArea = (nodeName: string): Piece => ({
  type: 'uibehavior.GuideBox',
  props: { name: 'touch', nodeName, x: 40, y: 50, width: 220, height: 286 },
});

/**
 * Props come last, so a caller can override the defaults, as addStarLabel does with its width of
 * 150 and left alignment.
 */
export const gain = (props: Props<'Label'>): Piece =>
  label('number', '', { width: 300, fontSize: 64, stroke: 14, align: 'center', color: '#ffe14d', ...props });

function kindBox(kind: DogKind, i: number): Piece {
  const coins: Piece = {
    type: 'uibehavior.GuideButton',
    props: { name: 'gold', nodeName: `yard_coin_${kind}`, skin: 'game/yard/bubble.png', x: 186, y: -26, width: 130, height: 136, visible: false },
    child: [
      image('game/icons/coin.png', { x: 27, y: 14, width: 84, height: 84 }),
      bar('green', { x: 22, y: 86, width: 160, scaleX: 0.6, scaleY: 0.6 }, { name: 'progressCoin', value: 0 }),
    ],
  };
  // Both emblems share this spot; iconLvAfter lies hidden on top of iconLv.
  const emblem = { x: 150, y: 334, scaleX: 0.8, scaleY: 0.8 };
  const star = image('game/icons/star.png', { x: 50, y: -10 });
  // The names start at adultDog01 and leave adultDog00 to the shadow dog. The 0 is a fixed prefix,
  // not padding: i = 9 would give adultDog010.
  return box(
    { name: `adultDog0${i + 1}`, ...DOG_BOX },
    puppet(kind),
    touchArea(`yard_dog_${kind}`),
    gradeEmblem(220, { name: 'iconLv', ...emblem }),
    gradeEmblem(220, { name: 'iconLvAfter', ...emblem, visible: false }),
    coins,
    gain({ name: 'labGold', alpha: 0 }),
    box({ name: 'addstar', alpha: 0 }, star, gain({ name: 'addStarLabel', x: 146, width: 150, align: 'left' })),
  );
}

/**
 * Gives two pieces, so callers spread the result into the tip's children. The value starts empty
 * and is filled through its var.
 */
const condition = (caption: Words, name: string, y: number): Piece[] => [
  label('body', caption, { x: 26, y, width: 130, fontSize: 24 }),
  label('heading', '', { var: name, x: 156, y, width: 150, fontSize: 24, align: 'right' }),
];

/** What the next kind needs. It keeps its size whatever the dogs' scale. */
const shadowTip = image(
  'game/common/panel_white.png',
  { var: 'tips', width: 330, height: 144, anchorX: 0.5, anchorY: 1, scaleX: 0, scaleY: 0, zOrder: 2000 },
  label('heading', { cn: '解锁新品种', en: 'Next breed' }, { left: 20, right: 20, top: 14, fontSize: 26, align: 'center', color: colors.gold }),
  ...condition({ cn: '登录天数', en: 'Days played' }, 'dayNum1', 56),
  ...condition({ cn: '总身价', en: 'Total worth' }, 'dayNum2', 94),
);

const shadowDog = box(
  { var: 'adultDog00', ...DOG_BOX },
  image('game/effect/rays.png', { name: 'light', x: 150, y: 190, ...middle, visible: false }),
  image('game/dogs_dark/1005.png', { name: 'figure', ...GROUND, pivotX: GROUND.x, pivotY: GROUND.y, alpha: 0.75 }),
  label('title', '?', { name: 'mark', x: 150, y: 150, width: 140, fontSize: 130, stroke: 0, align: 'center', ...middle }),
  touchArea('yard_new_breed'),
);

/** The adults, one for each kind, and the shadow of the next kind. */
export const lawn = box({ var: 'boxPets' }, ...DOG_KINDS.map(kindBox), shadowDog, moved(Id.ShadowTip, shadowTip));

/**
 * The tip is anchored at its bottom centre, so it grows upwards from that point, from nothing to
 * full size in 14 frames.
 */
const grow = move(0, [14, 1, 'backOut']);
export const shadowTipTimeline = timeline('dog0Tips', { [Id.ShadowTip]: { scaleX: grow, scaleY: grow } });

/** A new adult on its way to the lawn, and the plus sign that greets it. */
export const arrivalLayer = box(
  { var: 'dogani', visible: false },
  { type: 'Image', props: { var: 'imgNewDog', width: 300, height: 340, pivotX: 190, pivotY: 46 } },
  image('game/common/btn_plus.png', { var: 'imgPlus', alpha: 0 }),
);
