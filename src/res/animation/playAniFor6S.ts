/*
 * Shows or hides a looping light, centred on a badge. The light is created by the first call that
 * needs it and found again by its child name, so repeated calls reuse one node.
 */
import { FrameAnimation, type Node } from '#engine';
import { ResManager } from '../ResManager';
import { EFFECT_ATLAS } from './AniProxy';

const NAME = 'ani_6S';
const BEST_GRADE = 10;

/** Plays the top-grade badge's shine, depending on a grade or an explicit flag. */
export function playAniFor6S(badge: Node | null, gradeOrShow: number | boolean): void {
  if (!badge) return;
  const shows = gradeOrShow === true || gradeOrShow === BEST_GRADE;
  let light = badge.getChildByName(NAME) as FrameAnimation | null;
  if (!light && !shows) return;
  if (!light) {
    light = badge.addChild(new FrameAnimation());
    light.childName = NAME;
    light.blendMode = 'lighter';
    light.load(ResManager.getResDir('ani/SixS.ani'), undefined, undefined, EFFECT_ATLAS);
  }
  // Centred again on each call, in case the badge's size has changed.
  light.pos(Math.trunc(badge.width / 2), Math.trunc(badge.height / 2));
  light.visible = shows;
  if (shows) light.play(0, true, 'ani6S');
  else light.stop();
}
