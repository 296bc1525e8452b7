import { notify } from '#core/GameFacade';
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
  },
};
