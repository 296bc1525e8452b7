import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { totalOf } from '#config/items';
import { DOG_SOLD_FOR_ROOM, DOGS_SOLD_FOR_ROOM } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { Pushes } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { showInTurn } from '#scene/view/PopUpQueue';
import { isSameKind } from '../model/rules';
import type { Kind } from '../model/wire';
import { saleText } from './saleText';

type Sale = Pushes['breed_pet/made_room'];

const sales = perPlayer((): Sale[] => []);

/**
 * Says which dog had to make room, and adds its price to the counters, after the page that reveals the new one, unless that page
 * has told it.
 */
export function announceSale(sale: Sale): void {
  sales().push(sale);
  showInTurn(announce);
}

/** What the card of a new dog says about the one that made room for it. That one isn't announced again. */
export function takeSaleText(kind: Kind): string | undefined {
  const index = sales().findIndex(({ pet_info }) => isSameKind(pet_info.type, kind));
  if (index < 0) return undefined;
  const [{ pet_info, reward }] = sales().splice(index, 1) as [Sale];
  syncItems(reward);
  return saleText(DOG_SOLD_FOR_ROOM, pet_info, totalOf(reward, T.COIN));
}

/** Several draws at once may sell several dogs. */
function announce(): void {
  const sold = sales().splice(0);
  if (sold.length === 0) return;
  const coin = sold.reduce((sum, { reward }) => sum + totalOf(reward, T.COIN), 0);
  const textId = sold.length > 1 ? DOGS_SOLD_FOR_ROOM : DOG_SOLD_FOR_ROOM;
  syncItems(sold.flatMap(({ reward }) => reward));
  notify('SHOW_TIPS', { text: saleText(textId, sold[0]!.pet_info, coin, sold.length) });
}
