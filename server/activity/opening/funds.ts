/*
 * Sells funds that pay out step by step as the player's stars or the worth of their best dog grow.
 * A fund's entry in the player's state doubles as the proof of purchase: no entry means not
 * bought, an empty list means bought with nothing claimed. fundTrack joins the config rows with
 * that state, and replies, badges and claims all build on it. Worth comes from the stored record,
 * so updateRecords has to run before a track is read.
 */
import { FUNDS, fundReward, WORTH_UNIT } from '#activity/opening/rules';
import type { FundKey, FundRecord } from '#activity/opening/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { BOUGHT_OR_ORDERED } from '#config/TextId';
import { adultsOf } from '#server/dogs/kennel/dogs';
import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { pendingCount } from '#server/market/goods/purchases';
import type { Seller } from '#server/market/goods/Seller';
import { type RewardTrack, trackStates } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';

declare module '#server/State' {
  interface PlayerState {
    /** The claimed rows of each fund that the player has bought. */
    funds: { [K in FundKey]?: number[] };
    /** The highest worth of a dog so far. A fund pays for it even after it has fallen. */
    records: { worth: number };
  }
}

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;
const FUND_KEYS = Object.keys(FUNDS) as FundKey[];

export function updateRecords({ player }: Actor): void {
  const worth = Math.max(0, ...adultsOf(player).map(({ price }) => price));
  // Only ever rises: after a record of 500, selling that dog and keeping one of 300 leaves 500.
  player.records.worth = Math.max(player.records.worth, worth);
}

export function fundTrack({ server, player }: Actor, key: FundKey): RewardTrack {
  const { table, needs } = FUNDS[key];
  const isForStars = needs === 'iStar';
  return {
    steps: server.table(table).map((row) => ({
      needed: row[needs]! * (isForStars ? 1 : WORTH_UNIT),
      reward: fundReward(row),
    })),
    count: isForStars ? starsReached(player) : player.records.worth,
    claimed: player.funds[key] ?? [],
  };
}

/** The growth fund makes way for the next one when it is used up. */
function isOffered(actor: Actor, key: FundKey): boolean {
  if (actor.player.opening_day === 0) return false;
  const isGrown = trackStates(fundTrack(actor, 'growth_fund')).every((state) => state === CLAIMED);
  // The super fund shows only once every growth step is claimed, the growth fund only until then,
  // and the others throughout.
  return key === 'super_growth_fund' ? isGrown : key !== 'growth_fund' || !isGrown;
}

export function fundRecord(actor: Actor, key: FundKey): FundRecord | undefined {
  if (!isOffered(actor, key)) return undefined;
  const isBought = actor.player.funds[key] !== undefined;
  const track = fundTrack(actor, key);
  return {
    invested: isBought ? 1 : 0,
    top_record: track.count,
    reward_states: trackStates(track).map((state) => ({ state: isBought ? state : NOT_REACHED })),
  };
}

export const fundRecords = (actor: Actor): { [K in FundKey]?: FundRecord } =>
  Object.fromEntries(
    FUND_KEYS.flatMap((key) => {
      const record = fundRecord(actor, key);
      return record ? [[key, record]] : [];
    }),
  );

export const hasReadyStep = (actor: Actor, key: FundKey): boolean =>
  fundRecord(actor, key)?.reward_states.some(({ state }) => state === READY) ?? false;

export const fundSellers: Seller[] = FUND_KEYS.map((key) => ({
  sells: (id) => id === FUNDS[key].goods,
  check(purchase) {
    const isBought = purchase.player.funds[key] !== undefined;
    // An order still pending counts as well, so the same fund can't be ordered twice before the
    // first delivery.
    if (isBought || !isOffered(purchase, key) || pendingCount(purchase, purchase.id) > 0)
      throw new Refused(textReason(BOUGHT_OR_ORDERED));
  },
  deliver({ player }) {
    // A repeated delivery must not wipe the rows already claimed, so an existing list stays.
    player.funds[key] ??= [];
    return undefined;
  },
}));
