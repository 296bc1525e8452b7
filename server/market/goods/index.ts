/*
 * Answers the shop's queries and sells goods for diamonds. Listings combine table rows with the
 * player's counts, while the two item purchases go through `buy`, which uses the check, payment
 * and delivery steps of `purchases`. Flash-sale gifts have an extra stage: popping one up stores
 * its end time in `popped_gifts`, which `checkPurchase` compares with the clock for limited goods
 * that have a time limit.
 */
import { NOT_FOR_SALE } from '#config/TextId';
import type { MarketExtInfo, MarketGemsInfo, MarketItemInfo } from '#market/wire';
import { listOf, text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import {
  boughtCount,
  checkPurchase,
  deliverGoods,
  goodOf,
  limitOf,
  payDiamonds,
  pendingCount,
} from './purchases';
import type { Extra } from './Seller';

declare module '#server/State' {
  interface PlayerState {
    /** By goods id: when a flash-sale gift last popped up and until when it is on offer, in seconds. */
    popped_gifts: Record<number, { has_pop: number; end_time: number }>;
  }
}

/** A player with this many diamonds is offered diamond prices where goods have both. */
const HIGH_PAY_DIAMONDS = 2000;

/** The shop's goods and the flash-sale gifts, and buying them for diamonds. */
export const goods: Feature = {
  // Also creates `purchases` and `pending_orders`, which the functions in `purchases` read without
  // a fallback.
  newPlayer: () => ({ purchases: {}, pending_orders: [], popped_gifts: {} }),

  gates: { market: true },

  handlers: {
    'market/query_market': ({ type }, buyer) => {
      const kinds = listOf(type, text);
      return {
        ...(kinds.includes('diamond') && { diamond: diamondPacks(buyer) }),
        ...(kinds.includes('diamond_item') && {
          diamond_item: goodsIds(buyer).map((id) => itemInfo(buyer, id)),
        }),
        market_ext_info: extInfo(buyer),
      };
    },
    'market/query_market_ext_info': (_, buyer) => ({ market_ext_info: extInfo(buyer) }),
    'market/query_pop_market_icon': () => ({}),

    'market/query_flash_sale_gift': (_, buyer) => ({
      gift_info_list: goodsIds(buyer)
        .filter((id) => goodOf(buyer.server, id)?.iGiftPackPathID !== undefined)
        .map((goods_id) => ({
          goods_id,
          buy_cnt: boughtCount(buyer, goods_id),
          try_buy: pendingCount(buyer, goods_id),
          last_buy_time: (buyer.player.purchases[goods_id]?.time ?? 0) / 1000,
          ...(buyer.player.popped_gifts[goods_id] ?? { has_pop: 0, end_time: -1 }),
        })),
    }),

    'market/pop_flash_sale_gift': ({ goods_id }, { server, player }) => {
      const good = goodOf(server, whole(goods_id));
      if (!good) throw new Refused(textReason(NOT_FOR_SALE));
      const has_pop = server.time.now() / 1000;
      // A gift with a limit of 3600 that pops up at second 1000 ends at 4600. Without a time limit
      // the end is -1, the same value the gift list shows for one that never popped up.
      player.popped_gifts[goods_id] = {
        has_pop,
        end_time: good.iTimeLimitSecond ? has_pop + good.iTimeLimitSecond : -1,
      };
      return {};
    },

    'market/buy_item': ({ charge_id }, buyer) => ({ charge_id, ...buy(buyer, whole(charge_id), {}) }),
    'market/buy_item_for_send': ({ charge_id, player_id }, buyer) => {
      // The purpose `send` makes `checkPurchase` refuse goods whose seller doesn't set `canSend`.
      // The recipient's id travels in `extra` for the seller's own code.
      buy(buyer, whole(charge_id), { purpose: 'send', player_id: text(player_id) });
      return {};
    },

    'popout_market/buy_pet_level_package': ({ package_id }, buyer) => {
      const gift = buyer.server.table('level_poping/poping_content')[Number(text(package_id))];
      if (!gift) throw new Refused(textReason(NOT_FOR_SALE));
      // Throws when the diamonds don't suffice, so it has to come before the reward is given.
      payDiamonds(buyer, gift.iSellingPrice);
      return { reward_list: give(buyer.server, buyer.player, gift.iRewardID) };
    },
  },
};

/**
 * The order matters: `checkPurchase` and `payDiamonds` can both throw, and until then nothing has
 * been taken. Delivery comes last, because sellers must not refuse once the goods are paid for.
 * Unknown ids and goods not priced in `GEMS` get the same refusal.
 */
function buy({ server, player }: Actor, id: number, extra: Extra) {
  const good = goodOf(server, id);
  if (good?.cPriceType !== 'GEMS') throw new Refused(textReason(NOT_FOR_SALE));
  const purchase = { server, player, id, extra };
  checkPurchase(purchase);
  payDiamonds(purchase, Number.parseInt(good.cPrice, 10));
  return deliverGoods(purchase);
}

const goodsIds = ({ server }: Actor): number[] => Object.keys(server.table('market/item_market')).map(Number);

function itemInfo(buyer: Actor, id: number): MarketItemInfo {
  const { server } = buyer;
  const { iDaily, iChargeID } = goodOf(server, id)!;
  // Daily goods end when the next day starts: on day 100, that is the start of day 101, in
  // seconds. Others have no end, shown as -1.
  const end_time = iDaily ? toSeconds(startOfDay(dayOf(server.time.now()) + 1)) : -1;
  return { id, cnt: boughtCount(buyer, id), limit: limitOf(server, id), end_time, charge_id: iChargeID };
}

/**
 * Rows whose `iDiamond` is missing or 0 are left out.
 */
function diamondPacks(buyer: Actor): MarketGemsInfo[] {
  const rows = Object.entries(buyer.server.table('market/diamond_market'));
  return rows
    .filter(([, pack]) => pack!.iDiamond)
    .map(([id, pack]) => ({
      id: Number(id),
      cnt: boughtCount(buyer, Number(id)),
      first_diamond: pack!.iFirstFreeDiamond ?? 0,
      end_time: -1,
    }));
}

function extInfo({ player }: Actor): MarketExtInfo {
  return { high_pay: player.diamond_cnt >= HIGH_PAY_DIAMONDS ? 1 : 0, market_star: starsReached(player) };
}
