/*
 * Sends the requests about gifts and turns their replies into stored state and notifications. The
 * functions return nothing: callers learn the outcome by listening. Waiting gifts are kept in
 * `FamilyProxy`, the number bought in the player's records. Both are written before the
 * notification goes out, because listeners read them as soon as they are called.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { showBuyDiamondTips } from '#market/orders/diamonds';
import { readQuietly, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { askFamily, type FamilyOptions } from '../model/askFamily';
import { FamilyProxy } from '../model/FamilyProxy';
import { BuyGiftRet, type FamilyGift, type GiftRankRow, GiftSource } from './wire';

/**
 * Declares what each notification carries; `void` stands for those without a payload, whose
 * listeners read the store instead.
 */
declare module '#core/Notifications' {
  interface Notifications {
    SHOW_UNION_SHARE_GIFT: void;
    SHOW_UNION_GIFT_SHOP: void;
    SHOW_UNION_GIFT_OPEN: FamilyGift;
    /** The family's gifts for the player have been loaded. */
    UPDATE_UNION_SHARE_GIFT_BTN: void;
    /** Some of them have been opened. */
    UPDATE_FAMILY_GIFT_INFO: void;
    /** What a gift held that was opened on its own. */
    RECV_LIVENESS_REWARD_RESULT: readonly ItemAmount[];
    /** A purchase of gifts has ended, well or not. */
    UPDATE_AFTER_BUY_FAMILY_GIFT: void;
    UPDATE_FAMILY_LIVENESS_RANK: readonly GiftRankRow[];
  }
}

/** Loads the gifts that wait for the player. */
export function queryLivenessData(): void {
  askFamily(
    'family/gift_data',
    {},
    ({ my_record, buy_cnt }) => {
      FamilyProxy.getInstance().livenessGiftData = { my_record };
      PlayerProxy.getCurPlayerProxy().records.updateLivenessInfo({ buy_cnt });
      notify('UPDATE_UNION_SHARE_GIFT_BTN');
    },
    readQuietly,
  );
}

export function sendGetFamilyLivenessGift(tags: string[], src: GiftSource, options: FamilyOptions): void {
  askFamily(
    'family/open_gifts',
    { tags, src },
    ({ tags: opened, reward_list }) => {
      const store = FamilyProxy.getInstance();
      // Drops the tags named in the reply, not those asked for. If a, b and c were sent and the
      // reply has a and c, b stays in the list.
      const my_record = store.livenessGiftData.my_record.filter(({ tag }) => !opened.includes(tag));
      store.livenessGiftData = { my_record };
      // A single gift's reward goes to the page that opened it, the sum of several to the common
      // page for awards.
      if (src === GiftSource.SINGLE) notify('RECV_LIVENESS_REWARD_RESULT', reward_list);
      else notify('GET_MULT_AWARD', { data: reward_list });
      notify('UPDATE_FAMILY_GIFT_INFO');
    },
    {
      needReSend: true,
      ...options,
      // Another device may have opened them.
      onRefused: (refusal) => {
        showReason(refusal);
        queryLivenessData();
      },
    },
  );
}

/** Buys gifts for the whole family. */
export function sendBuyFamilyLivenessGift(count: number, options: FamilyOptions): void {
  // Shared by success and refusal, so that a page waiting for the purchase hears of its end either
  // way.
  const end = () => {
    notify('REQ_SYNC_BASIC_INFO');
    notify('UPDATE_AFTER_BUY_FAMILY_GIFT');
  };
  // Passed after `...options` below, so it takes the place of a handler given by the caller.
  const onRefused = (refusal: Refusal & { ret_code?: number }) => {
    if (refusal.ret_code === BuyGiftRet.DIAMONDS_SHORT) showBuyDiamondTips();
    else showReason(refusal);
    // A refusal without a `ret_code`, or with 0, shows its reason but doesn't announce an end.
    if (refusal.ret_code) end();
  };
  askFamily(
    'family/buy_gifts',
    { count },
    ({ new_buy_cnt, once_buy_cnt }) => {
      // Stored before `end` notifies, so that its listeners already find the new count.
      PlayerProxy.getCurPlayerProxy().records.updateLivenessInfo({ buy_cnt: new_buy_cnt });
      end();
      queryLivenessData();
      notify('COMMON_GET_AWARD', { data: [{ type: T.LIVENESS_GIFT, amount: once_buy_cnt }] });
    },
    { needReSend: true, ...options, onRefused },
  );
}

/**
 * The rows go out with the notification and aren't stored, so a view has to listen before it asks.
 */
export function sendQueryFamilyLivenessRank(): void {
  askFamily(
    'family/gift_rank',
    {},
    ({ rank_list }) => notify('UPDATE_FAMILY_LIVENESS_RANK', rank_list),
    readQuietly,
  );
}
