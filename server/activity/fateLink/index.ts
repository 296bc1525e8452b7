/*
 * Pairs players for a shared task: using the trigger item starts a search and invites somebody who
 * is online, and an accepted invitation connects the two. The search and the link move on only
 * when requests come in, through catchUp before a request and afterRequest behind it. An
 * invitation is stored with the invited player, so finding out whether a searcher is still asking
 * means looking through the others. If no player accepts, a free neighbour steps in, and a
 * finished link stays until its reward is claimed.
 */
import { FateLinkState } from '#activity/fateLink/enums';
import { LinkAnswer } from '#activity/fateLink/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FATE_LINK_BUSY, FATE_LINK_LATE, REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import { give, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { othersThan, playerNamed, profileOf } from '#server/social/players/profiles';
import { HOUR, MINUTE, SECOND, toSeconds } from '#server/time/days';
import {
  announce,
  connect,
  isFree,
  isInvitable,
  isInvited,
  progressOf,
  searchTime,
  settle,
  stateOf,
  TASK_TIME,
  WHEELS,
} from './link';

const REWARD = 28_050;

/** The wheels that each player had when their request came. */
const wheelsBefore = new WeakMap<PlayerState, number>();

/** After this long, a neighbour accepts, unless a player is still being asked. */
const NEIGHBOUR_WAITS = 12 * SECOND;

/** An answer may be on its way for this long. */
const GRACE = 5 * SECOND;

/** When a neighbour invites the player for the first time, counted from their first wheel, and how often afterwards. */
const FIRST_CALL = 15 * MINUTE;
const NEXT_CALL = 6 * HOUR;

/** Two players, linked by fate, each play some wheels within an hour, and are both rewarded. */
export const fateLink: Feature = {
  newPlayer: () => ({
    fate_link: null,
    fate_search: 0,
    fate_inviter: '',
    fate_invited_until: 0,
    next_fate_call: 0,
    popularity: 0,
  }),

  // A link whose partner is no longer in the state is dropped, because the task info reads the
  // partner without checking that there is one.
  repair: ({ state }) => {
    for (const player of state.allPlayers())
      if (player.fate_link && !state.player(player.fate_link.partner)) player.fate_link = null;
  },

  leaderboards: { world_popularity_rank: ({ popularity }) => popularity },

  neighbours: {
    popularity: ({ player }) => {
      // Below 50 stars there are no links. With 100 stars and a hash of 0.5, 2.5 is rounded down
      // to 2 links, which makes a popularity of 20.
      const links =
        player.star < 50 ? 0 : Math.floor((player.star / 20) * hash(player.user_id, 'popularity'));
      player.popularity = 10 * links;
    },
  },

  catchUp: (actor) => {
    // The search goes first, so that a link it makes is settled in the same pass. The wheels are
    // noted last, as the starting point for afterRequest.
    search(actor);
    settle(actor);
    wheelsBefore.set(actor.player, actor.player.wheels);
  },

  afterRequest: (session) => {
    const { server, player } = session;
    const link = player.fate_link;
    // Requests in which no wheel was played end here, so neither an invitation nor news of
    // progress follows from them.
    if (wheelsBefore.get(player) === player.wheels) return;
    if (!link) return callPlayer(session);
    if (link.finished) return;
    settle(session);
    // Read again because settle may have just finished the link. Progress is announced to both
    // players only while the task goes on.
    if (link.finished) return;
    for (const user_id of [player.user_id, link.partner]) announce(server, { user_id });
  },

  itemUses: {
    [T.FATE_LINK_TRIGGER]: ({ server, player }) => {
      if (!isFree(server, player)) throw new Refused(textReason(FATE_LINK_BUSY));
      // The search is recorded even if nobody can be invited. A later catchUp then looks for a
      // neighbour.
      player.fate_search = server.time.now();
      inviteSomebody({ server, player });
      return undefined;
    },
  },

  handlers: {
    'fate_link/fate_link_state': (_, { player }) => ({
      state: stateOf(player),
      ...(player.fate_search > 0 && { find_teammate_start_time: toSeconds(player.fate_search) }),
    }),

    'fate_link/get_fate_link_task_info': (_, session) => {
      const { server, player } = session;
      const link = player.fate_link;
      const state = stateOf(player);
      if (!link) return { state };
      const { own, partner } = progressOf(session, link);
      const mine = recordOf(session, own);
      const theirs = recordOf({ server, player: server.state.player(link.partner)! }, partner);
      return {
        state,
        end_time: toSeconds(link.start + TASK_TIME),
        send_info: link.is_sender ? mine : theirs,
        receive_info: link.is_sender ? theirs : mine,
        reward_list: rewardItems(server, REWARD),
      };
    },

    'fate_link/link_response': ({ link_state, send_player_id }, session) => {
      const { server, player } = session;
      const sender = playerNamed(session, send_player_id);
      // As long as the invitation is open, no neighbour takes the search over.
      server.catchUp(sender);
      const isTheirs = player.fate_inviter === sender.user_id;
      // Cleared only after the sender has caught up, as search() sees the sender as still asking
      // through this very field. An answer to somebody else's invitation leaves it alone.
      if (isTheirs) player.fate_inviter = '';
      // Any answer other than ACCEPT counts as a refusal and ends here, with the invitation
      // already withdrawn.
      if (link_state !== LinkAnswer.ACCEPT) return {};
      // A neighbour invites without searching, so only a real player has to be still looking for a
      // partner.
      const isWaiting = isNeighbour(server, sender) || stateOf(sender) === FateLinkState.Matching;
      if (!isTheirs || !isFree(server, player) || !isWaiting) throw new Refused(textReason(FATE_LINK_LATE));
      connect(server, sender, player);
      return {};
    },

    'fate_link/get_fate_link_task_reward': (_, { server, player }) => {
      if (!player.fate_link?.finished) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      // Clearing the link is what keeps the reward from being claimed twice.
      player.fate_link = null;
      player.popularity += constant(server, 'FATE_LINK_POPULAR_VALUE_1_FRIEND', 10);
      return { reward_list: give(server, player, REWARD) };
    },
  },
};

function recordOf({ server, player }: Actor, finished_cnt: number) {
  return {
    player_info: { ...profileOf({ server, player }), player_id: player.user_id },
    finished_cnt,
    total_task_cnt: WHEELS,
    popularity: player.popularity,
  };
}

/** Sends an invitation to one of the players who are online and free. */
function inviteSomebody({ server, player }: Actor): void {
  // Being free is not enough: one of the player's sessions must have the common stream open.
  const isThere = (other: PlayerState) =>
    isInvitable(server, other) &&
    server.sessionsOf(other.user_id).some(({ streams }) => streams.has('common'));
  const candidates = othersThan(server, player).filter(isThere);
  if (candidates.length === 0) return;
  invite(server, player, server.random.pick(candidates));
}

function invite(server: GameServer, { user_id: player_id, name }: PlayerState, other: PlayerState): void {
  // There is room for one inviter, so a new invitation replaces an earlier one. With a receive
  // time of 5, it stays open for 10 seconds, as the grace is added on top.
  other.fate_inviter = player_id;
  other.fate_invited_until =
    server.time.now() + constant(server, 'FATE_LINK_RECEIEVE_TIME', 5) * SECOND + GRACE;
  const send_player_info = { player_id, name };
  server.push(other.user_id, 'fate_link/dyn_fate_link_request', { send_player_info });
}

/** Now and then, a neighbour invites a player who is playing wheels. */
function callPlayer({ server, player }: Actor): void {
  const now = server.time.now();
  const isFirst = player.next_fate_call === 0;
  // Checked before the next call is set, so a player who cannot be invited now does not use up a
  // call.
  if (!isInvitable(server, player) || now < player.next_fate_call) return;
  // The first wheel only starts the clock, and the first invitation comes with a wheel played at
  // least 15 minutes later. After that, 6 hours pass between calls, even if no neighbour was free.
  player.next_fate_call = now + (isFirst ? FIRST_CALL : NEXT_CALL);
  const neighbours = isFirst ? [] : freeNeighbours({ server, player });
  if (neighbours.length > 0) invite(server, server.random.pick(neighbours), player);
}

const freeNeighbours = ({ server, player }: Actor): PlayerState[] =>
  othersThan(server, player).filter((other) => isNeighbour(server, other) && isFree(server, other));

/** Goes on with the player's search: a neighbour accepts after a while. Without any, the search ends. */
function search({ server, player }: Actor): void {
  if (player.fate_search === 0) return;
  const waited = server.time.now() - player.fate_search;
  // An open invitation holds the neighbours back beyond the 12 seconds, so the player who was
  // asked can still answer.
  if (waited < NEIGHBOUR_WAITS || isAskingSomebody({ server, player })) return;
  const neighbours = freeNeighbours({ server, player });
  if (neighbours.length > 0) connect(server, player, server.random.pick(neighbours));
  else if (waited >= searchTime(server)) player.fate_search = 0;
}

/**
 * An inviter's id can remain after the time has run out, so isInvited has to hold as well.
 */
const isAskingSomebody = ({ server, player }: Actor): boolean =>
  othersThan(server, player).some(
    (other) => other.fate_inviter === player.user_id && isInvited(server, other),
  );
