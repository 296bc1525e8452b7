/*
 * Settles a fight for a place and turns stored fights into replays and records. `fightForPlace`
 * freezes both teams with a random seed, and anything later asked about the fight, its winner
 * included, is worked out by fighting that same battle again. The result is therefore never
 * stored, and the stored teams and seed must stay as they are. Places aren't stored either: a win
 * changes the worth held by both players, and the ladder follows from that.
 */
import type { ArenaFight, FightRecord } from '#compete/arena/wire';
import type { Team } from '#compete/team/wire';
import type { GameServer } from '#server/GameServer';
import { isNeighbour } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { dayOf, toSeconds } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';
import { fight } from '../battle/fight';
import { fightPlayer } from '../players';
import { battleSide } from '../team/teams';
import { defenseOf, ladder, placeOf, worthOf } from './ladder';
import type { StoredFight } from './state';

/**
 * The most fights kept for a player; a further one pushes out the oldest.
 */
const MOST_STORED = 20;

/** Lets a player fight for another's place, and stores the fight for both. */
export function fightForPlace(
  server: GameServer,
  attacker: PlayerState,
  team: Team,
  defender: PlayerState,
): StoredFight {
  // Both players must take part in the arena: the ranks are used below as if always found.
  const places = ladder(server);
  const [prev_rank, defender_rank] = [placeOf(places, attacker)!, placeOf(places, defender)!];
  // The id is only a placeholder here, as `store` gives each player's copy a number of their own.
  const stored: StoredFight = {
    id: 0,
    // The neighbours attack at midnight, which may be settled much later.
    time: seasonNow(server),
    attacker: fightPlayer({ server, player: attacker }),
    defender: fightPlayer({ server, player: defender }),
    attack: battleSide(server, attacker, team),
    defense: battleSide(server, defender, defenseOf(server, defender)),
    seed: server.random.int(0, 2 ** 31),
    prev_rank,
    post_rank: prev_rank,
    defender_rank,
  };
  if (isWonBy(stored, attacker) && defender_rank < prev_rank) {
    // They swap places. The winner comes right before the other.
    const [better, worse] = [worthOf(server, defender) + 1, worthOf(server, attacker)];
    // Both worths were read above before either is changed. The day matters for neighbours, whose
    // held worth counts in full only on that day.
    const held_day = dayOf(seasonNow(server));
    Object.assign(attacker.arena, { held: better, held_day });
    Object.assign(defender.arena, { held: worse, held_day });
    // Ranks come from worth, so the ladder has to be built again to see where the winner now
    // stands.
    stored.post_rank = placeOf(ladder(server), attacker)!;
  }
  for (const player of [attacker, defender]) store(server, player, stored);
  return stored;
}

/** The fight with its battle, for the replay and the result page. */
export function replayOf(stored: StoredFight): ArenaFight {
  const battle = fight(stored.attack, stored.defense, stored.seed);
  return {
    attack_player_info: stored.attacker,
    defense_player_info: stored.defender,
    process_list: [battle],
    winner_player_id: battle.winner_player_id,
    prev_rank: stored.prev_rank,
    post_rank: stored.post_rank,
  };
}

export function recordOf(stored: StoredFight, player: PlayerState): FightRecord {
  const isAttacker = stored.attacker.player_id === player.user_id;
  // The record describes the other side, whose fight points are the summed `max_hp` of its dogs.
  const other = isAttacker ? stored.defense : stored.attack;
  return {
    record_id: String(stored.id),
    player_info: isAttacker ? stored.defender : stored.attacker,
    player_rank: isAttacker ? stored.defender_rank : stored.prev_rank,
    fight_point: other.fight_list.reduce((sum, { max_hp }) => sum + max_hp, 0),
    win: isWonBy(stored, player) ? 1 : 0,
    create_time: toSeconds(stored.time),
  };
}

export function isWonBy({ attack, defense, seed }: StoredFight, { user_id }: PlayerState): boolean {
  return fight(attack, defense, seed).winner_player_id === user_id;
}

/** Neighbours need no records. */
function store(server: GameServer, player: PlayerState, stored: StoredFight): void {
  if (isNeighbour(server, player)) return;
  const id = ++player.arena.last_fight_id;
  player.arena_fights = [{ ...stored, id }, ...player.arena_fights].slice(0, MOST_STORED);
}
