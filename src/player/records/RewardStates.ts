import { ConstVal } from '#config/ConstVal';
import type { ItemAmount } from '#config/items';
import { getRewardShowById } from '#config/rewards';
import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** Whether a sign-in reward can be claimed. */
    UPDATE_SIGN_RED: boolean;
    INIT_LOGIN_REWARD_STATE: SignInReward[];
    UPDATE_LOGIN_REWARD_STATE: ClaimedReward;
    /** How many invitation rewards can be claimed. */
    UPDATE_INVITE_CNT: number;
    INIT_INVITE_REWARD_STATE: { item: InviteReward[]; user: readonly InvitedUser[] };
    UPDATE_INVITE_REWARD_STATE: ClaimedReward;
    INIT_FURNITURE_INVITE_REWARD_STATE: { item: FurnitureInviteReward[]; user: readonly InvitedUser[] };
    UPDATE_FURNITURE_INVITE_REWARD_STATE: { type: number; pos_id: string; state: number };
  }
}

type Shown = { icon: string; amount: string }[];

/** A daily reward as listed by the server. State 0 means claimable. */
export interface SignInState {
  state: number;
  type: number;
  reward_id: number;
  timestamp_range: readonly [number, number];
}

export interface SignInReward extends Omit<SignInState, 'reward_id'> {
  /** Its start and end hours. */
  reward_time: readonly number[];
  show_items: Shown;
}

/** A claimed reward: its index in the list, its items and its new state. */
export interface ClaimedReward {
  type: number;
  reward: readonly ItemAmount[];
  state: number;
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
/** An invitation reward as listed by the server. State 0 means claimable. */
export type InviteState = Invitation & { reward_id: number };
export type InviteReward = Invitation & { reward: Shown; invite_num: number };
/** A furniture invitation reward. Here state 1 means claimable. */
export type FurnitureInviteState = Invitation & { pos_id: string };
export type FurnitureInviteReward = FurnitureInviteState & { invite_num: number };

/** Counts the claimable sign-in and invitation rewards. The pages store the details. */
export class RewardStates {
  private claimable = 0;

  initLoginRewardState(rewards: readonly SignInState[]): void {
    notify(
      'UPDATE_SIGN_RED',
      rewards.some(({ state }) => state === 0),
    );
    const hours = ConstVal('SIGNIN_REWARD_TIME', []);
    const entries = rewards.slice(0, hours.length).map(({ reward_id, ...reward }, i) => ({
      ...reward,
      reward_time: hours[i]!,
      show_items: getRewardShowById(reward_id) ?? [],
    }));
    notify('INIT_LOGIN_REWARD_STATE', entries);
  }

  updateLoginRewardState(claimed: ClaimedReward): void {
    notify('UPDATE_LOGIN_REWARD_STATE', claimed);
  }

  initInviteRewardState(
    invite_num: number,
    content: readonly InviteState[],
    user: readonly InvitedUser[],
  ): void {
    const item = content.map(({ reward_id, state, need_invite_num }) => ({
      reward: getRewardShowById(reward_id) ?? [],
      state,
      need_invite_num,
      invite_num,
    }));
    this.count(item, 0);
    notify('INIT_INVITE_REWARD_STATE', { item, user });
  }

  updateInviteRewardState(claimed: ClaimedReward): void {
    this.claimed();
    notify('UPDATE_INVITE_REWARD_STATE', claimed);
    notify('REQ_SYNC_BASIC_INFO');
  }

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
