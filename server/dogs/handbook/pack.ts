/*
 * Decides whether the handbook's pack is still on offer, checks an order for it and hands out its
 * contents. `check` compares the order with the player's current offer and the gift table;
 * `deliver` relies on that check, pays out the chosen items and closes the offer.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NOT_FOR_SALE } from '#config/TextId';
import type { RecommendedPack } from '#dogs/handbook/wire';
import { listOf, whole } from '#server/check';
import type { Actor } from '#server/Feature';
import { goodOf, pendingCount } from '#server/market/goods/purchases';
import type { Seller } from '#server/market/goods/Seller';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { pushOrKeep } from '#server/streams/pushOrKeep';

/**
 * Its end of 0 has long passed, so it reads as no offer.
 */
const NO_PACK: RecommendedPack = { gift_id: 0, end_time: 0 };

export function packOnOffer({ server, player: { handbook_pack } }: Actor): RecommendedPack {
  return handbook_pack.end_time * 1000 > server.time.now() ? handbook_pack : NO_PACK;
}

/** Sells the pack on offer once: diamonds, and the different items that the order has chosen from its pool. */
export const packSeller: Seller = {
  sells: (id, server) =>
    Object.values(server.table('pet_handbook/gift')).some((gift) => gift!.iGoodsID === id),

  check(purchase) {
    const { server, id, extra } = purchase;
    const { gift_id } = packOnOffer(purchase);
    const gift = server.table('pet_handbook/gift')[gift_id];
    const chosen = listOf(extra.item_id_list, (item) => String(whole(item)));
    // Filtering the pool and not the choice exposes repeats: if two items are due, choosing 5
    // twice has the right length but matches only one pool entry, and is refused.
    const valid = gift?.iItemID.split('|').filter((item) => chosen.includes(item));
    // An order still pending for these goods blocks another, because the offer is cleared only on
    // delivery.
    const isOffered = gift?.iGoodsID === id && extra.gift_id === gift_id && pendingCount(purchase, id) === 0;
    if (!isOffered || chosen.length !== gift.iItemCnt || valid?.length !== gift.iItemCnt)
      throw new Refused(textReason(NOT_FOR_SALE));
  },

  deliver({ server, player, id, extra }) {
    const chosen = (extra.item_id_list as number[]).map(
      (item) => server.table('pet_handbook/op_item')[item]!,
    );
    const reward_list = give(server, player, [
      { type: T.DIAMOND_ITEM_TYPE, amount: goodOf(server, id)!.iGoodsAmount1! },
      ...chosen.map(({ iItemType, iItemAmount }) => ({ type: iItemType, amount: iItemAmount })),
    ]);
    // A reward claimed since the order may have opened a different pack, which must survive. The
    // copy keeps the shared constant out of the player's state.
    if (player.handbook_pack.gift_id === extra.gift_id) player.handbook_pack = { ...NO_PACK };
    pushOrKeep(server, player, 'pet_handbook/pet_handbook_pay_reward', { reward_list });
    return [];
  },
};
