/*
 * Settles the battles of a day's fighting and hands out what they brought. settleBattles picks the
 * families that have players besides neighbours, and settleBattle adds the area, works out each
 * player's reward and keeps it twice: in family_pk.results with the progress, and through
 * keepResult for claiming. Ordinary battles pay by the share of the rival's packs that was beaten,
 * peak battles by a pool and the player's standing.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { mergeItems } from '#config/rules';
import { FAMILY_BATTLE_TITLE } from '#config/TextId';
import type { FamilyBattleResult } from '#family/battle/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { claimResult, hasPlayed, keepResult, resultOf } from '#server/neighbours/results';
import { isNeighbour } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { type Family, familyNamed, keptFamily } from '../families';
import { competingFamilies, participants } from '../participants';
import { battleOf, fighterOf, placeOf } from './battles';
import { rewardAgainst } from './difficulty';
import { countPacks, houseOf, letNeighboursAttack } from './house';
import { peakRanking, poolOf, standingOf } from './peak';
import { type BattleSeason, contestOf } from './phases';
import { progressOf, unclaimedSteps } from './progress';
import type { FamilyBattle } from './state';

/**
 * The keys are the values of is_peak, so a battle result leads to the season under which its
 * reward is claimed.
 */
const SEASON = { 0: 'family_battle', 1: 'peak_family_battle' } as const;

/** Ends the day's battles: families gain area, and each of their members who has played finds a letter. */
export function settleBattles(server: GameServer, season: BattleSeason): void {
  if (season.phase !== 'FIGHTING') return;
  const contest = contestOf(server, season);
  // Families made up of neighbours alone are left out. If two families with players fight each
  // other, each is settled as the attacker in its own battle.
  const ends = competingFamilies(server, contest).flatMap((family) => {
    const fighters = participants(server, family, contest);
    const hasPlayers = fighters.some((player) => !isNeighbour(server, player));
    const battle = hasPlayers && battleOf(server, family);
    return battle ? { family, battle, fighters } : [];
  });
  for (const end of ends) settleBattle(server, season, end);
}

interface BattleEnd {
  family: Family;
  battle: FamilyBattle;
  fighters: PlayerState[];
}

function settleBattle(
  server: GameServer,
  season: BattleSeason,
  { family, battle, fighters }: BattleEnd,
): void {
  const is_peak = season.name === 'peak_family_battle' ? 1 : 0;
  const share = shareOf(battle);
  const lost = is_peak ? 0 : lostShare(server, season, family, battle);
  const { AREA } = server.table('family_pk/args');
  // With an AREA of 100, beating 3 of 8 packs brings Math.round(37.5) = 38, and 3 rivals beaten in
  // a peak battle bring 150.
  const area_change = Math.round(is_peak ? (AREA * battle.beaten.length) / 2 : AREA * share);
  family.area += area_change;
  const rival = keptFamily(server, battle.rival);
  // A draw isn't a win: shares of 0.5 on both sides give 0. In a peak battle one beaten rival is
  // enough, and rival_name carries the number of them.
  const outcome = {
    is_peak,
    is_win: (is_peak ? battle.beaten.length > 0 : share > lost) ? 1 : 0,
    rival_name: is_peak ? String(battle.beaten.length) : (rival?.name ?? ''),
    area_change,
  } as const;
  const players = fighters.filter((player) => hasPlayed(server, player, season));
  // Neighbours count as sharers too, so the players don't divide the pool among themselves alone.
  const sharers = players.length + fighters.filter((player) => isNeighbour(server, player)).length;
  for (const player of players) {
    const actor = { server, player };
    // The reward comes first, because reward() marks the open steps as claimed and progressOf
    // reads the claims afterwards.
    const reward_list = is_peak ? peakReward(actor, battle, sharers) : reward(actor, battle, share);
    const result: FamilyBattleResult = { ...outcome, ...progressOf(actor, battle), reward_list };
    const others = player.family_pk.results.filter((one) => one.is_peak !== is_peak);
    player.family_pk.results = [...others, result];
    const place = placeOf(server, family) + 1;
    const claim_until = season.phaseEnd + 3 * DAY;
    const { contribution: score } = fighterOf(actor);
    keepResult(actor, season, { place, score, reward_list, claim_until, title: FAMILY_BATTLE_TITLE });
  }
}

function shareOf({ floors }: FamilyBattle): number {
  const { all, beaten } = countPacks(floors);
  // A house without packs counts as unbeaten instead of giving NaN.
  return all === 0 ? 0 : beaten / all;
}

/**
 * How much of the family's own house was beaten in the battle. If the rival fought another family, attacks by its neighbours
 * are worked out instead.
 */
function lostShare(server: GameServer, season: BattleSeason, family: Family, battle: FamilyBattle): number {
  const rival = familyNamed(server, battle.rival);
  if (!rival) return 0;
  const attack = battleOf(server, rival);
  if (attack?.rival === family.id) return shareOf(attack);
  // The attack is played on a house built for this purpose, and its share is read only after
  // letNeighboursAttack has worked on the floors. It lasts from the start of the family's own
  // attack to the end of the phase.
  const floors = houseOf(server, family);
  const { since } = battle;
  const lasts = season.phaseEnd - since;
  letNeighboursAttack(server, { attackers: rival, floors, since, lasts, now: season.phaseEnd, share: 0.5 });
  return shareOf({ ...battle, floors });
}

/** A share of what the rival was worth, half of it without a part in the fights, and the steps that were never claimed. */
function reward(actor: Actor, battle: FamilyBattle, share: number): ItemAmount[] {
  const { server } = actor;
  const { LEAST_COIN } = server.table('family_pk/args');
  const part = fighterOf(actor).contribution > 0 ? 1 : 0.5;
  // If the rival is worth 10000 coins and 0.4 of its packs were beaten, a player without a
  // contribution gets 2000. LEAST_COIN is applied last, so halving can't go below it.
  const coins = Math.max(LEAST_COIN, Math.round(rewardAgainst(server, battle.difficulty) * share * part));
  // Read before the push below, which changes the claims that this depends on.
  const steps = unclaimedSteps(actor, battle);
  fighterOf(actor).claimed.push(...steps);
  const gifts = steps.flatMap((i) => rewardItems(server, server.table('family_pk/progress')[i]!.iReward));
  return mergeItems([{ type: T.COIN, amount: coins }, ...gifts]);
}

/** An equal share of the pool, and what the player's own standing brings. */
function peakReward(actor: Actor, battle: FamilyBattle, sharers: number): ItemAmount[] {
  const { server, player } = actor;
  // A pool of 100 for 3 sharers gives 33 each, and the remainder isn't paid out. Items with a
  // smaller amount than there are sharers drop out.
  const pool = poolOf(server, battle)
    .map(({ type, amount }) => ({ type, amount: Math.floor(amount / sharers) }))
    .filter(({ amount }) => amount > 0);
  const { reward_level } = standingOf(server, peakRanking(server), player);
  const row = server.table('family_peak_pk/rank_user_reward')[reward_level];
  const { LEAST_COIN } = server.table('family_pk/args');
  // A standing without a row in the table still brings the least coins.
  const own = row ? rewardItems(server, row.iReward) : [{ type: T.COIN, amount: LEAST_COIN }];
  return mergeItems([...pool, ...own]);
}

/** The result that waits for the player. One that wasn't claimed in time has gone out by mail. */
export function waitingResult({ player }: Actor): FamilyBattleResult | undefined {
  return player.family_pk.results.find(({ is_peak }) => resultOf(player, SEASON[is_peak])?.claimed === 0);
}

export function claimFinalReward(actor: Actor, is_peak: 0 | 1): ItemAmount[] | undefined {
  return claimResult(actor, SEASON[is_peak]);
}
