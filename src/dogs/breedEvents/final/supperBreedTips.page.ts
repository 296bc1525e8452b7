/*
 * Lays out the popup that announces the final breed: two dogs on the event's stage, a beating
 * grade emblem above them, a text and a button.
 */
import { button, image, label, move, moved, popup, timeline } from '#ui/kit';
import { CARD_WIDTH, centred } from '../../cards/layout/parts';
import { gradeEmblem } from '../../kit';

export const path = 'game/petBreed/supperBreedTips';

/**
 * Ties the emblem to its track in the timeline.
 */
const EMBLEM = 10;
/**
 * Grows to 1.14 by frame 45 and is back at 1 by frame 90, so the loop has no jump.
 */
const beat = move(1, [45, 1.14, 'quadInOut'], [90, 1, 'quadInOut']);
/**
 * Anchored at the middle of the feet, so the mirrored dog on the left stays in its place.
 */
const standing = { y: 384, anchorX: 0.5, anchorY: 1, width: 228, height: 258 };

/** Announces the final breed. */
export default popup({
  width: CARD_WIDTH,
  height: 800,
  colour: 'pink',
  title: { cn: '终极繁育开启', en: 'Final Breed Unlocked' },
  animations: [timeline('xunhuan', { [EMBLEM]: { scaleX: beat, scaleY: beat } })],
  child: [
    image('game/breedEvents/stage_final.png'),
    image('game/dogs/1005_adult_sit.png', { ...standing, x: 124, scaleX: -1 }),
    image('game/dogs/1010_adult_sit.png', { ...standing, x: 480 }),
    moved(EMBLEM, gradeEmblem(210, { skin: 'game/dogGrades/grade_10.png', x: 302, y: 130 })),
    label(
      'body',
      {
        cn: '你的狗狗们已经是镇上的传奇啦！终极繁育会定期在后院开启，有机会迎来SSSSSS级狗狗。',
        en: 'Your dogs are the talk of the town! The Final Breed now comes to your yard every few days, with a chance of an SSSSSS dog.',
      },
      { ...centred, left: 28, right: 28, y: 440, wrap: true },
    ),
    button('primary', { cn: '太棒了', en: 'Great!' }, { var: 'btnDone', centerX: 0, y: 576, width: 320 }),
  ],
});
