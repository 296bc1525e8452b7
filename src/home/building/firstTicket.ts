import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { REASON } from '../data/rules';
import { hasReason } from './refusals';

/** Claims the furniture ticket that the tutorial gives away. */
export function sendReqGetFirstFurnitureTicket(claimed?: () => void): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const hideHand = () => notify('SHOW_FURNITURE_HAND', '');
  const received = () => {
    hideHand();
    player.guides.guideData.guide_first_furniture_ticket_reward = 1;
    notify('AFTER_FIRST_FURNTIURE_TICKET');
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.FURNITURE_TICKET]);
    claimed?.();
  };
  GameMessageMgr.ask('home/get_first_furniture_ticket', {}, received, {
    needReSend: true,
    // After a lost reply the ticket is claimed already. Without the flag, every tap on furniture would start the guide again.
    onRefused: (refusal) => (hasReason(refusal, REASON.claimed) ? received() : hideHand()),
  });
}
