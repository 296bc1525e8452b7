import { FrameAnimation, Image, Label } from '#engine';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';

/** Effects and numbers are made for a frame of this size. */
export const FRAME_SIZE = 190;
/** The frame's size relative to the avatar, and the vertical position of its centre. */
const [LARGER, MIDDLE] = [1.4, 0.39];

/** Adds a frame to an avatar, with room for an effect and a number. */
export function addFrame(head: PlayerHeadBox): Image {
  const { width, height, disableFrameAni } = head;
  const frame = head.addChild(new Image());
  frame.anchorX = frame.anchorY = 0.5;
  frame
    .size(width, height)
    .scale(LARGER)
    .pos(width / 2, height * MIDDLE);
  frame.zOrder = head.zOrder + 10;
  if (!disableFrameAni) addEffect(frame);
  addNumber(frame);
  return frame;
}

function addEffect(frame: Image): void {
  const effect = frame.addChild(new FrameAnimation());
  Object.assign(effect, { childName: 'frame_ani', blendMode: 'lighter', visible: false });
  effect.zOrder = frame.zOrder + 20;
}

function addNumber(frame: Image): void {
  const number = frame.addChild(new Label());
  Object.assign(number, { childName: 'labNum', font: 'font_touxiang', height: 112, rotation: -35 });
  number.anchorX = number.anchorY = 0.5;
  number.pos(frame.width * 0.32, frame.height * 0.33);
  number.zOrder = frame.zOrder + 10;
}
