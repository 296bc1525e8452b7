/*
 * Lays out the introduction: a host dog under three floating bubbles, a text and one button.
 * `DogAccessoryGuideView` fills in the title, the text and the item in each bubble.
 */
import { box, button, image, label, middle, moved, popup, sway, timeline } from '#ui/kit';
import { accessoryAssets } from '../kit';

export const path = 'game/petBreed/AccTips';
export const bundle = 'DogAccessory';
export const assets = accessoryAssets;

/**
 * The x and y of each bubble. The y is also where its swaying starts: the outer two move from 250
 * to 236, and the middle one from 100 to 114, against them.
 */
const BUBBLES = [
  [100, 250],
  [292, 100],
  [484, 250],
] as const;
/**
 * The number that ties a bubble to its animation. The bubbles get 10, 11 and 12, and the timeline
 * below uses the same sums as its keys, so both must count from here.
 */
const FIRST_BUBBLE = 10;

/**
 * The index gives the names `paopao1` to `paopao3`, by which the view finds the bubbles.
 */
const bubble = ([x, y]: readonly [number, number], i: number) =>
  moved(
    FIRST_BUBBLE + i,
    box({ var: `paopao${i + 1}`, x, y, width: 150, height: 150, ...middle }, image('game/effect/bubble.png', { width: 150, height: 150 }), {
      type: 'ItemIcon',
      props: { name: 'Acc', side: 104, centerX: 0, centerY: 0 },
    }),
  );

/** Introduces a kind's draw: once when it opens, then once a week. */
export default popup({
  width: 640,
  height: 850,
  colour: 'pink',
  title: { var: 'labTitle' },
  child: [
    image('game/market/stage/pink.png', { y: 4, centerX: 0, width: 560, height: 470 }),
    image('game/dogs_happy/1002_adult_happy.png', { x: 292, y: 462, width: 270, height: 306, anchorX: 0.5, anchorY: 1 }),
    ...BUBBLES.map(bubble),
    label('heading', '', {
      var: 'textTitle',
      left: 30,
      right: 30,
      top: 484,
      height: 120,
      fontSize: 30,
      wrap: true,
      align: 'center',
      valign: 'middle',
    }),
    button('primary', { cn: '去看看', en: 'Have a look' }, { var: 'btnSure', width: 320, centerX: 0, bottom: 20 }),
  ],
  animations: [timeline('loop', Object.fromEntries(BUBBLES.map(([, y], i) => [FIRST_BUBBLE + i, { y: sway(y, y + (i % 2 ? 14 : -14)) }])))],
});
