import type { GroupMatch, PeakDefense } from '#compete/peak/wire';
import { NO_SUCH_FIGHT } from '#config/TextId';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { profileOf } from '#server/social/players/profiles';
import { playerHead } from '../players';
import { BONUS_VERSION } from '../team/teams';
import type { Match } from './state';

/** The id of the match that decided a place of the bracket. */
export function recordOf(server: GameServer, place: number): string | undefined {
  const { peak, peak_matches } = server.state.world;
  return peak_matches[place] && `${peak.season}/bracket/${place}`;
}

/** The match with an id: one of the current bracket, or of the player's own ones in the group stage. */
export function matchNamed({ server, player }: Actor, id: string): Match {
  const { peak, peak_matches } = server.state.world;
  const [season, stage, key] = id.split('/');
  const matches = stage === 'bracket' ? peak_matches : player.peak.group_matches;
  const match = Number(season) === peak.season ? matches[Number(key)] : undefined;
  // One of the two may be missing from a save that was damaged or edited.
  if (!match?.players.every((id) => server.state.player(id))) throw new Refused(textReason(NO_SUCH_FIGHT));
  return match;
}

export function groupRecords({ server, player }: Actor): GroupMatch[] {
  const { season, group_matches } = player.peak;
  return group_matches.flatMap(({ players, winner }, i) => {
    const opponent = server.state.player(players.find((id) => id !== player.user_id)!);
    if (!opponent) return [];
    return {
      win: winner === player.user_id ? 1 : 0,
      player_info: { ...playerHead({ server, player: opponent }), lsid: opponent.lsid },
      record_id: `${season}/group/${i}`,
    };
  });
}

/** A player with the teams of their last match, if there was one. Which ones they will bring next stays their secret. */
export function defenseOf(server: GameServer, player: PlayerState): PeakDefense {
  const { gender, month_card_lv, star } = profileOf({ server, player });
  return {
    player_info: { ...playerHead({ server, player }), star, gender, month_card_lv },
    battle_list: server.state.world.peak_teams[player.user_id] ?? [],
    version: BONUS_VERSION,
  };
}
