/*
 * Produces the input of a battle without a request from a client. It picks the most valuable team
 * of each player, has the server's fight code play the battle with the given seed, and adds what
 * is shown about both players.
 */
import type { BattleInput } from '#compete/battle/input';
import type { FightPlayer } from '#compete/battle/wire';
import { fight } from '#server/compete/battle/fight';
import { battleSide, mostValuable } from '#server/compete/team/teams';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';

/** A battle of a test or a tour stop between two players' strongest teams. */
export function battleBetween(
  server: GameServer,
  attacker: PlayerState,
  defender: PlayerState,
  seed = 1,
): BattleInput {
  const side = (player: PlayerState) => battleSide(server, player, mostValuable(player));
  return {
    src: 'challenge_player',
    video_data: fight(side(attacker), side(defender), seed),
    attack_player_info: fightPlayer(attacker),
    defense_player_info: fightPlayer(defender),
  };
}

function fightPlayer({ user_id, name, icon, star, avatar, avatar_ext_param }: PlayerState): FightPlayer {
  // Family fields are left blank, whether or not the player has a family.
  const family = { family_id: '', family_name: '', family_score: 0 };
  return { player_id: user_id, name, icon, star, avatar, avatar_ext_param, ...family };
}
