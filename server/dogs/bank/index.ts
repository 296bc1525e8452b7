/*
 * Runs the requests of a bank whose stores are never counted up in the background. Each store
 * keeps only the second since which it has been filling, and its content is worked out from that
 * when needed. Collecting moves this moment to now, and buying time moves it back. The first adult
 * opens both stores through `openBank`; until then their start is 0, which counts as empty.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  BANK_AT_TOP_LEVEL,
  BANK_EMPTY,
  COIN_STORE_FULL,
  DIAMONDS_SHORT,
  NO_TOP_UPS_LEFT,
  WORTH_TOO_LOW,
} from '#config/TextId';
import { BANK_STORAGE_TYPE_LIST, type StorageType, topUpPrice } from '#dogs/bank/rules';
import { RedPointType } from '#hud/badges/enums';
import type { GuideData } from '#player/Guides';
import { listOf } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { adultsOf } from '../kennel/dogs';
import { canLevelUp, capacityOf, contentOf, hasNextLevel, isFull, nowOf, windowOf } from './stores';

/** A new bank holds this many seconds of income, so that the tutorial has something to collect. */
const OPENING_BALANCE = 6 * 3600;

/** The earnings bank, which opens the yard. Its two stores fill with time, at the rate of its level. */
export const bank: Feature = {
  newPlayer: () => ({
    bank: { level: 1, since: { ALL_COIN: 0, ALL_DOGFOOD: 0 }, top_ups: { day: 0, count: 0 } },
  }),

  gates: { pet_backyard: ({ player }) => player.dogs.length > 0 },

  badges: {
    [RedPointType.PET_PROFIT_COIN_OVERFLOW]: (owner) => isFull(owner, 'ALL_COIN'),
    [RedPointType.PET_BANK_LEVELUP]: canLevelUp,
  },

  catchUp: openBank,

  neighbours: {
    bank: (neighbour) => {
      openBank(neighbour);
      // Ends because `canLevelUp` turns false at the top level or once the kennel's worth is too
      // low for the next one.
      while (canLevelUp(neighbour)) neighbour.player.bank.level++;
    },
  },

  handlers: {
    'breed_pet/query_bank_info': ({ storage_type_list }, session) => ({
      storage_data: Object.fromEntries(
        storesOf(storage_type_list).map((store) => [store, windowOf(session, store)]),
      ),
      bank_level: session.player.bank.level,
      buy_cnt: topUpsToday(session),
    }),

    'breed_pet/get_bank_reward': ({ storage_type_list }, session) => {
      // An empty list is refused by the next check as well, because `every` is true for it.
      const stores = storesOf(storage_type_list);
      // Refuses only if all the requested stores are empty. With coins to collect and no food yet,
      // the coins are paid and the food store keeps filling.
      if (stores.every((store) => contentOf(session, store).amount === 0))
        throw new Refused(textReason(BANK_EMPTY));
      const guide = stores.includes('ALL_DOGFOOD')
        ? 'guide_dog_earnings_1'
        : 'guide_dog_earnings_click_qipao';
      return {
        storage_data: Object.fromEntries(stores.map((store) => [store, claim(session, store)])),
        guide_status: finishGuide(session, guide),
      };
    },

    'breed_pet/bank_level_up': (_, session) => {
      // `canLevelUp` is false for two reasons; asking for a next level tells the player which one
      // applies.
      if (!canLevelUp(session))
        throw new Refused(textReason(hasNextLevel(session) ? WORTH_TOO_LOW : BANK_AT_TOP_LEVEL));
      return {
        bank_level: ++session.player.bank.level,
        guide_status: finishGuide(session, 'guide_dog_earnings_levelup'),
      };
    },

    'breed_pet/buy_bank_time': (_, session) => {
      const { server, player } = session;
      const count = topUpsToday(session);
      // A start of 0 means that the bank has not been opened, so there is no store to fill yet.
      if (!player.bank.since.ALL_COIN) throw new Refused(textReason(BANK_EMPTY));
      if (count >= server.table('breed_pet/args').MAX_BANK_IDLE_TIME_BUY_CNT)
        throw new Refused(textReason(NO_TOP_UPS_LEFT));
      if (isFull(session, 'ALL_COIN')) throw new Refused(textReason(COIN_STORE_FULL));
      // The last argument is true until the player first collects from a request that includes the
      // food store, which is what sets this guide flag.
      const amount = topUpPrice(
        server.table('breed_pet/pet_bank_buy'),
        count,
        !player.guide.guide_dog_earnings_1,
      );
      if (amountOf(server, player, T.DIAMOND_ITEM_TYPE) < amount)
        throw new Refused(textReason(DIAMONDS_SHORT), { ret_code: 3 });
      // All refusals come before this line, so a refused top-up costs nothing and does not count
      // towards the day.
      pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount }]);
      // Fills the store by moving its start back by a whole capacity. At second 100,000 with a
      // capacity of 36,000 the start becomes 64,000. Income already waiting is part of the full
      // store, not added on top.
      player.bank.since.ALL_COIN = nowOf(session) - capacityOf(session);
      player.bank.top_ups = { day: dayOf(server.time.now()), count: count + 1 };
      return { ...windowOf(session, 'ALL_COIN'), buy_cnt: count + 1 };
    },
  },
};

function openBank(owner: Actor): void {
  const { since } = owner.player.bank;
  // Both stores open together, so looking at one is enough. Without this check, a later call would
  // reset the stores of an open bank.
  if (since.ALL_COIN || adultsOf(owner.player).length === 0) return;
  // Dated back by 6 * 3600 = 21,600 seconds: opened at second 1,000,000, a store counts from
  // 978,400.
  for (const store of BANK_STORAGE_TYPE_LIST) since[store] = nowOf(owner) - OPENING_BALANCE;
}

function storesOf(list: unknown): StorageType[] {
  const stores = listOf(list, (name) => BANK_STORAGE_TYPE_LIST.find((store) => store === name));
  // A name that is not a store was mapped to undefined, and one such name refuses the whole
  // request.
  if (stores.includes(undefined)) throw wrongFormat();
  // Duplicates are dropped so that each store is checked and collected once per request.
  return [...new Set(stores as StorageType[])];
}

/** A store that holds less than one item keeps filling. */
function claim(owner: Actor, store: StorageType) {
  // Must be read before the start is moved, since the amount is derived from it. The fraction lost
  // in rounding down is not carried over to the next filling.
  const content = contentOf(owner, store);
  if (content.amount === 0) return windowOf(owner, store);
  owner.player.bank.since[store] = nowOf(owner);
  return { ...windowOf(owner, store), reward_list: give(owner.server, owner.player, [content]) };
}

function topUpsToday({ server, player: { bank } }: Actor): number {
  // A count from another day is treated as 0, so nothing has to reset it at midnight; the next
  // top-up overwrites it.
  return bank.top_ups.day === dayOf(server.time.now()) ? bank.top_ups.count : 0;
}

/** Returns 1 if this is the first time. */
function finishGuide({ player }: Actor, guide: keyof GuideData): number {
  // Read before the flag is set, or no call would ever report a first time.
  const isFirst = !player.guide[guide];
  player.guide[guide] = 1;
  return Number(isFirst);
}
