/*
 * Keeps one number, how many furniture invitation rewards can be claimed, and sends it out
 * whenever it is set. A full load recounts it from the reward states, and each claim then takes
 * one off. Both paths go through `count`, so `UPDATE_INVITE_CNT` is sent before the notification
 * with the details.
 */
import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** How many invitation rewards can be claimed. */
    UPDATE_INVITE_CNT: number;
    INIT_FURNITURE_INVITE_REWARD_STATE: { item: FurnitureInviteReward[]; user: readonly InvitedUser[] };
    UPDATE_FURNITURE_INVITE_REWARD_STATE: { type: number; pos_id: string; state: number };
  }
}

export interface InvitedUser {
  player_id: string;
  name: string;
  icon: string;
}

const CLAIMABLE = 1;

export interface FurnitureInviteState {
  pos_id: string;
  state: number;
  need_invite_num: number;
}
export type FurnitureInviteReward = FurnitureInviteState & { invite_num: number };

/** Counts the claimable rewards for furniture invitations. */
export class RewardStates {
  private claimable = 0;

  initFurnitureInviteRewardState(
    invite_num: number,
    content: readonly FurnitureInviteState[],
    user: readonly InvitedUser[],
  ): void {
    const item = content.map((one) => ({ ...one, invite_num }));
    this.count(item.filter(({ state }) => state === CLAIMABLE).length);
    notify('INIT_FURNITURE_INVITE_REWARD_STATE', { item, user });
  }

  updateFurnitureInviteRewardState(claimed: { type: number; pos_id: string; state: number }): void {
    // The claim's own `state` isn't consulted. The floor of 0 keeps an extra claim from making the
    // number negative: from 2, three claims give 1, 0, 0.
    this.count(Math.max(0, this.claimable - 1));
    notify('UPDATE_FURNITURE_INVITE_REWARD_STATE', claimed);
    notify('REQ_SYNC_BASIC_INFO');
  }

  private count(claimable: number): void {
    this.claimable = claimable;
    notify('UPDATE_INVITE_CNT', claimable);
  }
}
