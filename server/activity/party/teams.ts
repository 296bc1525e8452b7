import { randomBytes } from 'node:crypto';
import { ACTIVITY_STATE, canJoinIn, MAX_MEMBER_CNT } from '#activity/party/rules';
import type { Team, UserRecord } from '#activity/party/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { isNewcomer } from '#server/share/links/newcomer';
import { DAY, HOUR, SECOND, toSeconds } from '#server/time/days';

/** A team of friends. Times are in milliseconds. */
export interface StoredTeam {
  start: number;
  /** The players, the creator first. */
  members: { user_id: string; is_new: boolean }[];
  redeemed: string[];
}

declare module '#server/State' {
  interface PlayerState {
    /** The player's id and page key at the invitation service, which show nothing of their account; empty until they use it. */
    team_user: string;
    team_page: string;
    /** The key of their last team. */
    team: string;
  }
  interface WorldState {
    teams: Record<string, StoredTeam>;
  }
}

const LENGTH = DAY;
/** How long a finished team can be claimed. */
const KEPT = 7 * DAY;
/** Neighbours join a team that has room, one after each of these spans. */
const NEIGHBOUR_EVERY = 5 * HOUR;
/** A neighbour with fewer stars counts as new to the game. */
const NEW_STARS = 60;

export const isRunning = (server: GameServer, team: StoredTeam): boolean =>
  server.time.now() <= team.start + LENGTH;

export const isFull = ({ members }: StoredTeam): boolean => members.length >= MAX_MEMBER_CNT;

export const hasNew = ({ members }: StoredTeam): boolean => members.some(({ is_new }) => is_new);

/** Whether the player can still do something with their team, and so can't have another. */
export function isBound({ server, player }: Actor): boolean {
  const team = teamOf({ server, player });
  return !!team && (isRunning(server, team) || (isFull(team) && !team.redeemed.includes(player.user_id)));
}

/** The player's last team, with the neighbours who have joined it since. */
export function teamOf({ server, player }: Actor): StoredTeam | undefined {
  const team = server.state.world.teams[player.team];
  if (team) letNeighboursJoin(server, team);
  return team;
}

export function isNew(server: GameServer, player: PlayerState): boolean {
  return isNeighbour(server, player) ? player.star < NEW_STARS : isNewcomer(server, player);
}

export function create({ server, player }: Actor): void {
  const { teams } = server.state.world;
  // Whole seconds, because that is how clients learn of the end.
  const start = toSeconds(server.time.now()) * SECOND;
  for (const [key, team] of Object.entries(teams)) if (start > team.start + LENGTH + KEPT) delete teams[key];
  player.team = `${player.team_page}-${start}`;
  teams[player.team] = { start, members: [], redeemed: [] };
  join(server, player, player.team);
}

export function join(server: GameServer, player: PlayerState, key: string): void {
  player.team = key;
  server.state.world.teams[key]!.members.push({ user_id: player.user_id, is_new: isNew(server, player) });
}

/** Whether the player may join a team. */
export function joinState(server: GameServer, player: PlayerState, team?: StoredTeam): ACTIVITY_STATE {
  return canJoinIn(team?.members, !!team && isRunning(server, team), isNew(server, player));
}

function letNeighboursJoin(server: GameServer, team: StoredTeam): void {
  const passed = Math.min(server.time.now() - team.start, LENGTH);
  const { neighbour_ids } = server.state.world;
  const joined = team.members.filter(({ user_id }) => neighbour_ids.includes(user_id));
  let missing = Math.floor(passed / NEIGHBOUR_EVERY) - joined.length;
  if (missing <= 0 || isFull(team)) return;
  const order = (id: string) => hash(id, team.start);
  const others = neighbour_ids.filter((id) => joined.every(({ user_id }) => user_id !== id));
  for (const id of others.sort((a, b) => order(a) - order(b))) {
    if (missing === 0) return;
    const is_new = isNew(server, server.state.player(id)!);
    if (canJoinIn(team.members, true, is_new) !== ACTIVITY_STATE.can_join) continue;
    team.members.push({ user_id: id, is_new });
    missing--;
  }
}

/** What the service says of a player. */
export function userRecord(actor: Actor): UserRecord {
  const { server, player } = actor;
  player.team_user ||= randomBytes(8).toString('hex');
  player.team_page ||= randomBytes(8).toString('hex');
  const { members: _, ...cur_team } = teamRecord(actor, player) ?? {};
  return {
    user_id: player.team_user,
    page_key: player.team_page,
    nickname: player.name,
    cur_game_data: { is_new: isNew(server, player) },
    ...('page_key' in cur_team && { cur_team }),
  };
}

/** A player's team, as the one who asks sees it. */
export function teamRecord(actor: Actor, asking: PlayerState): Team | undefined {
  const { server } = actor;
  const team = teamOf(actor);
  if (!team) return undefined;
  const members = team.members.map(({ user_id, is_new }) => {
    const member = server.state.player(user_id);
    return {
      user_id: member?.team_user || hash(user_id, 'team').toString(36),
      is_new,
      headimgurl: member?.icon ?? '',
    };
  });
  return {
    page_key: server.state.player(team.members[0]!.user_id)?.team_page ?? '',
    members,
    member_cnt: members.length,
    expire_time: timeText(team.start + LENGTH),
    create_time: String(team.start),
    redeemed: Number(team.redeemed.includes(asking.user_id)),
    has_new: hasNew(team),
    owner_id: members[0]!.user_id,
  };
}

/** "2026-1-5 20:00:00" in UTC+8. */
function timeText(time: number): string {
  const date = new Date(time + 8 * HOUR);
  const day = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()].join('-');
  return `${day} ${date.toISOString().slice(11, 19)}`;
}
