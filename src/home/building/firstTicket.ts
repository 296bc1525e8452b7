import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';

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
  GameMessageMgr.ask(player, 'home/get_first_furniture_ticket', {}, received, {
    needReSend: true,
    onRefused: hideHand,
  });
}
