import type { TextId } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { LADDER } from '#server/gates/ladder';
import { actAs } from '#server/neighbours/actAs';
import { neighboursOf } from '#server/neighbours/index';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import { textReason } from '#server/refusals';
import { dayOf, MINUTE, SECOND } from '#server/time/days';
import { SocialMessageType as Type } from '#social/model/enums';
import { reactLater } from '../social/chatter';
import { applicantsOf, type Family, familiesOf, familyOf, leaderOf } from './families';
import { ANSWERS, REMARKS, WELCOMES } from './lines';
import { messagesOf, postToFamily } from './messages';
import { playersOf } from './records';

/** How long a leader takes to accept an application. */
const THINKING_TIME = 10 * MINUTE;
const SILENCE = 15 * MINUTE;
/** A family gets no more members from the neighbours than this. */
const MOST_FOLLOWERS = 4;

/** What makes families live: neighbours write, accept applications and join the families of players. */
export const familyLife: Feature = {
  catchUp: (actor) => {
    const { server, player } = actor;
    if (isNeighbour(server, player)) return;
    const family = familyOf(actor);
    if (!family) answerApplications(actor);
    else if (leaderOf(family).user_id === player.user_id) sendApplicant(actor, family);
  },

  afterRequest: ({ server, player }) => {
    const family = familyOf({ server, player });
    if (family && server.time.now() - family.chat_time * SECOND > SILENCE) speak(server, family);
  },
};

/** A neighbour of the family makes a remark, each in turn. */
export function speak(server: GameServer, family: Family): void {
  const count = messagesOf(server, family).at(-1)?.msg_index ?? 0;
  const neighbours = playersOf(server, family).filter((one) => isNeighbour(server, one));
  const speaker = neighbours[count % neighbours.length];
  if (!speaker) return;
  const text = textReason(REMARKS[(count + Number(family.id)) % REMARKS.length]!);
  postToFamily(server, family, speaker, { msg_type: Type.TEXT, msg_meta: { text, is_remark: true } });
}

/** A neighbour answers what a member has written, though not every time. */
export function answerInFamily(writer: Actor, family: Family, index: number): void {
  if (index % 3 !== 0) reactInFamily(writer, family, ANSWERS[index % ANSWERS.length]!);
}

export function welcomeToFamily(member: Actor, family: Family): void {
  reactInFamily(member, family, WELCOMES[family.members.length % WELCOMES.length]!);
}

function reactInFamily(to: Actor, { id, members }: Family, line: TextId): void {
  const { server } = to;
  const others = members.filter(({ user_id }) => server.state.world.neighbour_ids.includes(user_id));
  const other = others[Math.floor(hash(id, line) * others.length)];
  if (!other) return;
  reactLater(to, server.state.player(other.user_id)!, (neighbour) => {
    const family = familyOf({ server, player: neighbour });
    if (family?.id !== id) return;
    postToFamily(server, family, neighbour, { msg_type: Type.TEXT, msg_meta: { text: textReason(line) } });
  });
}

/** Neighbours who lead a family accept whoever has waited long enough. */
function answerApplications({ server, player }: Actor): void {
  for (const family of familiesOf(server)) {
    const application = family.applicants.find(({ user_id }) => user_id === player.user_id);
    if (!application || server.time.now() - application.timestamp * SECOND < THINKING_TIME) continue;
    const leader = server.state.player(leaderOf(family).user_id)!;
    if (!isNeighbour(server, leader)) continue;
    if (actAs(server, leader, 'family/permit_join', { player_id: player.user_id })) return;
  }
}

/** Once a day, a neighbour without a family asks to join that of a player, another one each time. */
function sendApplicant({ server }: Actor, family: Family): void {
  const day = dayOf(server.time.now());
  if (family.courted_day === day) return;
  family.courted_day = day;
  const applicants = applicantsOf(server, family).map(({ user_id }) => user_id);
  const followers = [...family.members.map(({ user_id }) => user_id), ...applicants].filter((id) =>
    server.state.world.neighbour_ids.includes(id),
  );
  if (followers.length >= MOST_FOLLOWERS) return;
  const unwanted = [...applicants, ...(family.expelled ?? [])];
  const [next] = neighboursOf(server)
    .filter(({ star }) => star >= Math.max(LADDER.family, family.join_condition.star))
    .filter(({ family_id, user_id }) => family_id === '' && !unwanted.includes(user_id))
    .sort((a, b) => hash(a.user_id, family.id, day) - hash(b.user_id, family.id, day));
  if (next) actAs(server, next, 'family/join_family', { family_id: family.id });
}
