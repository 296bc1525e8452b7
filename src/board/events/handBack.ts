import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';

/** Syncs the coins of a finished event, and lets the board continue. */
export function endEventCore(): void {
  notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
  notify('EVENT_COMMIT_REWARD_SHOWONE');
}
