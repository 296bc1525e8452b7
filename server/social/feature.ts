import type { Feature } from '#server/Feature';
import { messages } from './messages';

/** The server's side of messages, chats and follows. */
export const socialFeatures: readonly Feature[] = [messages];
