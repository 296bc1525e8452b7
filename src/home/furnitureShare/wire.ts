/*
 * Declares the arguments and replies of the furniture share and invitation requests by merging
 * them into the shared `Requests` interface, so that calls using these names are type-checked.
 */
import type { NoArgs } from '#net/Requests';
import type { FurnitureInviteState, InvitedUser } from '#player/records/RewardStates';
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

/**
 * Serves both as the reply to the try request and as the payload of the notification that
 * announces it, so a changed field affects both.
 */
export interface ShareOffer {
  pos_id: string;
  set_id: string;
}
