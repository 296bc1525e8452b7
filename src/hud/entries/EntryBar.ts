/*
 * Wraps each registered entry box of a page in a button once, then keeps them all current from a
 * one-second tick and from notifications. Each pass works out the corner groups for the scene,
 * decides per box whether it is shown, and lets the button draw itself. Badge notifications take a
 * shorter path that leaves visibility and places alone.
 */
import { listen } from '#core/listen';
import type { NotificationName } from '#core/Notifications';
import { clock, type Node } from '#engine';
import { entries } from '#scene/entries';
import type { EntryName } from '#scene/view/entryNames';
import { PlayEntryBox } from '#ui/components/PlayEntryBox';
import { redpont_curscene_precheck } from '../badges/sceneCheck';
import { EntryButton } from './EntryButton';
import { type EntryGroups, LocatePlayEntryGroup, reorderPlayEntry } from './groups';
import { isEntryShown } from './visibility';

const TICK_MS = 1000;

/** Runs all entry buttons of a page for as long as it lives: visibility, slots, taps, badges and countdowns. */
export class EntryBar {
  private readonly buttons = new Map<EntryName, EntryButton>();
  private groups: EntryGroups = { LEFT_TOP: [], RIGHT_TOP: [] };
  private hasStarted = false;

  constructor(page: Node) {
    const refreshOn = new Set<NotificationName>();
    for (const box of entryBoxesOf(page)) {
      const name = box.entryName as EntryName;
      const entry = entries[name];
      // A box whose feature has registered no entry gets no button, so the bar leaves it as it is.
      if (!entry) continue;
      this.buttons.set(name, new EntryButton(box, entry));
      for (const notification of entry.refreshOn ?? []) refreshOn.add(notification);
    }
    const update = () => this.update();
    listen(page, {
      ...Object.fromEntries([...refreshOn].map((name) => [name, update])),
      UPDATE_VIEW_DATA: update,
      UPDATE_STAR: update,
      UPDATE_MARKET_ENTRY: update,
      SHOW_COMMON_RED_POINT: () => this.drawBadges(),
      CUR_SCENE_CHECK: () => this.checkBadges(),
    });
    clock.loop(TICK_MS, page, update);
    update();
    this.hasStarted = true;
  }

  /** Shows, places and redraws every entry. */
  update(): void {
    // A scene without a section in the table keeps the groups of the last scene that had one.
    this.groups = reorderPlayEntry() ?? this.groups;
    for (const [name, button] of this.buttons) {
      const { box } = button;
      // For a slotted box the check also moves it onto its slot, and a name without a slot hides
      // it.
      const isShown = box.slotted
        ? LocatePlayEntryGroup(box.parent!, this.groups, name, box)
        : isEntryShown(name);
      // This reads the old visibility, so it must come before the button's update. The first pass,
      // run by the constructor, pops nothing.
      if (isShown && !box.visible && this.hasStarted) button.popIn();
      button.update(isShown);
    }
  }

  private drawBadges(): void {
    for (const button of this.buttons.values()) button.drawBadge();
  }

  private checkBadges(): void {
    if (!redpont_curscene_precheck()) return;
    for (const button of this.buttons.values()) button.checkBadges();
    this.drawBadges();
  }
}

export function entryBoxesOf(node: Node): PlayEntryBox[] {
  return node instanceof PlayEntryBox ? [node] : node.children.flatMap(entryBoxesOf);
}
