import { NO_BATTLE_NOW } from '#config/TextId';
import { isUnderWay } from '#family/battle/rules';
import type { FamilyPkStatus as Status } from '#family/enums';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { ranked } from '#server/neighbours/rivals';
import { Refused, textReason } from '#server/refusals';
import { HOUR } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';
import { requireMember } from '../authority';
import { type Family, familiesOf, familyNamed, scoreOf } from '../families';
import { difficultyOf } from './difficulty';
import { countPacks, houseOf, letNeighboursAttack } from './house';
import {
  type BattleSeason,
  battleSeason,
  fightingStart,
  isPeak,
  seasonKey,
  statusOf,
  takesPart,
} from './phases';
import { type FamilyBattle, type Fighter, newFighter } from './state';

const CANDIDATES = 3;
/** How much of a house the neighbours beat by themselves, and how long they take for it. */
const NORMAL = { share: 0.5, lasts: 22 * HOUR };
const PEAK = { share: 1, lasts: 4 * HOUR };

/** The families that may be chosen as a rival: those with the nearest scores, the weakest first. */
export function candidatesFor(server: GameServer, family: Family): Family[] {
  const own = scoreOf(server, family);
  const distance = (other: Family) => Math.abs(scoreOf(server, other) - own);
  return familiesOf(server)
    .filter((other) => other !== family)
    .sort((a, b) => distance(a) - distance(b) || a.init_time - b.init_time)
    .slice(0, CANDIDATES)
    .sort((a, b) => scoreOf(server, a) - scoreOf(server, b));
}

/** All other families, in the order in which a peak battle leads to them. */
export function peakRivals(server: GameServer, family: Family): Family[] {
  return familiesOf(server)
    .filter((other) => other !== family)
    .sort((a, b) => scoreOf(server, a) - scoreOf(server, b) || a.init_time - b.init_time);
}

/** The family's battle of this season, up to date. Undefined without a rival, or before it has chosen one. */
export function battleOf(server: GameServer, family: Family): FamilyBattle | undefined {
  const season = battleSeason(server);
  const { family_battles } = server.state.world;
  const stored = family_battles[Number(family.id)];
  // A rival may have been dissolved since it was chosen.
  const isThere = stored && (stored.floors.length > 0 || familyNamed(server, stored.rival));
  const chosen = isThere && stored.season === seasonKey(season) ? stored : undefined;
  if (season.phase === 'PREPARE') return chosen;
  if (!takesPart(server, family, season)) return undefined;
  // A family of neighbours whose battle nobody has seen.
  if (season.phase === 'FIGHTING_END') return chosen?.floors.length ? chosen : undefined;
  const battle = chosen ?? begin(server, family, season);
  if (battle) fight(server, family, battle, season);
  return battle;
}

/** Without a choice, a family gets the middle one of its candidates. */
function begin(server: GameServer, family: Family, season: BattleSeason): FamilyBattle | undefined {
  const candidates = candidatesFor(server, family);
  const rival = isPeak(season) ? peakRivals(server, family)[0] : candidates[candidates.length >> 1];
  return rival && choose(server, family, rival);
}

export function choose(server: GameServer, family: Family, rival: Family): FamilyBattle {
  const season = battleSeason(server);
  const battle: FamilyBattle = {
    season: seasonKey(season),
    rival: rival.id,
    difficulty: difficultyOf(server, family, rival),
    since: fightingStart(season),
    floors: [],
    beaten: [],
  };
  server.state.world.family_battles[Number(family.id)] = battle;
  return battle;
}

function fight(server: GameServer, family: Family, battle: FamilyBattle, season: BattleSeason): void {
  const pace = isPeak(season) ? PEAK : NORMAL;
  const now = seasonNow(server);
  do {
    if (battle.floors.length === 0) {
      const rival = familyNamed(server, battle.rival);
      if (rival) battle.floors = houseOf(server, rival);
    }
    const { floors, since } = battle;
    letNeighboursAttack(server, { attackers: family, floors, since, now, ...pace });
  } while (isPeak(season) && isHouseBeaten(battle) && advance(server, family, battle));
}

export function isHouseBeaten({ floors }: FamilyBattle): boolean {
  const { all, beaten } = countPacks(floors);
  return beaten === all;
}

/** Goes on to the next rival of a peak battle. Returns false if there is none. */
function advance(server: GameServer, family: Family, battle: FamilyBattle): boolean {
  if (!battle.beaten.includes(battle.rival)) battle.beaten.push(battle.rival);
  const next = peakRivals(server, family).find(({ id }) => !battle.beaten.includes(id));
  if (!next) return false;
  // Nobody may have looked at the battle for hours.
  const since = Math.min(seasonNow(server), battle.since + PEAK.lasts);
  Object.assign(battle, { rival: next.id, since, floors: [], lastFloors: battle.floors });
  return true;
}

/** The family's state, as clients show it. */
export function pkStatusOf(server: GameServer, family: Family): Status {
  const season = battleSeason(server);
  const battle = battleOf(server, family);
  const isDone = battle?.beaten.includes(battle.rival) ?? false;
  return statusOf(server, family, season, battle !== undefined, isDone);
}

export const isFighting = (server: GameServer, family: Family): boolean =>
  isUnderWay(pkStatusOf(server, family));

/** The battle of the player's family, for what the house's page shows. Refuses the request if there is none. */
export function requireBattle(actor: Actor): { family: Family; battle: FamilyBattle } {
  const { family } = requireMember(actor);
  const battle = battleOf(actor.server, family);
  if (!battle || battle.floors.length === 0) throw new Refused(textReason(NO_BATTLE_NOW));
  return { family, battle };
}

/** What the player has done in the current battle. */
export function fighterOf({ server, player }: Actor): Fighter {
  const season = seasonKey(battleSeason(server));
  if (player.family_pk.season !== season) {
    const { tired, ticket_day, notice_day, results } = player.family_pk;
    player.family_pk = { ...newFighter(), season, tired, ticket_day, notice_day, results };
  }
  return player.family_pk;
}

/** A family's place by area, from 0. One without members has the place that it would have. */
export function placeOf(server: GameServer, family: Family): number {
  const families = new Set([...familiesOf(server), family]);
  return ranked(families, ({ area }) => area).findIndex(({ one }) => one === family);
}
