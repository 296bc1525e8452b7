import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { entryFacts } from '#hud/entries/predicates';
import type { Feature } from '#scene/Feature';
import { DogShopCommand } from './DogShopCommand';
import { GiftBag, PET_GIFT_BAG_TYPE } from './GiftBag';
import { handlerPetGiftInfo } from './requests';

const bag = () => GiftBag.getInstance().getCurPetBag();

export const shop: Feature = {
  commands: [DogShopCommand],
  entries: { dog_shop: { open: () => notify('SHOW_DOG_SHOP_VIEW', bag()) } },
  pushes: {
    'pet_market/get_paid_gift': (ok, draw) => ok && handlerPetGiftInfo(PET_GIFT_BAG_TYPE.ADVANCE_BAG, draw),
  },
  registerHooks() {
    entryFacts.isAdvancedDogBag = () => bag() === PET_GIFT_BAG_TYPE.ADVANCE_BAG;
    // The free bag comes back at midnight, also in an open yard.
    listen(shop, { GLOBAL_EVENT_CROSS_DAY: () => notify('REQ_PET_PAID_INFO') });
  },
};
