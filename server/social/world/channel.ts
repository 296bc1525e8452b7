import type { Actor } from '#server/Feature';
import { toSeconds } from '#server/time/days';
import type { WorldBody, WorldMessage } from '#social/model/records';
import { profileOf } from '../players/profiles';

declare module '#server/State' {
  interface WorldState {
    /** The world chat's recent messages, the oldest first. */
    world_chat: WorldMessage[];
  }
}

/** The one channel that everyone joins. */
export const WORLD_CHANNEL = 'world_1';
export const MOST_WORLD_MESSAGES = 50;

/** Stores a world message in the player's name and pushes it to everyone. It checks no interval. */
export function postWorldMessage(talker: Actor, body: WorldBody): WorldMessage {
  const { server, player } = talker;
  const { world } = server.state;
  const message: WorldMessage = {
    // A copy, so that a dog in the message stays as it is now.
    ...(JSON.parse(JSON.stringify(body)) as WorldBody),
    talker_info: { ...profileOf(talker), id: player.user_id, player_id: player.user_id },
    msg_index: (world.world_chat.at(-1)?.msg_index ?? 0) + 1,
    timestamp: toSeconds(server.time.now()),
  };
  world.world_chat = [...world.world_chat, message].slice(-MOST_WORLD_MESSAGES);
  server.pushToAll('msg/world_chat_msg', { channel_name: WORLD_CHANNEL, new_msg: [message] });
  return message;
}
