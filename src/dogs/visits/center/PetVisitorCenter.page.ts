/*
 * Lays out the page of another player's yard: the background with its ambience, one box for each
 * dog kind and a clock chip for the cooldown. The boxes are built by one function from the list of
 * kinds, and the names inside them are the ones by which `KindSlot` finds its parts. The clock
 * starts hidden, and the view shows it while a cooldown runs.
 */
import { DOG_KINDS, type DogKind, dogPictures } from '#content/art/dogs/breeds';
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { bar, box, chip, image, type Piece } from '#ui/kit';
import { ambience, ambienceTimeline } from '../../breeding/hub/layout/ambience';
import { DOG_BOX, gain, puppet } from '../../breeding/hub/layout/lawn';

export const path = 'game/petBreed/PetVisitorCenter';
export const bundle = 'PetVisitor';
export const assets = dogAssets;

/**
 * The bar is 160 wide at a scale of 0.6, so it takes 96 of the bubble's 130. Its value starts at 0
 * and is set by `drawBubble`.
 */
const bubble: Piece = {
  type: 'Button',
  props: { name: 'gold', skin: 'game/yard/bubble.png', x: 206, y: 36, width: 130, height: 136 },
  child: [
    image('game/icons/coin.png', { x: 27, y: 14, width: 84, height: 84 }),
    bar('green', { x: 22, y: 86, width: 160, scaleX: 0.6, scaleY: 0.6 }, { name: 'progressCoin', value: 0 }),
    image('game/petBreed/petVisitor/icon_time.png', { name: 'Stop', x: 68, y: -10, width: 72, height: 72 }),
  ],
};

/**
 * The box bears the kind's name because the view looks it up by that. The silhouette comes before
 * the puppet, and the loot label stays transparent until coins are taken.
 */
const slot = (kind: DogKind): Piece =>
  box(
    { name: kind, ...DOG_BOX },
    image(dogPictures.dark(kind), { name: 'dark', alpha: 0.3 }),
    puppet(kind),
    gradeEmblem(170, { name: 'iconLv', x: 56, y: 280 }),
    gain({ name: 'labkind', y: 322, fontSize: 34, stroke: 9, color: '#ffffff' }),
    bubble,
    gain({ name: 'labGold', alpha: 0 }),
  );

/** Another player's yard. No entries stand down its sides, so the dogs have more room than in the player's own. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('game/sceneBg/img_gougouhouyuan_bg.png', { width: 1600, height: 1600, centerX: 0, centerY: 0 }),
    ...ambience,
    box({ var: 'boxPets', x: 350, y: 770, pivotX: 362, pivotY: 720, scaleX: 1.26, scaleY: 1.26 }, ...DOG_KINDS.map(slot)),
    chip('game/icons/clock.png', { var: 'boxCenter', width: 400, centerX: 0, y: 1010, visible: false }, { var: 'textTime' }),
  ],
  animations: [ambienceTimeline],
} satisfies PageLayout<Words>;
