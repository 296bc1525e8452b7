/*
 * Handles the requests that create a family, change its settings and give its members posts. Each
 * handler first checks the player's right to act, then checks the input and applies it to the
 * family, and replies with the family's data. Changes to an existing family end with
 * `syncMembers`, which has to come after them to work from the new state.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  GROUP_CHAT_EXISTS,
  HAS_THAT_POST,
  NEW_VICE_LEADER,
  NO_VICE_POST_LEFT,
  NOT_A_MEMBER,
  NOT_YOUR_OWN_POST,
} from '#config/TextId';
import { FamilyOptionType, FamilyPost, FamilyRet } from '#family/enums';
import type { FamilyChanges, FamilyJoinCondition } from '#family/wire';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { pay } from '#server/player/inventory';
import { writtenText } from '../social/written';
import { requireMember, requirePost } from './authority';
import { type Family, found, type Member, refused } from './families';
import { expelMember, handOver, syncMembers, withdrawApplications } from './members';
import { requireFree } from './membership';
import { announce } from './messages';
import { familyData } from './records';

const MOST_VICE_LEADERS = 2;
const MOST_STARS_ASKED = 500;

/** Founding a family, its settings and its posts. */
export const leading: Feature = {
  handlers: {
    'family/create_family': ({ name, announcement, join_condition, contact_statement }, session) => {
      const { server, player } = session;
      requireFree(session);
      // All the texts and conditions are checked before the coins are paid, so that a refused name
      // costs nothing.
      const charter = {
        name: nameOf(server, name),
        announcement: statementOf(server, announcement),
        join_condition: conditionOf(join_condition),
        contact_statement: statementOf(server, contact_statement),
      };
      pay(server, player, [{ type: T.COIN, amount: constant(server, 'FAMILY_CREATE_COIN', 200_000) }]);
      withdrawApplications(server, player);
      return { family_data: familyData(server, found(server, charter, [player])) };
    },

    'family/change_family': (changes, session) => {
      const { server, player } = session;
      // Any member passes here with a `chat_key`, because `setGroupChat` makes its own, stricter
      // check. Other settings need the leader.
      const { family } =
        changes.chat_key === undefined ? requirePost(session, FamilyPost.LEADER) : requireMember(session);
      // A request with a `chat_key` changes only the group chat, and any other settings in it are
      // ignored.
      if (changes.chat_key !== undefined) setGroupChat(session, text(changes.chat_key));
      else change(server, family, changes);
      syncMembers(server, family, FamilyOptionType.CHANGE, player);
      return { family_data: familyData(server, family) };
    },

    'family/post_member': ({ player_id, post }, session) => {
      const { server, player } = session;
      const { family } = requirePost(session, FamilyPost.LEADER);
      const member = family.members.find(({ user_id }) => user_id === player_id);
      if (!member) throw refused(FamilyRet.NOT_FAMILY_MEMBER, NOT_A_MEMBER);
      // Leaders can't change their own post or remove themselves here. They give up the lead by
      // appointing another member.
      if (member.user_id === player.user_id) throw refused(FamilyRet.FAMILY_POST_SELF, NOT_YOUR_OWN_POST);
      // `REMOVE` arrives as a post but expels the member instead, so it doesn't reach `appoint`.
      if (whole(post, FamilyPost.LEADER, FamilyPost.REMOVE) === FamilyPost.REMOVE)
        expelMember(server, family, server.state.player(member.user_id)!);
      else appoint(server, family, member, post);
      syncMembers(server, family, FamilyOptionType.POST, player);
      return { family_data: familyData(server, family) };
    },
  },
};

function appoint(server: GameServer, family: Family, member: Member, post: FamilyPost): void {
  if (member.post === post) throw refused(FamilyRet.ALREADY_POST, HAS_THAT_POST);
  // `handOver` deals with the posts itself, so this returns before the assignment at the end.
  if (post === FamilyPost.LEADER) return handOver(server, family, member);
  if (post === FamilyPost.VICE_LEADER) {
    const vices = family.members.filter((one) => one.post === FamilyPost.VICE_LEADER);
    // With two vice leaders in office a third is refused. Someone who already has the post was
    // turned away above, so the count holds only others.
    if (vices.length >= MOST_VICE_LEADERS) throw refused(FamilyRet.POST_MAX_NUM, NO_VICE_POST_LEFT);
    announce(server, family, server.state.player(member.user_id)!, NEW_VICE_LEADER);
  }
  member.post = post;
}

function change(server: GameServer, family: Family, changes: FamilyChanges): void {
  // A field left out stays as it is, while an empty announcement or contact statement clears the
  // old one.
  const { name, announcement, join_condition, contact_statement } = changes;
  if (name !== undefined) family.name = nameOf(server, name);
  if (announcement !== undefined) family.announcement = statementOf(server, announcement);
  if (join_condition !== undefined) family.join_condition = conditionOf(join_condition);
  if (contact_statement !== undefined) family.contact_statement = statementOf(server, contact_statement);
}

/** A vice leader may open the group chat as well, but only the leader may replace it. */
function setGroupChat(actor: Actor, key: string): void {
  const { family, member } = requirePost(actor, FamilyPost.VICE_LEADER);
  // An empty key means that no chat has been set, so a vice leader may fill it in.
  if (family.chat_key && member.post !== FamilyPost.LEADER)
    throw refused(FamilyRet.NO_AUTHORITY, GROUP_CHAT_EXISTS);
  family.chat_key = key;
  // Whoever sets the chat counts as having joined it, so their badge stays off. For members who
  // hold another key it lights up until they join.
  actor.player.group_chat = key;
}

function nameOf(server: GameServer, value: unknown): string {
  return writtenText(value, constant(server, 'FAMILY_NAME_MAX_LEN', 8));
}

/** An announcement or a contact statement, which may be empty. */
function statementOf(server: GameServer, value: unknown): string {
  // Blank text ends as an empty string before `writtenText` sees it. Anything else goes through
  // that check with the configured length.
  return text(value, 1000).trim() && writtenText(value, constant(server, 'FAMILY_ANNOUNCE_MAX_LEN', 60));
}

function conditionOf(value: unknown): FamilyJoinCondition {
  // `Object` turns null or undefined into an empty object, so taking the fields out doesn't throw
  // and `whole` judges the absent values.
  const { star, filter } = Object(value) as Partial<FamilyJoinCondition>;
  return { star: whole(star, 0, MOST_STARS_ASKED), filter: whole(filter, 0, 1) };
}
