import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { CLOTHES_TICKETS_FROM, type USABLE_FROM } from '#config/TextId';
import type { OpenServerData } from './wire';

/** Says beside an offer with clothes tickets when they can be used, and nothing once they can. */
export function clothesNote(
  { clothes_star: num }: OpenServerData,
  items: readonly Pick<ItemAmount, 'type'>[],
  text: typeof CLOTHES_TICKETS_FROM | typeof USABLE_FROM = CLOTHES_TICKETS_FROM,
): string {
  const isEarly = num > 0 && items.some(({ type }) => type === T.PET_CLOTHES_TICKET);
  return isEarly ? GameLanguage.getFormatTextByTextID(text, { num }) : '';
}
