import { notify } from '#core/GameFacade';
import type { Node } from '#engine';

/** Lets each tab show its box, starting with the first. */
export function bindTabs(tabs: readonly (Node & { selected: boolean })[], boxes: readonly Node[]): void {
  const select = (chosen: number) => {
    for (const [i, tab] of tabs.entries()) tab.selected = boxes[i]!.visible = i === chosen;
  };
  for (const [i, tab] of tabs.entries()) {
    tab.onClick(tab, () => {
      notify('PLAY_EFFECT', 'common_click');
      select(i);
    });
  }
  select(0);
}
