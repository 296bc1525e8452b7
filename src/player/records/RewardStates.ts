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

interface Invitation {
  state: number;
  need_invite_num: number;
}
/** A furniture invitation reward. Here state 1 means claimable. */
export type FurnitureInviteState = Invitation & { pos_id: string };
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
    this.count(item, 1);
    notify('INIT_FURNITURE_INVITE_REWARD_STATE', { item, user });
  }

  updateFurnitureInviteRewardState(claimed: { type: number; pos_id: string; state: number }): void {
    this.claimed();
    notify('UPDATE_FURNITURE_INVITE_REWARD_STATE', claimed);
    notify('REQ_SYNC_BASIC_INFO');
  }

  private count(rewards: readonly Invitation[], claimableState: number): void {
    this.claimable = rewards.filter(({ state }) => state === claimableState).length;
    notify('UPDATE_INVITE_CNT', this.claimable);
  }

  private claimed(): void {
    this.claimable = Math.max(0, this.claimable - 1);
    notify('UPDATE_INVITE_CNT', this.claimable);
  }
}
