/*
 * Connects the world chat push to the function that handles it.
 */
import type { Feature } from '#scene/Feature';
import { responseWorldChatMsg } from './pushes';

export const world: Feature = { pushes: { 'msg/world_chat_msg': responseWorldChatMsg } };
