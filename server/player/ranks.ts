/*
 * Ranks players by the score functions that features register, and answers requests for a slice of
 * a board or for the player's own place. Both handlers use `leaderboard`, which ranks all players
 * anew at each call, so nothing has to be updated when a score changes. Places count from 0, and
 * -1 means that the player isn't listed.
 */
import type { RankEntry } from '#player/records/Ranks';
import { text, whole } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { ranked } from '../neighbours/rivals';
import { Refused } from '../refusals';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    /** The place last reported to the player, by leaderboard. */
    places: Record<string, number>;
  }
}

const LONGEST_LIST = 100;

/** Everyone on a leaderboard, the best first. */
export function leaderboard(server: GameServer, type: string): PlayerState[] {
  const score = server.leaderboards.get(type);
  if (!score) throw new Refused('there is no such leaderboard');
  const players = ranked(server.state.allPlayers(), (player) => score(player, server));
  // A score of 0 keeps a player off the board, so a newcomer without stars isn't on `world_rank`.
  return players.filter((entry) => entry.score > 0).map(({ one }) => one);
}

export const ranks: Feature = {
  newPlayer: () => ({ places: {} }),
  leaderboards: { world_rank: ({ star }) => star },
  handlers: {
    'rank/get_rank': ({ type, begin, end }, { server, player }) => {
      const first = whole(begin);
      // `end` is exclusive. With `begin` 20, its range is 20 to 120.
      const last = whole(end, first, first + LONGEST_LIST);
      const players = leaderboard(server, text(type));
      // The first feature with extra fields for this board supplies them. Without one, entries
      // stay basic.
      const fields = server.features.flatMap(({ rankFields }) => rankFields?.[type] ?? [])[0];
      const entry = (one: PlayerState, rank?: number) => ({
        ...basicEntry(one, rank),
        ...fields?.({ server, player: one }),
      });
      const list = players.slice(first, last).map((one, i) => entry(one, first + i));
      const place = players.indexOf(player);
      return {
        type,
        begin,
        end: first + list.length,
        list,
        me: entry(player, place < 0 ? undefined : place),
      };
    },

    'rank/get_place': ({ type }, { server, player }) => {
      // `leaderboard` throws for an unknown type before `places` is written, so only registered
      // boards become keys.
      const place = leaderboard(server, text(type)).indexOf(player);
      const before = player.places[type] ?? place;
      player.places[type] = place;
      // Climbing from place 7 to 4 gives 3. The first request compares the place with itself and
      // gives 0.
      return { type, changed: before - place };
    },
  },
};

function basicEntry({ user_id, name, icon, gender, star }: PlayerState, rank?: number): RankEntry {
  return { player_id: user_id, name, icon, gender, star, rank };
}
