/*
 * Opens the host's customer service chat with a message card, after copying the player's id to the
 * clipboard. Texts and callbacks that the caller leaves out are filled in or omitted.
 */
import { GameLanguage } from '#config/GameLanguage';
import { I_NEED_HELP } from '#config/TextId';
import { currentPlayer } from '#core/currentPlayer';
import { host as engineHost } from '#engine';
import { type HostCalls, miniHost } from '../../miniHost';
import { shareImages } from '../../share/shareImages';

declare module '../../miniHost' {
  interface MiniHost {
    openCustomerServiceConversation?(options: Record<string, unknown> & HostCalls): void;
  }
}

export interface CustomerServiceOptions extends HostCalls {
  /** Where in the game the conversation starts. */
  from?: string;
  /**
   * The title of the message card. Without one, the `I_NEED_HELP` text is used.
   */
  title?: string;
}

/** Opens the host's chat with customer service, with the player's id ready to paste. */
export function openConversation({ from = 'game', title, ...calls }: CustomerServiceOptions): void {
  const host = miniHost();
  // Without the operation nothing happens, and none of the callbacks run. `hasCustomerService` in
  // `WxUtils` makes the same test beforehand.
  if (!host?.openCustomerServiceConversation) return;
  const userId = currentPlayer()?.userId;
  // Before a player is known, the clipboard keeps its content.
  if (userId) engineHost.writeClipboard?.(userId);
  host.openCustomerServiceConversation({
    sessionFrom: from,
    showMessageCard: true,
    sendMessageTitle: title ?? GameLanguage.getTextById(I_NEED_HELP),
    sendMessagePath: '',
    sendMessageImg: shareImages.urlOf('home_share/00001.jpg'),
    ...calls,
  });
}
