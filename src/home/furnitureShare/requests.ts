import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import type { FurnitureInviteState, InvitedUser } from '#player/records/RewardStates';
import { askOwnHome } from '../building/askOwnHome';
import { updateTaskPosSetNet } from '../building/sets';
import { homeData } from '../data/homeData';
import type { SetResult } from '../data/wire';

declare module '#net/Requests' {
  interface Requests {
    'furniture_share/try_furniture_share': {
      args: { player_id: string; house_id: number };
      reply: ShareOffer;
    };
    /** `choose_share` 1 accepts the offer, and any other value declines it. */
    'furniture_share/furniture_share_option': {
      args: { pos_id: string; choose_share: number };
      reply: { choose_share: number; set_info: SetResult[] };
    };
    'furniture_invite/query_reward_list': {
      args: NoArgs;
      reply: { invite_num: number; content: FurnitureInviteState[]; invite_user: InvitedUser[] };
    };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A piece of the share set is on offer. No page shows it. */
    SHOW_FURNITURE_SHARE_VIEW: ShareOffer;
  }
}

interface ShareOffer {
  pos_id: string;
  set_id: string;
}

const OFFER_DELAY_MS = 1500;

/** Asks for the offer of a share, if the step that has just been done has one. */
export function sendReqTryFurnitureShare(subTaskId: number): void {
  const rows = Object.values(getGeneralConfig('furniture_share/info') ?? {});
  if (!rows.some((row) => row?.iSubTaskArr.includes(subTaskId))) return;
  const home = homeData();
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
