/*
 * Shows and pays the rewards for reaching numbers of invited players. Both handlers and the badge
 * build the same reward track from the table, the length of `player.invited` and the saved claims,
 * so that they agree on what is ready. The list of invited players is only read here.
 */
import { REWARD_STATE } from '#activity/bonus/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { RedPointType } from '#hud/badges/enums';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { claimStep, type RewardTrack, trackStates } from '#server/player/rewardTrack';

declare module '#server/State' {
  interface PlayerState {
    /** The claimed rewards for invited players. */
    invite_claims: number[];
  }
}

/**
 * The client has a separate set of states for these rewards, so the track's states are translated
 * before they are sent.
 */
const STATES = {
  [CLAIM_STATE.NOT_REACHED]: REWARD_STATE.INVALID,
  [CLAIM_STATE.READY]: REWARD_STATE.NOT_RECEIVED,
  [CLAIM_STATE.CLAIMED]: REWARD_STATE.RECEIVED,
};

/** Rewards for inviting players. Following the link counts the invitation, in `share/links`. */
export const invitations: Feature = {
  newPlayer: () => ({ invite_claims: [] }),

  badges: {
    [RedPointType.INVITE_REWARD]: (actor) =>
      isOpen(actor, 'bonus') && trackStates(trackOf(actor)).includes(CLAIM_STATE.READY),
  },

  handlers: {
    'invite/query_state': (_, session) => {
      const { server, player } = session;
      // The track's steps come from the same table in the same order, so `states[i]` belongs to
      // row `i` below.
      const track = trackOf(session);
      const states = trackStates(track);
      return {
        invite_num: track.count,
        content: server.table('invite/reward').map(({ iPlayers, iReward }, i) => ({
          state: STATES[states[i]!],
          need_invite_num: iPlayers,
          reward_id: iReward,
        })),
        invite_user: player.invited.map((user_id) => ({
          user_id,
          icon: server.state.player(user_id)?.icon ?? '',
        })),
      };
    },

    'invite/get_invite_reward': ({ type }, session) => {
      // The reply says received without checking again, so the claim has to come first.
      const reward = claimStep(session, trackOf(session), type);
      return { type, reward, state: REWARD_STATE.RECEIVED };
    },
  },
};

/**
 * The count is the length of the list, so each entry in `invited` counts once towards every step.
 */
function trackOf({ server, player }: Actor): RewardTrack {
  return {
    steps: server.table('invite/reward').map(({ iPlayers: needed, iReward: reward }) => ({ needed, reward })),
    count: player.invited.length,
    claimed: player.invite_claims,
  };
}
