import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';

/** Requests the server's amounts of these items' types, for example after they were won or spent. */
export function syncItems(items: readonly Pick<ItemAmount, 'type'>[] = []): void {
  if (items.length > 0) notify('REQ_SYNC_PROP', [...new Set(items.map(({ type }) => type))]);
}
