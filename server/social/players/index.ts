/*
 * Keeps whom a player follows and blocks and whose messages they accept, and answers requests for
 * profiles and lists of players. The ids in `follows` are turned into players by `followedBy` and
 * into what the client sees by `entryOf`. Changes to follows and blocks first pass `requireOther`,
 * then get a new list from `withMember`. The two times stored here are what `presenceOf` works
 * from for players who aren't neighbours.
 */
import { FOLLOWS_FULL, NOT_YOURSELF } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { neighboursOf } from '#server/neighbours/index';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { AcceptType } from '#social/model/enums';
import { adultsOf } from '../../dogs/kennel/dogs';
import { reactLater } from '../chatter';
import { entryOf } from './entryOf';
import { othersThan, playerNamed } from './profiles';

declare module '#server/State' {
  interface PlayerState {
    /** The ids of the players that this one follows, in the order in which they were added. */
    follows: string[];
    /** In seconds; 0 before the first login. */
    last_login_time: number;
    /**
     * In seconds; 0 before the first request.
     */
    last_seen_time: number;
  }
}

const MOST_FOLLOWS = 100;
const RANDOM_PLAYERS = 10;
/** How many of the followed neighbours follow back. */
const FOLLOWS_BACK = 0.4;
/** `last_seen_time` is only this exact, in seconds, so that not every request has to be saved. */
const SEEN_STEP = 300;

/**
 * Ids that no longer belong to a player are skipped.
 */
export function followedBy({ server, player }: Actor): PlayerState[] {
  return player.follows.flatMap((id) => server.state.player(id) ?? []);
}

/** Profiles, and what players have decided about each other: follows, blocks and whose messages they accept. */
export const players: Feature = {
  newPlayer: () => ({ follows: [], last_login_time: 0, last_seen_time: 0 }),

  joined: ({ server, player }) => {
    player.last_login_time = toSeconds(server.time.now());
  },

  afterRequest: ({ server, player }) => {
    const now = toSeconds(server.time.now());
    // If the stored time is 1000, a request at 1299 leaves it alone and one at 1300 moves it.
    if (now - player.last_seen_time >= SEEN_STEP) player.last_seen_time = now;
  },

  neighbours: {
    follows: ({ server, player }) => {
      const all = neighboursOf(server);
      const place = all.indexOf(player);
      // Places outside the list are dropped: the first neighbour, at place 0, follows those at 1
      // and 5 only.
      player.follows = [place - 1, place + 1, place + 5].flatMap((i) => all[i]?.user_id ?? []);
    },
  },

  handlers: {
    'profile/profile_basic_info': ({ player_id }, session) => {
      // Unlike follow and block, this also accepts the player's own id.
      const other = playerNamed(session, player_id);
      return { ...entryOf(session, other), pet_list: adultsOf(other) };
    },

    'profile/get_follow_users': (_, session) => ({
      follow_users: followedBy(session).map((other) => entryOf(session, other)),
    }),

    'profile/get_close_friends': (_, session) => ({
      close_friend_users: followedBy(session)
        .filter(({ follows }) => follows.includes(session.player.user_id))
        .map((other) => entryOf(session, other)),
    }),

    'profile/follow': ({ player_id, flag }, session) => {
      const { server, player } = session;
      // This also refuses ids that name no player, which the lookup of the receiver below relies
      // on.
      requireOther(session, player_id);
      player.follows = withMember(player.follows, player_id, flag === true);
      if (player.follows.length > MOST_FOLLOWS)
        throw new Refused(textReason(FOLLOWS_FULL), { player_id, is_follow: 0 });
      if (flag === true && server.random.chance(FOLLOWS_BACK))
        reactLater(session, server.state.player(player_id)!, (neighbour) => {
          // The reaction comes a moment later, and the player may have stopped following by then.
          if (player.follows.includes(player_id))
            neighbour.follows = withMember(neighbour.follows, player.user_id, true);
        });
      return { player_id, is_follow: flag === true ? 1 : 0 };
    },

    'profile/block': ({ player_id, flag }, session) => {
      requireOther(session, player_id);
      session.player.blocked = withMember(session.player.blocked, player_id, flag === true);
      return { player_id, is_block: flag === true ? 1 : 0 };
    },

    'profile/set_accept_type': ({ accept_type }, { player }) => {
      player.accept_type = whole(accept_type, AcceptType.EVERYONE, AcceptType.NOBODY);
      return { accept_type };
    },

    'profile/get_random_players': (_, { server, player }) => {
      // Players are left out if either side has blocked the other, so fewer than RANDOM_PLAYERS
      // may come back.
      const others = server.random.sample(othersThan(server, player), RANDOM_PLAYERS);
      return { player_ids: others.map(({ user_id }) => user_id) };
    },
  },
};

function requireOther(actor: Actor, player_id: string): void {
  // Compares the player objects themselves, so `playerNamed` has to return the stored state and
  // not a copy.
  if (playerNamed(actor, player_id) === actor.player) throw new Refused(textReason(NOT_YOURSELF));
}

/**
 * Returns a new list and leaves `ids` as it is. Adding an id that is already there keeps its
 * place: a, b with a added stays a, b. Removing one that is absent changes nothing.
 */
function withMember(ids: readonly string[], id: string, isMember: boolean): string[] {
  return isMember ? [...new Set([...ids, id])] : ids.filter((other) => other !== id);
}
