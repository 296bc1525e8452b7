import { MEMBER_JOINED, MEMBER_LEFT, NEW_LEADER, OWN_FAMILY_IS_FULL } from '#config/TextId';
import { FamilyOptionType, FamilyPost, FamilyRet } from '#family/enums';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { toSeconds } from '#server/time/days';
import { type Family, familiesOf, isFull, leaderOf, type Member, memberOf, refused } from './families';
import { announce } from './messages';
import { noteLeaver } from './participants';
import { familyData } from './records';

// What keeps a family in order, whoever asks for the change: one leader, never too many members, nobody in two families.

export function addMember(server: GameServer, family: Family, player: PlayerState): void {
  if (isFull(server, family)) throw refused(FamilyRet.FAMILY_MAX_NUM, OWN_FAMILY_IS_FULL);
  player.family_id = family.id;
  const join_time = toSeconds(server.time.now());
  family.members.push({ user_id: player.user_id, post: FamilyPost.MEMBER, join_time });
  withdrawApplications(server, player);
  announce(server, family, player, MEMBER_JOINED);
}

/** Takes a member out. If they led the family, the next in rank follows; the one who joined first, among equals. */
export function removeMember(server: GameServer, family: Family, player: PlayerState): void {
  const { post } = memberOf(family, player)!;
  family.members = family.members.filter(({ user_id }) => user_id !== player.user_id);
  player.family_id = '';
  noteLeaver(server, family, player);
  if (family.members.length === 0) return;
  announce(server, family, player, MEMBER_LEFT);
  if (post === FamilyPost.LEADER) appointNext(server, family);
}

function appointNext(server: GameServer, family: Family): void {
  const [next] = [...family.members].sort((a, b) => a.post - b.post || a.join_time - b.join_time);
  next!.post = FamilyPost.LEADER;
  announce(server, family, server.state.player(next!.user_id)!, NEW_LEADER);
}

/** Families go on without players whom the save no longer has. */
export function forgetLostPlayers(server: GameServer): void {
  const { state } = server;
  const isKnown = ({ user_id }: { user_id: string }) => state.player(user_id) !== undefined;
  const { family_chats, families } = state.world;
  for (const family of Object.values(families)) {
    const { members, applicants, id } = family;
    family.members = members.filter(({ user_id }) => state.player(user_id)?.family_id === id);
    family.applicants = applicants.filter(isKnown);
    family_chats[Number(id)] = (family_chats[Number(id)] ?? []).filter(isKnown);
    const isLed = family.members.some(({ post }) => post === FamilyPost.LEADER);
    if (family.members.length > 0 && !isLed) appointNext(server, family);
  }
  for (const player of state.allPlayers()) player.family_gifts = player.family_gifts.filter(isKnown);
}

/** Makes a member the leader. The old one becomes an ordinary member. */
export function handOver(server: GameServer, family: Family, member: Member): void {
  leaderOf(family).post = FamilyPost.MEMBER;
  member.post = FamilyPost.LEADER;
  announce(server, family, server.state.player(member.user_id)!, NEW_LEADER);
}

/** Whoever joins a family, or founds one, no longer waits for others. */
export function withdrawApplications(server: GameServer, { user_id }: PlayerState): void {
  for (const family of familiesOf(server)) {
    if (family.applicants.some((one) => one.user_id === user_id))
      family.applicants = family.applicants.filter((one) => one.user_id !== user_id);
  }
}

/** Sends the family's new state to its members who are online, except to those who get it otherwise. */
export function syncMembers(
  server: GameServer,
  family: Family,
  option_type: FamilyOptionType,
  ...except: readonly PlayerState[]
): void {
  const online = family.members.filter(
    ({ user_id }) => !except.some((one) => one.user_id === user_id) && server.sessionsOf(user_id).length > 0,
  );
  if (online.length === 0) return;
  const family_data = familyData(server, family);
  for (const { user_id } of online) {
    server.push(user_id, 'family/sync_family', { option_type, family_data });
  }
}

/** Accepts an applicant, and lets them know. */
export function acceptMember(server: GameServer, family: Family, player: PlayerState): void {
  addMember(server, family, player);
  const family_data = familyData(server, family);
  pushOrKeep(server, player, 'family/sync_family', { option_type: FamilyOptionType.JOIN, family_data });
}

/** Expels a member, and lets them know. */
export function expelMember(server: GameServer, family: Family, player: PlayerState): void {
  removeMember(server, family, player);
  family.expelled = [...new Set([...(family.expelled ?? []), player.user_id])];
  pushOrKeep(server, player, 'family/sync_family', { option_type: FamilyOptionType.REMOVE, family_data: {} });
}
