import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { ITEM_UNUSABLE } from '#config/TextId';
import type { ItemUse, UsedItem } from '#player/requests/items';
import { listOf, whole } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { Refused, textReason } from '../refusals';
import type { Session } from '../Session';
import { amountOf, give, pay, requireItems } from './inventory';

declare module '../State' {
  interface PlayerState {
    /** Amounts by item type. */
    bag: Record<number, number>;
  }
}

const MOST_ITEMS = 5000;

/**
 * Uses an item, or throws `Refused`. Returns the extra fields of the reply. The caller takes the item from the player and
 * gives them the returned `reward`. An item that only opens a choice returns `isKept`, and the choice spends it.
 */
export type ItemHandler = (
  session: Session,
  item: UsedItem,
  param: object,
) => (Partial<ItemUse> & { isKept?: true }) | undefined;

export const items: Feature = {
  handlers: {
    'bag/get_bag': (_, { player }) => ({
      item_list: Object.entries(player.bag).map(([type, amount]) => ({ type: Number(type), amount })),
    }),

    'user/sync_prop': ({ prop_type }, { player, server }) => ({
      prop_value: listOf(prop_type, (type) => whole(type), MOST_ITEMS).map((type) => ({
        type,
        amount: amountOf(server, player, type),
      })),
    }),

    'item/use_item': ({ item_list, use_param = {} }, session) => {
      const { server, player } = session;
      const items = usableItems(server, item_list);
      requireItems(server, player, items);
      const uses = items.map((item) => handlerOf(server, item)!(session, item, use_param) ?? {});
      const reward = uses.flatMap((use) => use.reward ?? []);
      pay(
        server,
        player,
        items.filter((_, i) => !uses[i]!.isKept),
      );
      give(server, player, reward);
      return Object.assign({}, ...uses.map(({ isKept, ...fields }) => fields), { item_list: items, reward });
    },

    // Only what could be used instead: a donut of the collection, for one, would pay its first reward again.
    'item/discard_item': ({ item_list }, { player, server }) => {
      pay(server, player, usableItems(server, item_list));
      return {};
    },
  },
  debug: {
    /** Gives an item, coins by default: `give 5000`, `give 20 10003`. */
    give: ({ server, player }, amount, type = T.COIN) => {
      give(server, player, [{ type: whole(Number(type)), amount: whole(Number(amount)) }]);
      return `gave ${amount} of item ${type}`;
    },
  },
};

const handlerOf = (server: GameServer, { type }: UsedItem) => server.itemUses.get(String(type));

function usableItems(server: GameServer, item_list: unknown): UsedItem[] {
  const items = listOf(item_list, checkItem, 20);
  if (items.some((item) => !handlerOf(server, item)))
    throw new Refused(textReason(ITEM_UNUSABLE), { item_list });
  return items;
}

function checkItem(value: unknown): UsedItem {
  const { type, amount, int_args, str_args } = (value ?? {}) as Partial<UsedItem & ItemAmount>;
  return { type: whole(type), amount: whole(amount, 1), int_args, str_args };
}
