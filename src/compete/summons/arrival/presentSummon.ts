import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { PetBreedInfo } from '#dogs/model/wire';
import { findView, openView } from '#scene/view/openView';
import type { AwardItem } from '#ui/reward/AwardItem';
import { SummonDogView } from '../SummonDogView';
import { DogArrivalView } from './DogArrivalView';

/** Shows a summoned dog coming through the gate, if the player is still there, and then its card. */
export function presentSummon(dog: AwardItem): void {
  const showCard = () => notify('COMMON_GET_AWARD', { data: [dog] });
  if (!findView(SummonDogView)) return showCard();
  openView(DogArrivalView, {
    layer: UI_ZORDER_POPUP + 2,
    opened: (view) => view.show(dog.attr as PetBreedInfo),
    ended: showCard,
  });
}
