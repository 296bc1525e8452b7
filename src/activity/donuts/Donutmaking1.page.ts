/*
 * Describes the page on which a donut is drawn and then presented. Two groups share one frame: the
 * drawing group `boxDraw`, and the result group that `newDonut` builds around the drawing's
 * picture, the strength, the stars and the way to the collection. The inspiration label belongs to
 * neither group, so it can stay up in both states. The back button lies outside the frame,
 * directly on the page. Opening and closing timelines stand beside those of the result.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, chip, closeTimeline, FRAME, image, label, moved, openTimeline, ribbon } from '#ui/kit';
import { inspiration, middle, newDonut, newDonutTimelines } from './layout';
import { CANVAS_SIZE } from './rules';

export const path = 'game/main/Donutmaking1';
export const bundle = 'DonutBase';
export const assets = ['game/ani/lihuaLeft.ani', 'game/ani/lihuaRight.ani', 'game/effect.atlas'];

/**
 * The tray covers x 40 to 680 and y 250 to 890, and the canvas comes after it in the list, so the
 * strokes lie on top of it. The canvas takes its size from the rules instead of a number of its
 * own, so a change of `CANVAS_SIZE` reaches the sheet as well. The speech bubble starts at x 196,
 * a little inside the baker's right edge at 214, which joins the two.
 */
const drawing = box(
  { var: 'boxDraw', width: 720, height: 1280, mouseThrough: true },
  ribbon({ cn: '画一个甜甜圈', en: 'Draw a Donut' }, { width: 480, centerX: 0, y: 54 }),
  image('game/main_mengwu/tray.png', { x: 40, y: 250, width: 640, height: 640 }),
  {
    type: 'DrawableCanvas',
    props: { var: 'spCanvas', x: 360, y: 565, width: CANVAS_SIZE, height: CANVAS_SIZE, mouseEnabled: true, ...middle },
  },
  image('game/main_mengwu/baker.png', { x: 24, y: 1016, width: 190, height: 260 }),
  image(
    'game/common/speech.png',
    { x: 196, y: 1058, width: 480, height: 116 },
    label(
      'heading',
      { cn: '画得越圆，甜甜圈越稀有！', en: 'The rounder it is, the rarer your donut!' },
      { left: 20, right: 20, top: 27, align: 'center', fontSize: 28 },
    ),
  ),
  button('primary', { cn: '完成', en: 'Bake it!' }, { var: 'btnDoMake', x: 360, y: 966, width: 320, ...middle }),
);

/** The sheet of baking paper on which the player draws, and then the donut that comes out of the oven. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('game/donutBakery/bakery.jpg', { width: 1760, height: 1760, centerX: 0, centerY: 18 }),
    moved(
      FRAME,
      box(
        { width: 720, height: 1280, centerX: 0, centerY: 0, mouseThrough: true, ...middle },
        drawing,
        newDonut(
          { cn: '再画一个', en: 'Draw another' },
          // On the counter's front, clear of the jars and the rolling pin.
          1164,
          box(
            { x: 128, y: 846, width: 200, height: 216, rotation: -8, ...middle },
            image('game/common/panel_white.png', { width: 200, height: 216 }),
            { type: 'Image', props: { var: 'imgDraw', x: 12, y: 10, width: 176, height: 176, tint: '#9d4626' } },
          ),
          chip('game/icons/strength.png', { var: 'imgStrength', x: 392, y: 946, width: 230, ...middle }, { var: 'labelStrength' }),
          button('secondary', { cn: '图鉴', en: 'Collection' }, { var: 'btnCollection', size: 'small', x: 596, y: 868, width: 176, ...middle }),
          chip('game/common/star.png', { var: 'imgStar', x: 600, y: 946, width: 130, ...middle }, { var: 'labelStar' }),
        ),
        inspiration('labelNum', { x: 260, y: 176 }),
      ),
    ),
    { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', width: 78, height: 78, x: 16, top: 64 } },
  ],
  animations: [openTimeline(), closeTimeline(), ...newDonutTimelines],
} satisfies PageLayout<Words>;
