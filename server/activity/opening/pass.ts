/*
 * Runs the crown pass in rounds of the player's own days, with a free and a paid track that reward
 * levels gained since the round began. startPassRound moves what was ready but unclaimed into owed
 * and replaces the rest of the state, so purchases and claims last for one round. Both tracks are
 * computed from the config and that state by passTrack, then passRecord hides the paid one until
 * it is bought. Claims, badges and leftovers all go through these two.
 */
import { PASS_GOODS, passReward } from '#activity/opening/rules';
import type { FundRecord, OpenServerData, PassKey, PassRound } from '#activity/opening/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import type { ItemAmount } from '#config/items';
import { BOUGHT_OR_ORDERED } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { pendingCount } from '#server/market/goods/purchases';
import type { Seller } from '#server/market/goods/Seller';
import { give } from '#server/player/inventory';
import { claimStep, type RewardTrack, trackStates } from '#server/player/rewardTrack';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import type { Session } from '#server/Session';
import { endOfOwnDay, ownDay } from './days';

declare module '#server/State' {
  interface PlayerState {
    crown_pass: {
      /**
       * Is 0 until the first round starts, and isOffered treats that as no pass.
       */
      round: number;
      /** The player's level when the round began. */
      from_level: number;
      /**
       * Holds for the current round only, as a new round starts from newPass.
       */
      bought: boolean;
      claimed: Record<PassKey, number[]>;
      /** The chat bubbles from before the round, for which it brings something else. */
      bubbles: string[];
      /** What earlier rounds have left unclaimed. */
      owed: ItemAmount[];
    };
  }
}

const ROUND_DAYS = 14;
const TRACKS = ['crown_battle_free', 'crown_battle_cash'] as const;
const { NOT_REACHED, READY } = CLAIM_STATE;

export const newPass = () => ({
  round: 0,
  from_level: 0,
  bought: false,
  claimed: { crown_battle_free: [], crown_battle_cash: [] },
  bubbles: [],
  owed: [],
});

/**
 * The bag's keys are item types as text. Entries whose amount has dropped to 0 don't count as
 * owned.
 */
const bubblesOf = ({ server, player }: Actor): string[] =>
  Object.keys(player.bag).filter(
    (item) =>
      player.bag[Number(item)]! > 0 &&
      server.table('item/item')[item]?.iCategory === ITEM_CATEGORY.CATEGORY_BUBBLE,
  );

/** Starts the current round, and keeps the rewards that the last one has left. */
export function startPassRound(actor: Actor): void {
  const { player } = actor;
  // Days 1 to 14 give round 1, day 15 gives round 2, and day 0 gives round 0.
  const round = Math.ceil(ownDay(actor) / ROUND_DAYS);
  if (player.crown_pass.round === round) return;
  // Has to be worked out before crown_pass is replaced below, because the ready steps depend on
  // the old level, claims and purchase. Rewards of an unbought paid track aren't ready and so are
  // lost with the round.
  const left = player.crown_pass.round === 0 ? [] : TRACKS.flatMap((key) => readyRewards(actor, key));
  const owed = [...player.crown_pass.owed, ...left];
  // Rewards still owed count as owned, so the new round doesn't bring a bubble that is already on
  // its way. The list is fixed for the whole round, which keeps a step's reward the same after a
  // bubble is claimed.
  const bubbles = [...bubblesOf(actor), ...owed.map(({ type }) => String(type))];
  player.crown_pass = { ...newPass(), round, from_level: player.levels.main, bubbles, owed };
}

function passTrack(actor: Actor, key: PassKey): RewardTrack {
  const { server, player } = actor;
  const { bubbles } = player.crown_pass;
  return {
    steps: server.table(`growth_fund/${key}`).map((row) => ({
      needed: row.iCrownLevel,
      reward: [passReward(row, bubbles)],
    })),
    count: player.levels.main - player.crown_pass.from_level,
    claimed: player.crown_pass.claimed[key],
  };
}

function passRecord(actor: Actor, key: PassKey): FundRecord {
  // The free track needs no purchase. For the paid one, bought opens every step that the levels
  // have already reached.
  const isOpen = key === 'crown_battle_free' || actor.player.crown_pass.bought;
  const track = passTrack(actor, key);
  return {
    invested: isOpen ? 1 : 0,
    top_record: track.count,
    reward_states: trackStates(track).map((state) => ({ state: isOpen ? state : NOT_REACHED })),
  };
}

function passRound(actor: Actor): PassRound {
  const { crown_pass, levels } = actor.player;
  // Rounds follow each other without a gap, so round 2 ends with the player's own day 28.
  return {
    pass_level: levels.main - crown_pass.from_level,
    end_time: endOfOwnDay(actor, crown_pass.round * ROUND_DAYS),
    has_pre_reward: crown_pass.owed.length > 0 ? 1 : 0,
  };
}

/** The pass counts levels from its first round on, so it needs the level board. */
const isOffered = ({ server, player }: Actor): boolean =>
  player.crown_pass.round > 0 && (server.table('module_switch/gray_feature_info').FEATURE_CROWN ?? 0) > 0;

export function passData(actor: Actor): Partial<OpenServerData> {
  if (!isOffered(actor)) return {};
  return {
    crown_battle_free: passRecord(actor, 'crown_battle_free'),
    crown_battle_cash: passRecord(actor, 'crown_battle_cash'),
    crown_battle_round_info: passRound(actor),
  };
}

export function claimPassStep(session: Session, key: PassKey, step: number): ItemAmount[] {
  // passTrack itself knows nothing of the purchase, so an unbought paid track has to be turned
  // down before the claim.
  if (!isOffered(session) || passRecord(session, key).invested === 0) throw wrongFormat();
  return claimStep(session, passTrack(session, key), step);
}

function readyRewards(actor: Actor, key: PassKey): ItemAmount[] {
  const { steps } = passTrack(actor, key);
  // Pairs states with steps by index, so both must keep the order of the table.
  return passRecord(actor, key).reward_states.flatMap(({ state }, i) =>
    state === READY ? (steps[i]!.reward as ItemAmount[]) : [],
  );
}

export const hasReadyPassStep = (actor: Actor, key: PassKey): boolean =>
  isOffered(actor) && readyRewards(actor, key).length > 0;

/** Whether earlier rounds have left something to claim. */
export const isOwed = (actor: Actor): boolean => isOffered(actor) && actor.player.crown_pass.owed.length > 0;

export function payOwed({ server, player }: Actor): ItemAmount[] {
  const { owed } = player.crown_pass;
  // Puts a new list in place instead of emptying the old one, which is still needed for the grant
  // below. A second request then finds nothing owed.
  player.crown_pass.owed = [];
  return give(server, player, owed);
}

/** A payment that arrives after the round's end opens the next one. */
export const passSeller: Seller = {
  sells: (id) => id === PASS_GOODS,
  check(purchase) {
    if (!isOffered(purchase) || purchase.player.crown_pass.bought || pendingCount(purchase, purchase.id) > 0)
      throw new Refused(textReason(BOUGHT_OR_ORDERED));
  },
  deliver({ player }) {
    player.crown_pass.bought = true;
    return undefined;
  },
};
