/*
 * Binds one entry's optional callbacks to the children of its box. The owner calls `update` with
 * the visibility it has decided; that draws the icon, caption, countdown and badge, and runs the
 * show or hide hook when the visibility changes. The box's own `visible` flag is the shared state:
 * the badge methods and the wiggle do nothing while it is false.
 */
import { getTimeLeftText } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { type Button, clock, type Image, type Label, tween } from '#engine';
import type { Entry } from '#scene/entries';
import { getChildEx } from '#scene/lookup';
import type { PlayEntryBox } from '#ui/components/PlayEntryBox';
import { isBadgeOn } from '../badges/bindBadge';

const TAP_PAUSE_MS = 500;
const WIGGLE_EVERY_MS = 2400;
const HIGHEST_COUNT = 99;

/** Draws a feature's entry into a box that was built by the kit's `entryButton`. */
export class EntryButton {
  private readonly icon: Image;
  private readonly caption: Label;
  private readonly time: Label;
  private readonly dot: Image;
  private readonly count: Label;
  private readonly layout: { skin: string; caption: string };

  constructor(
    readonly box: PlayEntryBox,
    private readonly entry: Entry,
  ) {
    this.icon = getChildEx(box, 'icon')!;
    this.caption = getChildEx(box, 'text')!;
    this.time = getChildEx(box, 'time')!;
    this.dot = getChildEx(box, 'imgRed')!;
    this.count = getChildEx(box, 'count')!;
    // Kept from before the first draw, so that an entry whose callback returns undefined gets the
    // layout's look back instead of its previous one.
    this.layout = { skin: this.icon.skin, caption: this.caption.text };
    getChildEx<Button>(box, 'button')!.onClick(box, () => entry.open(), { throttle: TAP_PAUSE_MS });
    if (entry.isLively) clock.loop(WIGGLE_EVERY_MS, box, () => this.wiggle());
  }

  update(isShown: boolean): void {
    const { box, entry, layout } = this;
    const wasShown = box.visible;
    box.visible = isShown;
    if (wasShown && !isShown) entry.onHide?.();
    if (!isShown) return;
    this.icon.skin = entry.icon?.() ?? layout.skin;
    this.caption.text = entry.caption?.() ?? layout.caption;
    this.drawCountdown();
    this.drawBadge();
    entry.draw?.(box);
    // Only a change from hidden to shown goes on from here, so the ticks of a visible entry
    // neither repeat the badge requests nor call onShow again.
    if (wasShown) return;
    this.checkBadges();
    entry.onShow?.();
  }

  /** Requests the server badges that are still unknown, and re-evaluates the others. */
  checkBadges(): void {
    const { badge = [] } = this.entry;
    if (this.box.visible && typeof badge !== 'function')
      for (const key of badge) notify('CHECK_COMMON_RED_POINT', key);
  }

  drawBadge(): void {
    if (!this.box.visible) return;
    const { badge = [] } = this.entry;
    const value = typeof badge === 'function' ? badge() : isBadgeOn(...badge);
    const hasCount = typeof value === 'number';
    // Number() turns true into 1 and undefined into NaN, so counts, flags and missing values share
    // one test.
    this.dot.visible = Number(value) > 0;
    this.dot.scale(hasCount ? 0.85 : 0.65);
    // A count of 120 is drawn as 99, and 0 as nothing.
    this.count.text = hasCount && value > 0 ? Math.min(value, HIGHEST_COUNT) : '';
  }

  /** Pops the icon up, for an entry that has just been unlocked. */
  popIn(): void {
    tween(this.icon.scale(0.2), { scaleX: 1, scaleY: 1 }, 450, 'backOut');
  }

  private drawCountdown(): void {
    const { entry, time } = this;
    // Both sides are in seconds. Without a countdown the end is 0, so the difference is negative
    // and the time's parent is hidden.
    const left = (entry.countdown?.() ?? 0) - Math.floor(Now() / 1000);
    time.parent!.visible = left > 0;
    if (left > 0) time.text = (entry.formatTime ?? getTimeLeftText)(left);
  }

  private wiggle(): void {
    if (!this.box.visible || !this.entry.isLively?.()) return;
    const { icon } = this;
    const swings = tween(icon, { rotation: -12 }, 90, 'quadOut');
    // The last swing returns to 0, so that the icon doesn't stay tilted until the next wiggle.
    for (const rotation of [10, -7, 4, 0]) swings.append(icon, { rotation }, 120, 'quadInOut');
  }
}
