import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { actAs, unlessRefused } from '#server/neighbours/actAs';
import { neighboursOf } from '#server/neighbours/index';
import { textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { SocialMessageType as Type } from '#social/model/enums';
import { adultsOf } from '../dogs/kennel/dogs';
import { recruitForNeighbours } from '../family/recruiting';
import { postChat } from './chats/conversations';
import { ANSWERS, PRAISE, REMARKS } from './lines';
import { pushBanner } from './messages/post';
import { areBlocked } from './players/profiles';
import { postWorldMessage } from './world/channel';

declare module '#server/State' {
  interface WorldState {
    /** How often a neighbour has spoken in the world chat, and when the next one may, in milliseconds. */
    chatter: { count: number; next_time: number };
  }
}

const PAUSE = 40_000;
const ANSWER_AFTER = 2500;
/** A new world's chat starts with this many messages. */
const FIRST_MESSAGES = 9;
/** Steps through the neighbours in an order that doesn't follow their stars. It shares no factor with their number. */
const STRIDE = 23;

/** Neighbours say something in the world chat now and then, while someone is playing. */
export const chatter: Feature = {
  newWorld: () => ({ chatter: { count: 0, next_time: 0 } }),

  neighbours: {
    chatter: (neighbour) => {
      if (neighbour.server.state.world.chatter.count < FIRST_MESSAGES) speak(neighbour);
    },
  },

  afterRequest: (session) => {
    const { server } = session;
    const { count, next_time } = server.state.world.chatter;
    if (count > 0 && server.time.now() >= next_time) speak(session);
  },
};

/** If the receiver of a message is a neighbour who isn't played by a person, they react after a moment. */
export function reactLater(
  { server, player }: Actor,
  receiver: PlayerState,
  react: (neighbour: PlayerState) => void,
): void {
  const { user_id } = receiver;
  if (isSimulated(server, player) || !isSimulated(server, receiver)) return;
  const run = () => server.state.transact(() => react(server.state.player(user_id)!));
  server.state.afterSave(() => server.time.after(ANSWER_AFTER, run));
}

export function answerLater(sender: Actor, receiver: PlayerState, index: number): void {
  const player_id = sender.player.user_id;
  reactLater(sender, receiver, (neighbour) => {
    const { server } = sender;
    const content = textReason(ANSWERS[Math.floor(index / 2) % ANSWERS.length]!);
    const body = { msg_type: Type.TEXT, content, msg_meta: {} } as const;
    unlessRefused(server, () =>
      postChat({ server, player: neighbour }, server.state.player(player_id)!, body),
    );
  });
}

/** A neighbour whom the player follows comments on a finished home task. */
export function praiseTask({ server, player }: Actor, taskId: number): void {
  const friends = neighboursOf(server).filter(
    (one) => player.follows.includes(one.user_id) && isSimulated(server, one) && !areBlocked(player, one),
  );
  const friend = friends[taskId % friends.length];
  if (!friend) return;
  const msg = textReason(PRAISE[taskId % PRAISE.length]!);
  pushBanner({ server, player: friend }, player, { type: 'home_task_chat', msg });
}

function isSimulated(server: GameServer, { user_id }: PlayerState): boolean {
  return server.state.world.neighbour_ids.includes(user_id) && server.sessionsOf(user_id).length === 0;
}

/** The next neighbour takes their turn: mostly with a remark, sometimes with a dog, a pet or an invitation to their family. */
function speak({ server }: Actor): void {
  const { count } = server.state.world.chatter;
  server.state.world.chatter = { count: count + 1, next_time: server.time.now() + PAUSE };
  const all = neighboursOf(server);
  const neighbour = all[((count + 1) * STRIDE) % all.length];
  if (!neighbour) return;
  if (count % 8 === 5 && recruitForNeighbours(server, count >> 3)) return;
  const dog = adultsOf(neighbour).at(-1);
  const pet = Object.values(neighbour.pets).find((pet) => pet && pet.petStatus > 0);
  if (count % 7 === 3 && dog) actAs(server, neighbour, 'breed_pet/showoff_pet', dog);
  else if (count % 7 === 6 && pet)
    actAs(server, neighbour, 'msg/send_world_msg', {
      msg_type: Type.DAUT_PET,
      msg_meta: { pet_id: pet.petId },
    });
  else {
    const text = textReason(REMARKS[count % REMARKS.length]!);
    postWorldMessage({ server, player: neighbour }, { msg_type: Type.TEXT, msg_meta: { text } });
  }
}
