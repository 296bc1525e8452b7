/*
 * Lays out the popup that PetBreedSkipMateCDView fills in. The picture, the price and its icon are
 * left for the view to set through their `var` names, so renaming one here breaks the view.
 */
import { button, image, label, move, moved, panel, popup, timeline } from '#ui/kit';
import { centred } from '../../cards/layout/parts';

export const path = 'game/petBreed/Reconfirm';
export const assets = ['game/dogs_sleep.atlas', 'game/petBreed.atlas'];

/**
 * Links the picture to its track in `breathing`; both must use the same number. The track
 * stretches the height to 1.04 and back, and the bottom anchor keeps the dog on its cushion
 * meanwhile.
 */
const DOG = 10;

/** Asks whether to end a dog's rest, and shows the price. */
export default popup({
  width: 580,
  height: 600,
  colour: 'blue',
  title: { cn: '跳过休息', en: 'Skip the rest?' },
  animations: [timeline('breathing', { [DOG]: { scaleY: move(1, [80, 1.04, 'quadInOut'], [160, 1, 'quadInOut']) } })],
  child: [
    image('game/mating/cushion.png', { centerX: 0, y: 160 }),
    moved(DOG, { type: 'Image', props: { var: 'imgDog', x: 262, y: 214, anchorX: 0.5, anchorY: 1, width: 270, height: 306 } }),
    label('body', { cn: '叫醒它，马上就能再次配对', en: 'Once awake, it can mate again.' }, { ...centred, y: 240 }),
    panel(
      { centerX: 0, y: 284, width: 220, height: 76 },
      { type: 'Image', props: { var: 'imgCostItem', x: 34, y: 8, width: 58, height: 58 } },
      label('heading', '', { var: 'labFoodNum', x: 104, y: 16, width: 100, fontSize: 36 }),
    ),
    button('calm', { cn: '让它睡', en: 'Let it sleep' }, { var: 'btnCancel', x: 20, y: 380, width: 232 }),
    button('primary', { cn: '叫醒它', en: 'Wake up' }, { var: 'btnOk', x: 272, y: 380, width: 232 }),
  ],
});
