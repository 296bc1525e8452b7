/*
 * Fills the accessory list of the adult card with one cell for each kind in SHOW_KINDS. The rules
 * of a kind give the item that suits the dog and the progress on it; whether it is owned then
 * decides the icon, the lock and both texts. The render callback is registered before the array is
 * set, so that it is in place when the cells are drawn.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ACCESSORY_PROGRESS, LOCKED, NONE_YET, OPENS_AT_STARS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type * as ui from '#ui/pages';
import { rulesOf } from '../../accessories/DogAccessoryMgr';
import { kindName } from '../../accessories/parts';
import { isOwned } from '../../accessories/rules';
import { SHOW_KINDS, type ShowKind } from '../../accessories/wire';
import { setImage } from '../../components/parts';
import type { PetBreedInfo } from '../../model/wire';

/** Lists the accessory and the toy that benefit a dog, with their progress. One that is missing leads to its machine. */
export function updateAccList({ listAcc }: ui.game.petBreed.adultPetUI, dog: PetBreedInfo): void {
  const { views } = PlayerProxy.getCurPlayerProxy();
  const isMachineOpen = views.viewShouldShow('dog_accessory');
  const val0 = views.starsToOpen('dog_accessory');
  // An open machine means the item just hasn't been won. Otherwise the text names the stars
  // needed, for example 170, or says it is locked if no number is known.
  const whyNone = isMachineOpen ? NONE_YET : val0 ? OPENS_AT_STARS : LOCKED;
  const list = listAcc.onRender(listAcc, (cell, kind: ShowKind) => {
    const rules = rulesOf(kind);
    // The table may have no item for this dog's key, so item is treated as optional below.
    const [item, progress] = [rules.items[rules.keyFor(dog)], rules.progressOf(dog)];
    const [icon, unlock] = [cell.getChildByName('icon'), isOwned(progress)];
    setImage(icon, item?.cSrc);
    icon.alpha = unlock ? 1 : 0.4;
    cell.getChildByName('lock').visible = !unlock;
    cell.getChildByName('labKind').text = unlock && item ? item.cName : kindName(kind);
    cell.getChildByName('labProgress').text = unlock
      ? GameLanguage.getFormatTextByTextID(ACCESSORY_PROGRESS, {
          val0: progress.quality,
          val1: progress.fragment_count,
        })
      : GameLanguage.getFormatTextByTextID(whyNone, { val0 });
    // While the machine is closed, a missing item gets no handler, and its text gives the reason
    // instead.
    if (!unlock && isMachineOpen)
      cell.onClick(listAcc, () => notify('SHOW_DOG_ACCESSORY_SHOP_VIEW', { kind }));
  });
  list.array = SHOW_KINDS;
}
