/*
 * Keeps the player's gift pages and talks to the server about them. Replies and pushes are merged
 * into one record per player, and the notifications tell the button and the popup to read it
 * again. The record has to be changed before a notification is sent, because listeners take their
 * data from it.
 */
import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { perPlayer, playerId } from '#core/playerChange';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { syncItems } from '#player/bag/syncItems';
import { nowInSeconds } from '../marketState';
import { showReasonAndOffer, spendDiamonds } from '../orders/diamonds';
import { GIFTS_PER_PAGE, PAGES, type PageType, type PopoutPage, type PopoutPages } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_POPOUT_MARKET_VIEW: PageType | 'default';
    /** A gift of this page has been bought. */
    UPDATE_POPOUT_MARKET_VIEW: [type: PageType, bought: readonly number[]];
    /** A page has sold out. */
    REFRESH_POPOUT_MARKET_VIEW: void;
  }
}

export const popoutMarketInfo = perPlayer((): PopoutPages => ({}));

/**
 * The setting counts minutes: with 60, a page that starts at second 1000 ends at 4600. At 4600 it
 * is no longer live.
 */
export const endOf = ({ start_date }: PopoutPage): number =>
  start_date + ConstVal('NEW_POPUP_GIFT_STILL_TIME', 0) * 60;

/** The pages on offer, in display order. */
export function livePages(): PopoutPage[] {
  return PAGES.order
    .flatMap((type) => popoutMarketInfo()[type] ?? [])
    .filter((page) => Math.floor(nowInSeconds()) < endOf(page));
}

export function updatePopoutMarket(pages: PopoutPages): void {
  // Merges by type, so a push with a single page leaves the others alone. A page that the data
  // omits isn't removed.
  Object.assign(popoutMarketInfo(), pages);
  notify('UPDATE_POPOUT_MARKET_ICON');
}

export function sendGetPopoutMarketInfo(): void {
  GameMessageMgr.ask('popout_market/info', {}, updatePopoutMarket, readQuietly);
}

export function sendBuyPopoutGift(type: PageType, buy_index: number): void {
  spendDiamonds(
    'popout_market/buy_gift',
    { user_id: playerId(), type, buy_index },
    ({ buy_record, reward_list }) => {
      const page = popoutMarketInfo()[type]!;
      page.buy_record = buy_record;
      if (buy_record.length < GIFTS_PER_PAGE) notify('UPDATE_POPOUT_MARKET_VIEW', [type, buy_record]);
      else {
        // A start of 0 puts the end far in the past, so `livePages` drops the sold-out page before
        // the view picks its next one.
        page.start_date = 0;
        notify('REFRESH_POPOUT_MARKET_VIEW');
      }
      notify('COMMON_GET_AWARD', { data: reward_list });
      syncItems(reward_list);
    },
    (refusal) => {
      showReasonAndOffer(refusal);
      if (refusal.lost) sendGetPopoutMarketInfo();
    },
  );
}
