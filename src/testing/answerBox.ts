import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';

/** Taps a button of the message box that is open. */
export function answerBox(name: 'btnConfirm' | 'btnCancel'): void {
  const box = getRunningScene()!.views.find((view) => view instanceof MessageBoxUI)!;
  tap(getChildEx(box.twoBtnBox, name)!);
}
