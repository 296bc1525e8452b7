/*
 * Builds the out-of-strength popup with its ad button and looping animation, then rebuilds its
 * background so that a hole can be cut into it. The view places the hole over the board's strength
 * counter at run time, and the mediator fills in the amount and handles the buttons.
 */
import { box, button, image, label, move, moved, popup, timeline } from '#ui/kit';

export const path = 'game/main/Nostrength';
export const assets = ['game/commonColorful.atlas'];

/**
 * Ids that join the moving pictures to their keyframes in `idle`. Dog and bolt end the 180 frames
 * where they began, so their loop has no jump. The snore rises from y 70 to 24 and does jump back,
 * but its alpha is 0 at both ends.
 */
const [DOG, BOLT, SNORE] = [10, 11, 12];

const watch = button(
  'primary',
  { cn: '免费领取', en: 'Watch a video' },
  { var: 'watchAdsButton', width: 400, centerX: 0, bottom: 22, labelStyle: { left: 96 } },
);
// The icon spans x 28 to 94, and the label's left edge of 96 keeps the text clear of it.
watch.child = [image('game/icons/video.png', { var: 'iconWatch', x: 28, y: 10, width: 66, height: 66 })];

/** The dog breathes and snores, and the bolt floats. */
const idle = timeline('idle', {
  [DOG]: { scaleY: move(1, [90, 1.04, 'quadInOut'], [180, 1, 'quadInOut']) },
  [SNORE]: { y: move(70, [180, 24]), alpha: move(0, [40, 1], [130, 1], [180, 0]) },
  [BOLT]: { rotation: move(-6, [90, 8, 'quadInOut'], [180, -6, 'quadInOut']) },
});

/**
 * The dog is anchored at its bottom edge, so breathing stretches it upwards while it stays on the
 * ground.
 */
const page = popup({
  width: 580,
  height: 690,
  // Above the countdown of the board's strength counter.
  props: { centerY: -70 },
  colour: 'blue',
  title: { cn: '体力不足', en: 'Out of Energy' },
  child: [
    image(
      'game/hudPopups/night.png',
      { centerX: 0, top: 4 },
      moved(DOG, image('game/hudPopups/sleeping_dog.png', { x: 240, y: 276, anchorX: 0.5, anchorY: 1 })),
      moved(SNORE, image('game/hudPopups/snore.png', { x: 230, y: 40 })),
    ),
    label(
      'body',
      { cn: '狗狗累坏啦，看个视频补充体力吧', en: 'Tired out? A video perks you up.' },
      { left: 20, right: 20, top: 316, align: 'center' },
    ),
    image(
      'game/common/chip.png',
      { width: 330, centerX: 14, top: 378 },
      moved(BOLT, image('game/icons/strength.png', { var: 'imgStrength', x: 8, y: 22, width: 84, height: 84, anchorX: 0.5, anchorY: 0.5 })),
      label('number', '', { var: 'strengthText', fontSize: 32, stroke: 0, left: 48, right: 20, top: 3, align: 'center' }),
    ),
    watch,
  ],
  animations: [idle],
});

/**
 * Relies on `popup` putting the dark background first among its children. If that order changes,
 * the hole is cut into the wrong piece.
 */
const [mask, ...rest] = page.child!;
/**
 * `destination-out` erases what has been drawn beneath it. The box caches the background and the
 * hole as one bitmap, which limits the erasing to the background and spares the board behind. It
 * stays hidden until `addMask` has given it a place and a size.
 */
const hole = image('game/common/panel_white.png', { var: 'maskImage', blendMode: 'destination-out', visible: false });

/** Offers strength for an ad. A hole in the dark background leaves the board's strength counter visible. */
export default { ...page, child: [box({ width: 720, height: 1280, cacheAs: 'bitmap' }, mask!, hole), ...rest] } satisfies typeof page;
