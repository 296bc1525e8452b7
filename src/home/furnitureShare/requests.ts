/*
 * Sends the requests about shared furniture and invitation rewards and passes the replies on. A
 * finished step may lead to an offer, which is announced after a delay; the player's choice then
 * goes out as a second request, and an accepted one updates the set at that position. The
 * invitation list goes into the player's reward states instead of the home data.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { askOwnHome } from '../building/askOwnHome';
import { updateTaskPosSetNet } from '../building/sets';
import { homeData } from '../data/homeData';
import type { ShareOffer } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** A piece of the share set is on offer. No page shows it. */
    SHOW_FURNITURE_SHARE_VIEW: ShareOffer;
  }
}

const OFFER_DELAY_MS = 1500;

/** Asks for the offer of a share, if the step that has just been done has one. */
export function sendReqTryFurnitureShare(subTaskId: number): void {
  const rows = Object.values(getGeneralConfig('furniture_share/info') ?? {});
  // Steps that no config row lists cost no request. A missing config counts as having no rows.
  if (!rows.some((row) => row?.iSubTaskArr.includes(subTaskId))) return;
  const home = homeData();
  // The delay runs from the reply and not from the step. The timer is registered with the home
  // data object as its owner.
  const announce = (offer: ShareOffer) =>
    clock.once(OFFER_DELAY_MS, home, () => notify('SHOW_FURNITURE_SHARE_VIEW', offer));
  askOwnHome(
    'furniture_share/try_furniture_share',
    { player_id: home.houseUserId, house_id: home.houseId },
    announce,
    quietly,
  );
}

export function sendReqFurnitureShareOption(pos_id: string, choose_share: number): void {
  if (!pos_id) return;
  // The answer decides, not the argument: unless the reply says 1, the set at the position stays
  // as it was.
  askOwnHome(
    'furniture_share/furniture_share_option',
    { pos_id, choose_share },
    (reply) => reply.choose_share === 1 && updateTaskPosSetNet(reply),
    quietly,
  );
}

export function sendReqFurnitureInviteRewardList(): void {
  const { rewardStates } = PlayerProxy.getCurPlayerProxy();
  askOwnHome(
    'furniture_invite/query_reward_list',
    {},
    ({ invite_num, content, invite_user }) =>
      rewardStates.initFurnitureInviteRewardState(invite_num, content, invite_user),
    quietly,
  );
}
