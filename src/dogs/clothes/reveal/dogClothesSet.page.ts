/*
 * Lays out the popup that presents new clothes and defines its two timelines, which
 * `GetPetClothesView` plays one after the other. `change` flips the dog back and forth while a
 * puff grows and fades, then brings up the rays. `loop` only rotates the dog and the rays, so it
 * leaves the scale and alpha that `change` ended on untouched.
 */
import { button, centredAt, colors, image, label, move, moved, popup, row, sparkle, sway, timeline, twinkle } from '#ui/kit';

export const path = 'game/petBreed/dogClothesSet';
export const assets = ['game/dogs.atlas', 'game/commonDog/clothes.atlas'];

/**
 * Ids that link the nodes to their tracks in the timelines. The sparkles count up from the last
 * one and, with four places, take 13 to 16, so another animated node needs an id outside that
 * range.
 */
const [DOG, RAYS, PUFF, SPARKLES] = [10, 11, 12, 13];
const SPARKLE_PLACES = [
  [110, 120],
  [470, 170],
  [130, 330],
  [450, 360],
] as const;
const centred = { left: 20, right: 20, align: 'center' } as const;
/**
 * The scale of the puff by frame, used for both axes to keep it round: nothing until 22, full size
 * at 36, held until 42, then 1.3 at 60. Its alpha falls from 1 to 0 over those same last frames,
 * so it spreads as it vanishes.
 */
const puff = move(0, [22, 0], [36, 1, 'backOut'], [42, 1], [60, 1.3]);

/** Presents new clothes on a dog of their kind. */
export default popup({
  width: 640,
  height: 900,
  colour: 'pink',
  title: { cn: '换上新衣啦', en: 'A new outfit!' },
  close: false,
  child: [
    image('game/clothesShop/fitting_room.png', { centerX: 0, y: 4, width: 560, height: 470 }),
    moved(RAYS, image('game/effect/rays.png', { ...centredAt(292, 250), width: 420, height: 420 })),
    moved(DOG, { type: 'uibehavior.PetClothesImage', props: { var: 'imgDog', x: 292, y: 452, width: 345, height: 391, anchorX: 0.5, anchorY: 1 } }),
    moved(PUFF, image('game/effect/puff.png', { ...centredAt(292, 270), width: 440, height: 440 })),
    ...SPARKLE_PLACES.map(([x, y], i) => ({ ...sparkle(SPARKLES + i, x, y) })),
    label('heading', '', { var: 'labName', ...centred, top: 488, fontSize: 36 }),
    row(
      'gold',
      { centerX: 0, y: 544, width: 540, height: 112 },
      label('caption', { cn: '该品种狗狗总身价', en: 'Total worth of this breed' }, { ...centred, top: 12 }),
      image('game/icons/worth.png', { x: 170, y: 42, width: 50, height: 50 }),
      label('heading', '', { var: 'labPrice', x: 230, y: 42, width: 240, fontSize: 40, color: colors.gold }),
    ),
    button('primary', { cn: '真好看', en: 'Lovely!' }, { var: 'btnOk', width: 280, centerX: 0, bottom: 16 }),
  ],
  animations: [
    timeline('change', {
      [DOG]: { scaleX: move(1, [14, 1], [22, -1], [30, 1], [38, -1], [46, 1, 'quadOut']) },
      [PUFF]: { scaleX: puff, scaleY: puff, alpha: move(1, [42, 1], [60, 0]) },
      [RAYS]: { alpha: move(0, [40, 0], [60, 0.9]) },
    }),
    timeline('loop', {
      [DOG]: { rotation: sway(0, 3) },
      [RAYS]: { rotation: move(0, [180, 30]) },
      ...Object.fromEntries(SPARKLE_PLACES.map((_, i) => [SPARKLES + i, twinkle(i)])),
    }),
  ],
});
