import type { Feature } from '#server/Feature';
import { bottles } from './bottles';
import { chats } from './chats';
import { lending } from './chats/lending';
import { chatter } from './chatter';
import { mail } from './mail';
import { messages } from './messages';
import { notices } from './notices';
import { players } from './players';
import { reports } from './players/reports';
import { worldChat } from './world';

/** The server's side of messages, chats and follows. */
export const socialFeatures: readonly Feature[] = [
  messages,
  players,
  chats,
  lending,
  reports,
  worldChat,
  chatter,
  mail,
  bottles,
  notices,
];
