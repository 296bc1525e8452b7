import type { SocialPlayer } from '../model/records';

type Callback = (player: SocialPlayer, from: string) => void;

let pending: { selected: Callback; cancelled?: () => void } | undefined;

/** Has the next conversation that the player taps in the hub handed to `selected`, unless the hub closes first. */
export function setSelectConcernCallback(selected: Callback, cancelled?: () => void): void {
  endSelection();
  pending = { selected, cancelled };
}

/** Ends the pending selection, if there is one: with a player, or else as cancelled. */
export function endSelection(player?: SocialPlayer, from = ''): void {
  const ended = pending;
  pending = undefined;
  if (player) ended?.selected(player, from);
  else ended?.cancelled?.();
}
