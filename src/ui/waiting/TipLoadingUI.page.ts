/*
 * Describes the indicator page as data: a half-transparent black image that takes touches, a puppy
 * image and an empty label. Code that creates the page fills the label, starts the animation and
 * may hide the black image.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, colors, image, label, moved } from '#ui/kit';

export const path = 'ui.game/TipLoadingUI';

/**
 * Ties the puppy image to the animation node that changes its skin.
 */
const PUPPY = 1;
/**
 * The keyframes show pictures 1, 2, 3 and 1 at frames 0, 15, 30 and 45. At 24 frames per second,
 * the picture changes every 0.625 seconds.
 */
const look = (step: 1 | 2 | 3) => `wxlocal/messageBox/img_loading0${step}.png` as const;

/** The loading indicator: a puppy looks around above a status text. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('wxlocal/messageBox/img_black.png', {
      var: 'blackBg',
      width: 2000,
      height: 2000,
      centerX: 0,
      centerY: 0,
      alpha: 0.5,
      mouseEnabled: true,
    }),
    box({ width: 150, height: 160, centerX: 0, centerY: -40 }, moved(PUPPY, image(look(1), { width: 150, height: 160 }))),
    box(
      { name: 'tipContentBox', width: 620, height: 40, centerX: 0, centerY: 80 },
      label('body', '', {
        name: 'tipContentLabel',
        left: 0,
        right: 0,
        align: 'center',
        bold: true,
        color: colors.white,
        stroke: 6,
        strokeColor: colors.ink,
      }),
    ),
  ],
  animations: [
    {
      name: 'loading',
      frameRate: 24,
      nodes: [
        {
          target: PUPPY,
          keyframes: {
            skin: ([1, 2, 3, 1] as const).map((step, i) => ({
              index: 15 * i,
              value: look(step),
              tween: false,
            })),
          },
        },
      ],
    },
  ],
} satisfies PageLayout<Words>;
