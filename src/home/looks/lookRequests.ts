/*
 * Wraps each change of a look in a notification with the payload it needs. Previews go through the
 * local pair, and wearLook through the net pair.
 */
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { isSetPos } from '../tables/furnitureSets';

// Every change of a look is one of these four. The local ones change only the client's model.

export function _reqSetColorLocal(posId: string, color: number, updateUI = true, doAni = true): void {
  notify('REQ_SET_POS_COLOR_LOCAL', { posId, color, extData: { updateUI, doAni } });
}

/**
 * When a colour request follows, the previews pass false for updateUI here, so that the second
 * request of the pair brings the UI up to date.
 */
export function _reqSetSetLocal(pos_id: string, set_id: string, updateUI = true, doAni = true): void {
  notify('REQ_SET_POS_SET_LOCAL', { set_info: [{ pos_id, set_id }], extData: { updateUI, doAni } });
}

export function _reqSetColorNet(posId: string, color: number, ul_type = ColorDoBoxUnlockWay.useCoin): void {
  notify('REQ_SET_POS_COLOR_NET', { posId, color, ul_type });
}

export function _reqSetSetNet(posId: string, setId: string): void {
  if (isSetPos(posId)) notify('REQ_SET_POS_SET_NET', [{ posId, setId }]);
  else GameLogger.LogWarning(`_reqSetSetNet pos ${posId} is not set pos`);
}
