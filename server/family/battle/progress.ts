/*
 * Turns the beaten packs of a rival's house into the reward steps that a family's members can
 * claim. The battle's floors give the counts, the table gives the steps, and each player's own
 * fighter gives the claims, so two members of one family can see different states.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { S2CFamilyBattleProgress } from '#family/battle/wire';
import type { Actor } from '#server/Feature';
import { rewardItems } from '#server/player/inventory';
import { type RewardTrack, trackStates } from '#server/player/rewardTrack';
import { fighterOf } from './battles';
import { countPacks } from './house';
import type { FamilyBattle } from './state';

/** The rewards on the way to beating the rival, as the player has claimed them. */
export function trackOf(actor: Actor, { floors }: FamilyBattle): RewardTrack {
  const { all, beaten } = countPacks(floors);
  // A share of 0.25 of 10 packs is 2.5, so that step needs 3.
  const steps = actor.server
    .table('family_pk/progress')
    .map(({ fShare, iReward }) => ({ needed: Math.ceil(fShare * all), reward: iReward }));
  return { steps, count: beaten, claimed: fighterOf(actor).claimed };
}

export function progressOf(actor: Actor, battle: FamilyBattle): S2CFamilyBattleProgress {
  const track = trackOf(actor, battle);
  const { all, beaten } = countPacks(battle.floors);
  const states = trackStates(track);
  return {
    max_num: all,
    cur_num: beaten,
    reward_progress: track.steps.map(({ needed, reward }, i) => ({
      index: needed,
      status: states[i]!,
      reward_list: rewardItems(actor.server, reward as number),
    })),
  };
}

/** The reached steps that the player hasn't claimed. */
export function unclaimedSteps(actor: Actor, battle: FamilyBattle): number[] {
  // The numbers are positions in the table, as in claimed, not the pack counts that progressOf
  // sends as index.
  return trackStates(trackOf(actor, battle)).flatMap((state, i) => (state === CLAIM_STATE.READY ? i : []));
}
