import type { NotificationName } from '#core/Notifications';
import type { Node } from '#engine';
import type { EntryName } from './view/entryNames';

/** What a feature contributes to its button, on every bar that has it. */
export interface Entry {
  /** Runs when the button is tapped. */
  open(): void;
  /** The client's own rule. It must hold besides the server's view flag, and alone decides if there is no flag. */
  isShown?(): boolean;
  /** The keys of server badges, of which any one shows the dot; or a function that returns a flag or a count. */
  readonly badge?: readonly string[] | (() => boolean | number);
  /** A deadline in server seconds. The time left replaces the caption until it has passed. */
  countdown?(): number | undefined;
  /** Formats the seconds left. Defaults to days and hours, or HH:MM:SS within the last day. */
  formatTime?(seconds: number): string;
  /** Replace the layout's caption and icon while they return a value. */
  caption?(): string | undefined;
  icon?(): string | undefined;
  /** Draws what the button has beyond the common parts, each time it is updated. */
  draw?(button: Node): void;
  /** Whether the button wiggles to attract attention. */
  isLively?(): boolean;
  /** Runs each time the button appears on a bar: the place to request the feature's data. */
  onShow?(): void;
  /** Runs when the button disappears from a bar that stays. */
  onHide?(): void;
  /** Notifications that change any of the above. Without them, a change shows within a second. */
  readonly refreshOn?: readonly NotificationName[];
}

export type Entries = { [N in EntryName]?: Entry };

/** The entries of all installed features. An entry that is missing here stays hidden. */
export const entries: Entries = {};
