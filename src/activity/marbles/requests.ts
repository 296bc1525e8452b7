/*
 * Sends the marbles requests and keeps their replies in the current player's `marbles` record.
 * Views read that record and learn of changes through UPDATE_MARBLES, except after a purchase or a
 * free marble, where the caller's `arrived` takes over with the full reply. Refusals end in
 * `explain`, which either offers coins or loads the whole record again.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { GO_AND_EARN_COINS } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { MarketGoodType } from '#market/marketTypes';
import { check_show_flash_sale_gift } from '#market/offers/flow';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { requestFresh } from '#player/requests/requestFresh';
import { updatePlace } from '../framework/requests';
import { marbles } from './marbles';
import { type Arrival, SHORT } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The shop, the bag or the score has changed. */
    UPDATE_MARBLES: void;
    /** The marble of a cell has been sold. */
    SELL_MARBLE_RET: number;
  }
}

export function sendReqMarbles(): void {
  // Taken before asking, so that a late reply lands in the record that was current when the
  // request went out.
  const store = marbles();
  const update = () => notify('UPDATE_MARBLES');
  const queries = {
    'marbles_handbook/query_score': 'score',
    'marbles_handbook/query_shop': 'shop',
    'marbles_handbook/marbles_bag': 'bag',
  } as const;
  // The three replies come independently and each one notifies, so a listener may run while other
  // parts are still null.
  for (const [name, part] of Object.entries(queries)) {
    const keep = (record: unknown) => {
      Object.assign(store, { [part]: record });
      update();
    };
    // Object.entries widens the names to string. The cast picks one valid name for the type
    // checker, and `keep` takes any record.
    requestFresh(name as 'marbles_handbook/query_shop', {}, keep);
  }
}

export function sendReqRefreshShop(hold: Hold): void {
  const store = marbles();
  if (!store.shop) return;
  // The number is fixed before sending: after 3 refreshes the request names refresh 4. Without a
  // loaded shop there is nothing to count from, hence the return above.
  const { refreshed_cnt, refresh_type } = store.shop;
  GameMessageMgr.ask(
    'marbles_handbook/refresh_shop',
    { next_refreshed_cnt: refreshed_cnt + 1, refresh_type },
    (shop) => {
      store.shop = shop;
      notify('REQ_SYNC_BASIC_INFO');
      notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.MARBLE_REFRESH]);
      notify('UPDATE_MARBLES');
    },
    { hold, needReSend: true, onRefused: explain },
  );
}

/** Buys the marble of a slot. */
export function sendReqBuyMarble(index: number, hold: Hold, arrived: (arrival: Arrival) => void): void {
  const store = marbles();
  GameMessageMgr.ask(
    'marbles_handbook/buy_marble',
    { index },
    (arrival) => {
      // Stored before `arrived` runs, because `unlockedBy` subtracts the new marbles from counts
      // that must already include them.
      keepArrival(store, arrival);
      notify('REQ_SYNC_BASIC_INFO');
      arrived(arrival);
    },
    { hold, needReSend: true, onRefused: explain },
  );
}

export function sendReqSelectFreeMarble(
  marble_id: number,
  hold: Hold,
  arrived: (arrival: Arrival) => void,
): void {
  const store = marbles();
  const onReply = (arrival: Arrival) => {
    keepArrival(store, arrival);
    arrived(arrival);
  };
  GameMessageMgr.ask('marbles_handbook/select_free_marble', { marble_id }, onReply, {
    hold,
    needReSend: true,
    onRefused: explain,
  });
}

/** Sells the marble of a cell. `ended` runs whether or not it has been sold. */
export function sendReqSellMarble(index: number, hold: Hold, ended: () => void): void {
  const store = marbles();
  GameMessageMgr.ask(
    'marbles_handbook/sell_marble',
    { index },
    ({ score_data }) => {
      store.score = score_data;
      // The reply brings only the score, so the sold marble is taken out of the local bag here,
      // before listeners read it.
      delete store.bag?.bag_items[index];
      ended();
      updatePlace('marbles_handbook');
      notify('SELL_MARBLE_RET', index);
      notify('UPDATE_MARBLES');
    },
    {
      hold,
      needReSend: true,
      onRefused: (refusal) => {
        // Runs before the refusal is explained, just as it runs before the notifications after a
        // sale.
        ended();
        explain(refusal);
      },
    },
  );
}

function keepArrival(store: ReturnType<typeof marbles>, { bag_data, shop_data, score_data }: Arrival): void {
  Object.assign(store, { bag: bag_data, shop: shop_data, score: score_data });
}

function explain(refusal: Refusal & { ret_code?: number }): void {
  // Any other code, a full bag or a missing code included, shows the reason and reloads all three
  // parts, as the local record may be out of date.
  if (refusal.ret_code !== SHORT) {
    showReason(refusal);
    return sendReqMarbles();
  }
  check_show_flash_sale_gift(MarketGoodType.SINGLE_GOLD);
  tip(GO_AND_EARN_COINS, 'not_enough_gold');
}
