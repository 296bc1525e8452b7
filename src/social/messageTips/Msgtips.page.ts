/*
 * Lays out the banner and the animation that moves it. The page starts invisible;
 * `MessageTipsView` fills the parts in `msgBox`, looking them up by name, then makes the page
 * visible and plays `ani1`. The end of that animation is what lets the view hide the banner or go
 * on to the next message, so its length sets how long each message stays. `msgType` and
 * `replyImage` share nearly the same spot, and the view shows one of them at a time.
 */
import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { box, image, label, move, moved } from '#ui/kit';

export const path = 'game/Msgtips';
export const bundle = 'MessageTips';
/** The banner's images depend on the message. */
export const assets = ['game/tips.atlas', 'game/common.atlas', 'game/commonColorful.atlas'];

/**
 * Links the box to its animation: the number given to `moved` and the `target` in `animations`
 * must be equal.
 */
const STRIP = 10;
/** The page's frame rate: half that of other animations. */
const FRAME_RATE = 15;

/**
 * Keyframes give a frame and a value. At 15 frames a second the banner arrives at frame 6 (0.4 s),
 * rests until frame 60 (4 s) and is gone at frame 65 (about 4.3 s). At y -170 its height of 136
 * ends at -34, just above the screen.
 */
const slide: Record<string, Keyframe[]> = {
  y: move(-170, [6, 96, 'backOut'], [60, 96], [65, -170, 'quadIn']),
  alpha: move(0, [2, 1], [62, 1], [65, 0]),
};

/** A banner about other players' actions, which slides in from the top edge and back out. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true, visible: false },
  child: [
    moved(
      STRIP,
      box(
        { var: 'msgListBox', x: 24, y: 96, width: 672, height: 136 },
        box(
          { name: 'msgBox', width: 672, height: 136 },
          image('game/tips/img_info03.png', { name: 'msgBg', width: 672, height: 136 }),
          image('game/common/head_empty.png', { name: 'msgHead', x: 26, y: 20, width: 88, height: 88 }),
          image('game/common/head.png', { x: 18, y: 12, width: 104, height: 104 }),
          {
            type: 'uibehavior.GenderImage',
            props: { name: 'msgGender', x: 158, y: 38, anchorX: 0.5, anchorY: 0.5, scaleX: 0.8, scaleY: 0.8 },
          },
          label('heading', '', { name: 'playerName', x: 194, y: 18, width: 200, fontSize: 28 }),
          image('game/icons/star.png', { x: 406, y: 17, width: 38, height: 38 }),
          label('caption', '', { name: 'star_num', x: 448, y: 22, fontSize: 24 }),
          label('body', '', {
            name: 'msgContent',
            x: 134,
            y: 56,
            width: 420,
            height: 62,
            fontSize: 24,
            wrap: true,
          }),
          image('game/tips/img_hongbao.png', { name: 'msgType', x: 566, y: 20, width: 84, height: 84 }),
          image('game/icons/chat.png', {
            name: 'replyImage',
            x: 572,
            y: 24,
            width: 76,
            height: 76,
            visible: false,
          }),
        ),
      ),
    ),
  ],
  animations: [{ name: 'ani1', frameRate: FRAME_RATE, nodes: [{ target: STRIP, keyframes: slide }] }],
} satisfies PageLayout<Words>;
