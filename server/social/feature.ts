import type { Feature } from '#server/Feature';
import { chats } from './chats';
import { chatter } from './chatter';
import { messages } from './messages';
import { players } from './players';
import { worldChat } from './world';

/** The server's side of messages, chats and follows. */
export const socialFeatures: readonly Feature[] = [messages, players, chats, worldChat, chatter];
