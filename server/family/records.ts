/*
 * Turns stored families into what is sent to clients, in a full form with a profile for each
 * member and a brief one with ids only. Profiles and scores are computed on each call, so a result
 * is a snapshot.
 */
import type { FamilyBriefInfo, FamilyInfo, FamilyMemberInfo, PlayerFamilyData } from '#family/wire';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { presenceOf } from '../social/players/presence';
import { cardOf } from '../social/players/profiles';
import { type Family, type Member, scoreOf } from './families';

/** What clients get to see of families and their members. */

export function memberInfo(server: GameServer, { user_id, post, join_time }: Member): FamilyMemberInfo {
  // The player has to exist. The repair in members.ts drops members whom the save no longer has,
  // which is what this relies on.
  const actor = { server, player: server.state.player(user_id)! };
  return { ...cardOf(actor), ...presenceOf(actor), post, join_time };
}

export function familyData(server: GameServer, family: Family): PlayerFamilyData {
  const { id, name, announcement, join_condition, chat_key, contact_statement, members } = family;
  const curfamily: FamilyInfo = {
    id,
    name,
    announcement,
    join_condition,
    chat_key,
    contact_statement,
    score: scoreOf(server, family),
    member_list: members.map((member) => memberInfo(server, member)),
  };
  return { curfamily };
}

export function briefInfo(server: GameServer, family: Family): FamilyBriefInfo {
  const { id, name, announcement, join_condition, members } = family;
  const member_list_brief = members.map(({ user_id: player_id }) => ({ player_id }));
  return { id, name, announcement, join_condition, member_list_brief, score: scoreOf(server, family) };
}

/**
 * Keeps the order of the members, by which life.ts lets neighbours speak in turn.
 */
export function playersOf(server: GameServer, { members }: Family): PlayerState[] {
  return members.map(({ user_id }) => server.state.player(user_id)!);
}
