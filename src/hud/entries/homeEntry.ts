import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { Entry } from '#scene/entries';
import { homeBadge } from '../badges/homeBadge';

/** Leads from the board and the yard to the player's home. */
export const homeEntry: Entry = {
  open: () => notify('REQ_GET_HOME_INFO', { playerId: playerId() }),
  badge: () => homeBadge().isOn,
  isLively: () => homeBadge().isOn,
  refreshOn: ['SHOW_HOME_RED'],
};
