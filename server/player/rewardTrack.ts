import { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import { whole } from '../check';
import type { GameServer } from '../GameServer';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import { give, rewardItems } from './inventory';

/** Rewards that are claimed once each, when a count reaches their requirement. */
export interface RewardTrack {
  steps: readonly { needed: number; reward: number | readonly ItemAmount[] }[];
  /** What the player has reached. */
  count: number;
  /** The claimed steps, as stored in the player's state. */
  claimed: number[];
}

/** The state of each step. */
export function trackStates({ steps, count, claimed }: RewardTrack): CLAIM_STATE[] {
  return steps.map(({ needed }, i) => {
    if (claimed.includes(i)) return CLAIM_STATE.CLAIMED;
    return count >= needed ? CLAIM_STATE.READY : CLAIM_STATE.NOT_REACHED;
  });
}

/** Grants a step's reward and returns its items. Refuses the request unless the step is ready. */
export function claimStep({ server, player }: Session, track: RewardTrack, step: number): ItemAmount[] {
  const index = whole(step);
  if (trackStates(track)[index] !== CLAIM_STATE.READY) throw new Refused('');
  track.claimed.push(index);
  return give(server, player, track.steps[index]!.reward);
}

/** What the player has reached but not claimed. It goes out by mail when the track ends. */
export function unclaimedItems(server: GameServer, track: RewardTrack): ItemAmount[] {
  const states = trackStates(track);
  const rewards = track.steps.flatMap(({ reward }, i) => (states[i] === CLAIM_STATE.READY ? [reward] : []));
  return rewards.flatMap((reward) => (typeof reward === 'number' ? rewardItems(server, reward) : reward));
}
