/*
 * Follows a reward id to its content row and turns each entry's item id into an item type; absent
 * content yields no items.
 */
import type { ItemAmount } from '#config/items';
import type { GameServer } from './GameServer';

/** What a reward of the tables brings. */
export function rewardItems(server: GameServer, rewardId: number): ItemAmount[] {
  const contents = server.table('reward/content')[server.table('reward/reward')[rewardId]?.cReward ?? ''];
  const types = server.table('item/item_name');
  return (contents ?? []).map(({ cItem, cNum }) => ({ type: types[cItem]!, amount: cNum }));
}
