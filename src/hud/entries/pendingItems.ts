import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { GameLogger } from '#log/GameLogger';
import { PlayerProxy } from '#player/PlayerProxy';
import { entryFacts } from './predicates';
import { isEntryShown } from './visibility';

const EVENT_ITEMS = [
  [T.GIFT_ITEM, 'gift'],
  [T.DAMAGE_ITEM, 'damage'],
  [T.GUESS_ITEM, 'guess'],
] as const;

/** Whether a turn's event is waiting in the bag. Pop-ups on the board hold back while one is. */
export function has_rotary_pop_item(): boolean {
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const found = EVENT_ITEMS.find(([type]) => bag.hasItem(type));
  if (found) GameLogger.Log(`has ${found[1]} item`);
  return found !== undefined;
}

/** Whether the place where an item is used is available, so that its guide can lead there. */
export function is_item_guide_view_showed(itemType: number | string): boolean {
  const type = Number(itemType);
  if (type === T.COMMON_PET_TICKET) return entryFacts.isAdvancedDogBag();
  return type !== T.PET_CLOTHES_TICKET || isEntryShown('backyard_pet_clothes');
}
