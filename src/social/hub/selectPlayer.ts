import type { SocialPlayer } from '../model/records';

type Callback = (player: SocialPlayer, from: string) => void;

let pending: { selected: Callback; cancelled?: () => void } | undefined;

/** Passes the next player who is tapped in the hub or the follow list to `selected`, unless that page closes first. */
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
