import type { TextId } from '#config/TextId';
import { FamilyPost, type FamilyRet } from '#family/enums';
import type { FamilyJoinCondition } from '#family/wire';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds, WEEK } from '#server/time/days';

declare module '#server/State' {
  interface WorldState {
    /** By id. A family without members stays until the week ends, so that running competitions still know it. */
    families: Record<number, Family>;
    last_family_id: number;
  }
}

/** All times are in seconds. */
export interface Family {
  id: string;
  name: string;
  announcement: string;
  contact_statement: string;
  /** The id of the group chat on the host. */
  chat_key: string;
  join_condition: FamilyJoinCondition;
  /** When it was founded. */
  init_time: number;
  /** In the order in which they joined. One of them is the leader. */
  members: Member[];
  applicants: Applicant[];
  /** Who has been expelled. Absent as long as nobody has. */
  expelled?: string[];
  /** The day on which a neighbour last thought of joining it. */
  courted_day: number;
  /** When somebody last wrote to its chat, which is too long to be read with each request. */
  chat_time: number;
  /** When it last announced itself in the world chat. */
  recruit_time: number;
  /** What it has won in battles and in tournaments. */
  area: number;
  prosperity: number;
}

export interface Member {
  user_id: string;
  post: FamilyPost;
  join_time: number;
}

export interface Applicant {
  user_id: string;
  timestamp: number;
  /** The leaders who have seen the application. */
  viewed_list: string[];
}

/** What a family is founded with. */
export type Charter = Pick<Family, 'name' | 'announcement' | 'contact_statement' | 'join_condition'>;

const SCORE_PER_STAR = 10;
const APPLICATION_VALID = WEEK;

/** The families that have members. */
export function familiesOf({ state }: GameServer): Family[] {
  return Object.values(state.world.families).filter(({ members }) => members.length > 0);
}

/** A family, also one that everybody has left: its record is kept until the week ends, for those who still battle it. */
export const keptFamily = ({ state }: GameServer, id: string): Family | undefined =>
  state.world.families[Number(id)];

export function familyNamed(server: GameServer, id: string): Family | undefined {
  const family = /^\d+$/.test(id) ? keptFamily(server, id) : undefined;
  return family && family.members.length > 0 ? family : undefined;
}

export function familyOf({ server, player }: Actor): Family | undefined {
  return familyNamed(server, player.family_id);
}

export function memberOf({ members }: Family, { user_id }: PlayerState): Member | undefined {
  return members.find((member) => member.user_id === user_id);
}

export function leaderOf({ members }: Family): Member {
  return members.find(({ post }) => post === FamilyPost.LEADER)!;
}

/** The applications that are still valid. */
export function applicantsOf({ time }: GameServer, { applicants }: Family): Applicant[] {
  const oldest = (time.now() - APPLICATION_VALID) / 1000;
  return applicants.filter(({ timestamp }) => timestamp > oldest);
}

/** A family's score, which gives its level, follows the stars of its members. */
export function scoreOf({ state }: GameServer, { members }: Family): number {
  return SCORE_PER_STAR * members.reduce((sum, { user_id }) => sum + (state.player(user_id)?.star ?? 0), 0);
}

export function isFull(server: GameServer, { members }: Family): boolean {
  return members.length >= constant(server, 'FAMILY_MAX_NUM', 8);
}

/** Founds a family that is led by the first of its members. */
export function found(server: GameServer, charter: Charter, members: readonly PlayerState[]): Family {
  const { world } = server.state;
  const init_time = toSeconds(server.time.now());
  const id = ++world.last_family_id;
  const family: Family = {
    id: String(id),
    chat_key: '',
    ...charter,
    init_time,
    members: members.map(({ user_id }, i) => ({
      user_id,
      post: i === 0 ? FamilyPost.LEADER : FamilyPost.MEMBER,
      join_time: init_time,
    })),
    applicants: [],
    courted_day: 0,
    chat_time: 0,
    recruit_time: 0,
    area: 0,
    prosperity: 0,
  };
  world.families[id] = family;
  for (const player of members) player.family_id = family.id;
  family.area = Math.floor(scoreOf(server, family) / 10);
  family.prosperity = Math.floor(scoreOf(server, family) / 2);
  return family;
}

/** A refusal that carries the code by which the client decides what to do. */
export function refused(ret_code: FamilyRet, reason: TextId, meta?: object): Refused {
  return new Refused(textReason(reason, meta), { ret_code });
}
