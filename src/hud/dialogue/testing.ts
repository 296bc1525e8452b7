import { clock } from '#engine';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { DialogView } from './DialogView';

/** Taps through the running conversations, always with the first answer. Returns false if there was none. */
export function skipDialogue(): boolean {
  const view = findView(DialogView);
  if (!view?.visible) return false;
  while (!view.destroyed && view.visible) {
    clock.advance(400);
    const box = view.boxMain.children.find(({ visible }) => visible)!;
    tap(getChildEx(box, 'btnSure0') ?? getChildEx(box, 'labelClick')!);
  }
  return true;
}
