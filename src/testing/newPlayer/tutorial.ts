import { getRunningScene } from '#core/scene/currentScene';
import { Button, stage } from '#engine';
import { DialogView } from '#hud/dialogue/DialogView';
import { GuideView } from '#hud/guide/overlay/GuideView';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { shown } from '../entryOn';
import type { Hands } from './Hands';

const READING_MS = 2000;

/** Reads a line of a conversation, and taps on or gives the first answer. */
export function readDialogue(hands: Hands): boolean {
  const view = findView(DialogView);
  if (!view || !hands.reaches(view)) return false;
  hands.wait(READING_MS);
  const box = !view.destroyed && view.boxMain.children.find(({ visible }) => visible);
  if (box) hands.tap(getChildEx(box, 'btnSure0'), view);
  return true;
}

/** Taps where the guide's finger points: the only button that can be reached, or else the middle of the hole. */
export function followGuide(hands: Hands): boolean {
  const guide = findView(GuideView);
  if (!guide || !hands.reaches(guide)) return false;
  hands.wait();
  if (guide.destroyed || !guide.visible || hands.tap(...shown(Button, getRunningScene()!))) return true;
  const { x, y, width, height } = guide.unHit;
  hands.note('the finger');
  hands.tapAt(stage.globalToLocal(guide.localToGlobal({ x: x + width / 2, y: y + height / 2 })));
  return hands.wait();
}
