import type { TargetGift, TournamentName } from '#compete/tournaments/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import { TOURNAMENT_GIFT, TOURNAMENT_GIFT_LEFT } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { rewardItems } from '#server/player/inventory';
import { claimStep, type RewardTrack, trackStates } from '#server/player/rewardTrack';
import { textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import type { Season } from '#server/time/seasons';

declare module '#server/State' {
  interface PlayerState {
    /** The gifts that the player has claimed in a tournament, by its name. */
    tournament_gifts: Record<string, { season: number; claimed: number[] }>;
  }
}

/** Gifts for reaching a score in a tournament, one after another. */
export interface Gifts {
  readonly season: Season<TournamentName>;
  readonly score: number;
  /** How much of the score counts for the player. */
  readonly earned: number;
  readonly steps: readonly { needed: number; reward: number }[];
}

/** The gift that the player can claim or is working towards. */
export function giftOf(actor: Actor, gifts: Gifts): TargetGift & { index: number } {
  const track = trackOf(actor, gifts);
  const states = trackStates(track);
  const open = states.findIndex((state) => state !== CLAIM_STATE.CLAIMED);
  const index = open < 0 ? states.length - 1 : open;
  const { needed, reward } = gifts.steps[index]!;
  return {
    index,
    cur_num: gifts.score,
    max_num: needed,
    target_reward_id: reward,
    target_reward_state: states[index]!,
  };
}

export function claimGift(actor: Parameters<typeof claimStep>[0], gifts: Gifts): ItemAmount[] {
  return claimStep(actor, trackOf(actor, gifts), giftOf(actor, gifts).index);
}

export function hasGift(actor: Actor, gifts: Gifts): boolean {
  return giftOf(actor, gifts).target_reward_state === CLAIM_STATE.READY;
}

/** At a tournament's end, the gifts that the player has reached but not claimed go out by mail. */
export function mailGifts(actor: Actor, gifts: Gifts): void {
  const track = trackOf(actor, gifts);
  const left = trackStates(track).flatMap((state, i) => (state === CLAIM_STATE.READY ? [i] : []));
  if (left.length === 0) return;
  track.claimed.push(...left);
  postMail(actor, {
    title: textReason(TOURNAMENT_GIFT),
    content: textReason(TOURNAMENT_GIFT_LEFT),
    reward_list: left.flatMap((i) => rewardItems(actor.server, gifts.steps[i]!.reward)),
  });
}

function trackOf({ player }: Actor, { season, earned, steps }: Gifts): RewardTrack {
  const { name, number, phase } = season;
  if (player.tournament_gifts[name]?.season !== number)
    player.tournament_gifts[name] = { season: number, claimed: [] };
  const { claimed } = player.tournament_gifts[name];
  // Whoever had earned a gift by the end has got it, whichever family they have joined since.
  const reached = steps.flatMap(({ needed }, i) => (needed <= earned ? i : []));
  return { steps, count: earned, claimed: phase === 'OVER' ? reached : claimed };
}
