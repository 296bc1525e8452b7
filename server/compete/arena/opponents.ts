import type { Opponent, PreChallenge } from '#compete/arena/wire';
import type { TeamDog } from '#compete/team/wire';
import { ARENA_NOT_OPEN, NO_SUCH_OPPONENT } from '#config/TextId';
import { text } from '#server/check';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { playerHead } from '../players';
import { BONUS_VERSION, battleSide, choosableDogs, dogsOf, mostValuable } from '../team/teams';
import { hourlyFood } from './food';
import { defenseOf, defenseStrength, ladder, placeOf } from './ladder';

const OPPONENTS = 5;
/** Opponents are drawn from this many places before the player's and after it. */
const [BETTER, WORSE] = [10, 3];

/** The opponents that the player can choose from, the best first. `draw` replaces them. */
export function opponentsOf(actor: Actor, draw: boolean): Opponent[] {
  const { server, player } = actor;
  const places = ladder(server);
  const own = placeOf(places, player);
  if (own === undefined) throw new Refused(textReason(ARENA_NOT_OPEN));
  const rivals = places.map(({ one }) => one).filter((one) => one !== player);
  const isGone = (id: string) => rivals.every(({ user_id }) => user_id !== id);
  if (draw || player.arena.drawn.length === 0 || player.arena.drawn.some(isGone)) {
    // Nobody is before the leader, who chooses among more of those behind.
    const near = rivals.slice(Math.max(0, own - BETTER), Math.max(OPPONENTS, own + WORSE));
    player.arena.drawn = server.random.sample(near, OPPONENTS).map(({ user_id }) => user_id);
  }
  const drawn = new Set(player.arena.drawn);
  return rivals
    .filter(({ user_id }) => drawn.has(user_id))
    .map((one) => {
      const rank = placeOf(places, one)!;
      const gain = hourlyFood(server, rank) - hourlyFood(server, own);
      return {
        ...playerHead({ server, player: one }),
        rank,
        defense_fight_point: defenseStrength(server, one),
        ...(gain > 0 && { diff_amount: gain }),
      };
    });
}

/** One of the drawn opponents. */
export function opponentNamed({ server, player }: Actor, id: unknown): PlayerState {
  const opponent = player.arena.drawn.includes(text(id)) && server.state.player(text(id));
  if (!opponent) throw new Refused(textReason(NO_SUCH_OPPONENT));
  return opponent;
}

/** The opponent's team, and the dogs that the player can choose from. */
export function preChallenge(actor: Actor, opponent: PlayerState): PreChallenge {
  const { player } = actor;
  const { arena } = player;
  arena.round = { id: arena.round.id + 1, player_id: opponent.user_id };
  const attack = dogsOf(player, arena.attack);
  return {
    defense_info: { player_id: opponent.user_id, battle_list: [defenseDogs(actor, opponent)] },
    team_list: [
      attack.length > 0 ? attack.map(({ type, index }) => ({ type, index })) : mostValuable(player),
    ],
    pet_info_list: choosableDogs(player),
    version: BONUS_VERSION,
    team_hash: teamHash(actor, opponent),
    round_id: arena.round.id,
  };
}

/** Changes with the team and with whatever decides its strength. */
export function teamHash(actor: Actor, opponent: PlayerState): string {
  return defenseDogs(actor, opponent)
    .map(({ type, index, max_hp }) => `${type}.${index}.${max_hp}`)
    .join('-');
}

function defenseDogs({ server }: Actor, opponent: PlayerState): (TeamDog & { max_hp: number })[] {
  const team = defenseOf(server, opponent);
  const { fight_list } = battleSide(server, opponent, team);
  return dogsOf(opponent, team).map((dog, i) => ({ ...dog, max_hp: fight_list[i]!.max_hp }));
}
