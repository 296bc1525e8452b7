import type { Node } from '#engine';
import { getChildEx } from '#scene/lookup';
import type { EntryName } from '#scene/view/entryNames';
import { PlayEntryBox } from '#ui/components/PlayEntryBox';

/** The visible nodes of a class within `root`. */
export function shown<T extends Node>(Class: abstract new (...args: never[]) => T, root: Node): T[] {
  if (!root.visible) return [];
  return root instanceof Class ? [root] : root.children.flatMap((child) => shown(Class, child));
}

/** The button of an entry on a bar, if it is visible. */
export const entryOn = (bar: Node, name: EntryName): PlayEntryBox | undefined =>
  shown(PlayEntryBox, bar).find(({ entryName }) => entryName === name);

/** The button of an entry, if it has a red dot. */
export function badgedOn(bar: Node, name: EntryName): PlayEntryBox | undefined {
  const box = entryOn(bar, name);
  return box && getChildEx(box, 'imgRed')!.visible ? box : undefined;
}
