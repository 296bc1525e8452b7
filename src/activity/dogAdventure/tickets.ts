import { listen } from '#core/listen';
import type { Label } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';

/** The player's tickets for further fights against the boss. */
export const ticketCount = (): number => PlayerProxy.getCurPlayerProxy().bag.dogAdventureBuffTicket;

/** Shows in a label how many tickets the player has, also when that changes. */
export function showTickets(label: Label): void {
  const show = () => {
    label.text = ticketCount();
  };
  listen(label, { UPDATE_DOG_ADVENTURE_TICKET: show });
  show();
}
