import { Button, type Node } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import type * as ui from '#ui/pages';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { EventView } from './EventView';
import { SuperRedbagView } from './redBag/SuperRedbagView';
import { SuperEventView } from './superTrick/SuperEventView';

/** The button of a picker's row, for tests and the tour. */
export function rowButton(picker: ui.game.main.eventUI['treat1'], index: number): Button {
  return picker.getChildByName('players').getCell(index)!.getChildByName<Button>('btnGet')!;
}

/** Taps a random button of the open event pages, as an impatient player would: also one that isn't ready. */
export function tapAnyEventButton(): void {
  const pages = [
    findView(EventView),
    findView(SuperEventView),
    findView(SuperRedbagView),
    findView(CommonGetAwardView),
  ];
  const buttons = pages.flatMap((page) => (page ? visibleButtons(page) : []));
  if (buttons.length === 0) return;
  try {
    tap(buttons[Math.floor(Math.random() * buttons.length)]!);
  } catch {
    // It is covered or disabled.
  }
}

function visibleButtons(node: Node): Node[] {
  if (!node.visible) return [];
  return node instanceof Button ? [node] : node.children.flatMap(visibleButtons);
}
