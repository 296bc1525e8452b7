import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { entryFacts } from '#hud/entries/predicates';
import type { Feature } from '#scene/Feature';
import { findView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { DogShopCommand } from './DogShopCommand';
import { DogShopView } from './DogShopView';
import { GiftBag, PET_GIFT_BAG_TYPE } from './GiftBag';
import { handlerPetGiftInfo } from './requests';
import type { SingleDraw } from './wire';

const bag = () => GiftBag.getInstance().getCurPetBag();

export const shop: Feature = {
  commands: [DogShopCommand],
  entries: { dog_shop: { open: () => notify('SHOW_DOG_SHOP_VIEW', bag()) } },
  pushes: {
    'pet_market/get_paid_gift': (ok, draw) => ok && receivePaidDog(draw),
  },
  registerHooks() {
    entryFacts.isAdvancedDogBag = () => bag() === PET_GIFT_BAG_TYPE.ADVANCE_BAG;
    // The free bag comes back at midnight, also in an open yard.
    listen(shop, { NEW_DAY: () => notify('REQ_PET_PAID_INFO') });
  },
};

/** A payment may arrive after the shop has closed, even at the next login. The dog is then revealed without it. */
function receivePaidDog(draw: SingleDraw): void {
  const isShopOpen = !!findView(DogShopView);
  const dog = handlerPetGiftInfo(PET_GIFT_BAG_TYPE.ADVANCE_BAG, draw);
  if (dog && !isShopOpen) showInTurn(() => notify('SHOW_SHOP_PET', dog));
}
