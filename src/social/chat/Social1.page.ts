import { dogAssets } from '#dogs/kit';
import { popup } from '#ui/kit';
import { card, cardMotion } from './layout/card';
import { cellTemplates } from './layout/cells';
import { chat, chatMotion } from './layout/chat';
import { header, menu, menuMotion } from './layout/header';

export const path = 'game/Social1';
export const assets = [...dogAssets, 'game/social.atlas', 'game/emotion.atlas'];

/** Another player: their header, and below it either their card or the chat with them. */
export default popup({
  width: 688,
  height: 1130,
  child: [header, card, chat, ...menu, ...cellTemplates],
  animations: [cardMotion, menuMotion, ...chatMotion],
});
