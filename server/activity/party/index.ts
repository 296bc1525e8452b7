/*
 * Serves the web requests by which friends team up. Login trades a game session code for a token;
 * the other routes share one function that turns the token back into a player, catches them up and
 * runs an action from a table. The actions find other players by page key and leave the team rules
 * to the helpers in teams. A refusal comes back as a record, not as an exception.
 */
import { randomBytes } from 'node:crypto';
import { ACTIVITY_STATE } from '#activity/party/rules';
import type { Outcome, TeamAction, TeamRecord, UserRecord } from '#activity/party/wire';
import { PARTY_FULL, PARTY_JOINED, PARTY_NEW_ONLY, PARTY_OVER, REWARD_NOT_CLAIMABLE } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { create, hasNew, isBound, isFull, join, joinState, teamOf, teamRecord, userRecord } from './teams';

const [ORDINARY_REWARD, ADVANCED_REWARD] = [3001, 3002];

/** Who has logged in to the service, by token. After a restart, clients log in again. */
const logins = new WeakMap<GameServer, Map<string, string>>();

type Action = (actor: Actor, pageKey: string) => Outcome | TeamRecord | UserRecord;

const failure = (msg: string): Outcome => ({ success: false, msg });

/**
 * There is no entry for can_join, because join_team looks up a text only after ruling that state
 * out.
 */
const REASONS = {
  [ACTIVITY_STATE.team_valid]: PARTY_OVER,
  [ACTIVITY_STATE.team_max]: PARTY_FULL,
  [ACTIVITY_STATE.no_old_player]: PARTY_NEW_ONLY,
  [ACTIVITY_STATE.duplicate]: PARTY_JOINED,
};

const actions: Record<Exclude<TeamAction, 'login'>, Action> = {
  view_userinfo: (actor, pageKey) => {
    const other = ownerOf(actor, pageKey);
    const isOther = other && other !== actor.player;
    // An unknown key, or the player's own, makes this undefined or false, and spreading either
    // adds no field to the reply.
    const view = isOther && { view_user_info: userRecord({ server: actor.server, player: other }) };
    return { ...userRecord(actor), ...view };
  },

  view_member: (actor, page_key) => {
    const player = ownerOf(actor, page_key);
    // The asker goes in as well, because the redeemed flag in the record is theirs and not the
    // page owner's. An owner without a team still counts as success, just without cur_team.
    const cur_team = player && teamRecord({ server: actor.server, player }, actor.player);
    return { success: player !== undefined, page_key, ...(cur_team && { cur_team }) };
  },

  create_team: (actor) => {
    if (isBound(actor)) return failure(textReason(PARTY_JOINED));
    create(actor);
    return { success: true };
  },

  join_team: (actor, pageKey) => {
    const { server, player } = actor;
    const owner = ownerOf(actor, pageKey);
    const team = owner && teamOf({ server, player: owner });
    // The player's own tie is tested first, so it decides the reason whatever state the other team
    // is in. By now teamOf has let due neighbours into that team, so joinState judges the members
    // as they stand.
    const state = isBound(actor) ? ACTIVITY_STATE.duplicate : joinState(server, player, team);
    if (state !== ACTIVITY_STATE.can_join) return failure(textReason(REASONS[state]));
    join(server, player, owner!.team);
    return { success: true };
  },

  redeem: (actor) => {
    const { server, player } = actor;
    const team = teamOf(actor);
    if (!team || !isFull(team) || team.redeemed.includes(player.user_id))
      return failure(textReason(REWARD_NOT_CLAIMABLE));
    // Being listed here blocks a second claim. It also unties the player in isBound once the
    // team's day is over, so that they can start or join another.
    team.redeemed.push(player.user_id);
    give(server, player, hasNew(team) ? ADVANCED_REWARD : ORDINARY_REWARD);
    return { success: true };
  },
};

/** The invitation service, at `/team/`: friends form a team of five within a day, and each is rewarded. */
export const party: Feature = {
  newPlayer: () => ({ team_user: '', team_page: '', team: '' }),
  newWorld: () => ({ teams: {} }),

  gates: { ren_la_ren: true },

  routes: {
    '/team/login': (_, server, { url }) => login(server, queryOf(url)),
    ...Object.fromEntries(
      Object.entries(actions).map(([name, run]) => [
        `/team/${name}`,
        (_: unknown, server: GameServer, { url }: { url?: string }) => act(server, queryOf(url), run),
      ]),
    ),
  },
};

const queryOf = (url = ''): URLSearchParams => new URLSearchParams(url.split('?')[1]);

/** Accepts a player who is signed in to the game with this session code. */
function login(server: GameServer, query: URLSearchParams): UserRecord | Outcome {
  const [userId, code] = [query.get('user_id') ?? '', query.get('session_code')];
  const session = server.sessionsOf(userId).find(({ frame }) => code && frame.session_code === code);
  if (!session) return failure('token invalid');
  const tokens = logins.get(server) ?? new Map<string, string>();
  logins.set(server, tokens);
  // A user keeps one token at a time, so a new login ends the previous one. A Map allows deletion
  // while it is being iterated.
  for (const [token, user] of tokens) if (user === userId) tokens.delete(token);
  const weixin_token = randomBytes(16).toString('hex');
  tokens.set(weixin_token, userId);
  return { ...userRecord(session), weixin_token };
}

function act(server: GameServer, query: URLSearchParams, run: Action): object {
  const token = query.get('token');
  if (!token) return failure('token missing');
  const player = server.state.player(logins.get(server)?.get(token) ?? '');
  // The user_id here is the service's own id, which userRecord made up at login, and not the
  // account id that login itself takes.
  if (!player || player.team_user !== query.get('user_id')) return failure('token invalid');
  server.catchUp(player);
  return run({ server, player }, query.get('page_key') ?? '');
}

/** The player whose page has this key. */
function ownerOf({ server }: Actor, pageKey: string): PlayerState | undefined {
  // Players who have never used the service have an empty team_page, so an empty key would
  // otherwise match the first of them.
  if (!pageKey) return undefined;
  for (const player of server.state.allPlayers()) if (player.team_page === pageKey) return player;
  return undefined;
}
