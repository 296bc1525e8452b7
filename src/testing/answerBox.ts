import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';

/** The message box that is open. */
export function openBox(): MessageBoxUI | undefined {
  return getRunningScene()!.views.find((view) => view instanceof MessageBoxUI);
}

/** Taps a button of the message box that is open. */
export function answerBox(name: 'btnConfirm' | 'btnCancel'): void {
  tap(getChildEx(openBox()!.twoBtnBox, name)!);
}
