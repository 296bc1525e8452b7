/*
 * Keeps each player's dog packs and sells their tiers. A query returns the pack on offer or
 * creates the next one; showing it starts its clock; a purchase is checked against it and then
 * delivers a dog. All of this works on `pet_gift_packs`, where a tier's `state` goes from 0 to 1
 * when bought and a `showed_end_time` of 0 means that the clock has not started.
 */
import { NOT_FOR_SALE } from '#config/TextId';
import type { PetGiftPack } from '#dogs/giftPack/wire';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { Seller } from '#server/market/goods/Seller';
import { Refused, textReason } from '#server/refusals';
import { pushOrKeep } from '#server/streams/pushOrKeep';
import { HOUR, toSeconds } from '#server/time/days';
import { grantDog } from '../kennel/dogs';
import { unlockedKinds } from '../unlock/index';

type Pack = Required<PetGiftPack>;

declare module '#server/State' {
  interface PlayerState {
    /** Every pack that the player has been offered, by its id. */
    pet_gift_packs: Record<number, Pack>;
  }
}

/** The goods' own limit lets each tier be bought once. */
const seller: Seller = {
  sells: (id, server) =>
    Object.values(server.table('pet_gift_pack/common')).some((row) =>
      row!.arrTiers.some(({ iGoodsID }) => iGoodsID === id),
    ),

  check(purchase) {
    const { gift_id, buy_index } = purchase.extra;
    // The goods must belong to the very tier that the order names, since the delivery later trusts
    // `gift_id` and `buy_index` to find the dog.
    const pack = packOnOffer(purchase);
    if (!pack || pack.iID !== gift_id || pack.extra[whole(buy_index)]?.goods_id !== purchase.id)
      throw new Refused(textReason(NOT_FOR_SALE));
  },

  deliver(purchase) {
    const { server, player, extra } = purchase;
    // Looks the pack up by id and not through `packOnOffer`, so that an order checked in time is
    // still delivered if the pack has run out since.
    const tier = player.pet_gift_packs[Number(extra.gift_id)]!.extra[Number(extra.buy_index)]!;
    tier.state = 1;
    pushOrKeep(server, player, 'pet_gift_pack/pay_reward', {
      pet_info: grantDog(purchase, tier.pet_type, tier.valuate, { isChosen: true }).dog,
    });
    return [];
  },
};

/** Packs of dogs for money, offered to players who draw many dogs. A pack's time starts when it is first shown. */
export const giftPack: Feature = {
  newPlayer: () => ({ pet_gift_packs: {} }),

  sellers: [seller],

  handlers: {
    'pet_gift_pack/query_pet_gift_pack_info': (_, session) =>
      packOnOffer(session) ?? offerNextPack(session) ?? {},

    'pet_gift_pack/showed_pet_gift_pack': (_, session) => {
      const { server } = session;
      const pack = packOnOffer(session);
      if (!pack) return {};
      // Only the first showing sets the end. Later ones keep it, so reopening the pack does not
      // extend its time.
      pack.showed_end_time ||= toSeconds(
        server.time.now() + server.table('pet_gift_pack/common')[pack.iID]!.iHours * HOUR,
      );
      return pack;
    },
  },
};

/**
 * A pack stays on offer until its time is up or its last tier is bought. The end is in seconds and
 * the clock in milliseconds, hence the factor of 1000.
 */
function packOnOffer({ server, player }: Actor): Pack | undefined {
  return Object.values(player.pet_gift_packs).find(
    ({ showed_end_time: end, extra }) =>
      (end === 0 || end * 1000 > server.time.now()) && Object.values(extra).some(({ state }) => state === 0),
  );
}

function offerNextPack({ server, player }: Actor): Pack | undefined {
  const rows = Object.entries(server.table('pet_gift_pack/common'));
  // Packs that were ever offered stay in the player's record, even when expired, so none is
  // offered twice.
  const [id, row] =
    rows.find(
      ([id, row]) => !player.pet_gift_packs[Number(id)] && player.dog_shop.paid_cnt >= row!.iPaidDraws,
    ) ?? [];
  if (!row) return undefined;
  const kinds = server.random.sample(unlockedKinds(player), row.arrTiers.length);
  // Tiers are keyed from 1, so the first one is bought with a `buy_index` of 1.
  const tiers = row.arrTiers.map(({ iGoodsID, iEvaluate }, i) => [
    i + 1,
    { goods_id: iGoodsID, state: 0, pet_type: kinds[i], valuate: iEvaluate },
  ]);
  const pack = { iID: Number(id), showed_end_time: 0, extra: Object.fromEntries(tiers) };
  player.pet_gift_packs[pack.iID] = pack;
  return pack;
}
