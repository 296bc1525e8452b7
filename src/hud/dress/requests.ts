/*
 * Requests for titles and chat bubbles. The queries pass their replies to the selection page,
 * while the selections store the server's reply on the player.
 */
import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_TITLE: void;
  }
}

/** The selection page. It receives the server's responses while it is open. */
export interface DressPage {
  updateTitleList(list?: readonly string[]): void;
  updateBubbleList(list?: readonly string[]): void;
  updateSelectedBubble(bubble: string): void;
}

export function queryTitleList(page: DressPage): void {
  const show = ({ title_list }: { title_list: string[] }) => page.updateTitleList(title_list);
  GameMessageMgr.ask('title/query_title_list', {}, show, { ...quietly, page });
}

export function queryBubbleList(page: DressPage): void {
  const show = (reply: { selected_bubble: string; bubble_list: string[] }) => {
    // The selection is passed on before the list, so the page knows it when the list arrives.
    page.updateSelectedBubble(reply.selected_bubble);
    page.updateBubbleList(reply.bubble_list);
  };
  GameMessageMgr.ask('bubble/query_bubble_list', {}, show, { ...quietly, page });
}

export function selectTitle(title: string): void {
  const player = PlayerProxy.getCurPlayerProxy();
  GameMessageMgr.ask('title/select_title', { title }, (reply) => {
    // Takes the title from the reply, not from the argument, so the server has the last word. It
    // is set before UPDATE_TITLE goes out, so listeners read the new one.
    player.title = reply.title;
    notify('UPDATE_TITLE');
  });
}

export function selectBubble(bubble: string): void {
  const player = PlayerProxy.getCurPlayerProxy();
  GameMessageMgr.ask('bubble/select_bubble', { bubble }, (reply) => {
    player.bubble = reply.bubble;
  });
}
