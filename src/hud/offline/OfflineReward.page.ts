/*
 * Builds the popup that OfflineRewardView fills in. The amount and the dog's caption are empty
 * here, and the view and its mediator reach them and the buttons through their `var` names. The
 * numbers in RAYS, DOG and SPARKLES tie pictures to their tracks in `idle`.
 */
import { box, button, colors, image, label, middle, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/OfflineReward';
export const bundle = 'OfflineReward';

/**
 * SPARKLES takes the remaining numbers, 12 to 14, one for each entry of SPARKLE_PLACES. The two
 * must stay equally long.
 */
const [RAYS, DOG, ...SPARKLES] = [10, 11, 12, 13, 14] as const;
const SPARKLE_PLACES = [
  [110, 190],
  [420, 150],
  [380, 262],
] as const;

const double = button(
  'secondary',
  { cn: '双倍领取', en: 'Double it' },
  { var: 'btnVideo', width: 380, centerX: 0, bottom: 92, labelStyle: { left: 90 } },
);
// The icon ends at 28 + 62 = 90, just where the label begins.
double.child = [image('game/commonColorful/img_ad_null.png', { var: 'iconWatch', x: 28, y: 12, width: 62, height: 62 })];

/**
 * Zero until `start`, full 20 later, zero again after 50, then held to 180 so that it lasts as
 * long as the other tracks.
 */
const twinkle = (start: number) => move(0, [start, 0], [start + 20, 1, 'quadOut'], [start + 50, 0, 'quadIn'], [180, 0]);

/**
 * The sparkles take turns: they start at 5, 60 and 115, and the first has gone by 55. The dog ends
 * at the angle it began with, so a repeat doesn't jerk.
 */
const idle = timeline('idle', {
  [RAYS]: { rotation: move(0, [180, 30]) },
  [DOG]: { rotation: move(-2, [90, 2, 'quadInOut'], [180, -2, 'quadInOut']) },
  ...Object.fromEntries(SPARKLES.map((id, i) => [id, { scaleX: twinkle(5 + i * 55), scaleY: twinkle(5 + i * 55) }])),
});

/** The coins earned while the player was away, guarded by their dog. */
export default popup({
  width: 600,
  height: 810,
  title: { cn: '离线收益', en: 'Offline Earnings' },
  close: false,
  child: [
    moved(RAYS, image('game/effect/rays.png', { x: 272, y: 190, width: 440, height: 440, tint: '#ffb84a', alpha: 0.7, ...middle })),
    moved(DOG, image('game/hudPopups/proud_dog.png', { x: 272, y: 282, anchorX: 0.5, anchorY: 1 })),
    image('game/hudPopups/coin_pile.png', { centerX: 0, top: 170 }),
    ...SPARKLE_PLACES.map(([x, y], i) => moved(SPARKLES[i]!, image('game/effect/sparkle.png', { x, y, width: 56, height: 56, ...middle }))),
    label('body', { cn: '你不在的时候赚到了', en: 'While you were away, you earned' }, { left: 20, right: 20, top: 344, align: 'center' }),
    image(
      'game/common/chip.png',
      { width: 300, centerX: 14, top: 398 },
      image('game/icons/coin.png', { var: 'imgGold', x: -34, y: -17, width: 80, height: 80 }),
      label('number', '', { var: 'labelGoldNum', fontSize: 38, stroke: 0, left: 48, right: 20, top: 0, align: 'center' }),
    ),
    box(
      { var: 'boxDog', left: 20, right: 20, top: 466, height: 30 },
      label('caption', '', { var: 'labelDogName', left: 0, right: 0, align: 'center', color: colors.gold }),
    ),
    double,
    button('calm', { cn: '直接领取', en: 'Just collect' }, { var: 'btnNoThanks', size: 'small', width: 220, centerX: 0, bottom: 20 }),
  ],
  animations: [idle],
});
