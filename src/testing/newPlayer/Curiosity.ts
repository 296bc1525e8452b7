import { getRunningScene } from '#core/scene/currentScene';
import type { Node } from '#engine';
import { overlay } from '#home/overlay/testing';
import type { EntryName } from '#scene/view/entryNames';
import { PlayEntryBox } from '#ui/components/PlayEntryBox';
import { shown } from '../entryOn';
import type { Hands } from './Hands';
import { topPage } from './screen';

/** The entries that every round leads through anyway. */
export const DAILY_ENTRIES: readonly EntryName[] = ['home', 'rotary', 'pet_backyard', 'dotask', 'dog_shop'];

/** Taps each entry once when it first appears. */
export class Curiosity {
  /** Whether each entry that was tapped has opened anything. */
  readonly tried = new Map<EntryName, boolean>();

  constructor(private readonly hands: Hands) {}

  /** Returns false if the bar has nothing new. */
  tryEntry(bar: Node): boolean {
    const scene = getRunningScene();
    for (const box of shown(PlayEntryBox, bar)) {
      const name = box.entryName as EntryName;
      if (DAILY_ENTRIES.includes(name) || this.tried.has(name) || !this.hands.tap(box)) continue;
      const hasLeft = getRunningScene() !== scene;
      this.tried.set(
        name,
        hasLeft || topPage() !== undefined || (name === 'suite' && overlay().setBox.visible),
      );
      return true;
    }
    return false;
  }
}
