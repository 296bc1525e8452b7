/*
 * Answers two notifications: one sends for the shop's counters, the other opens the shop on the
 * popup layer and hands it the bag to show once the page is there.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { DogShopView } from './DogShopView';
import { PET_GIFT_BAG_TYPE } from './GiftBag';
import { requestPetPaidInfo } from './requests';

const names = ['REQ_PET_PAID_INFO', 'SHOW_DOG_SHOP_VIEW'] as const;

/** Opens the dog shop and loads its counters. */
export class DogShopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_pet_paid_info(): void {
    requestPetPaidInfo();
  }

  _do_show_dog_shop_view(bag: PET_GIFT_BAG_TYPE): void {
    // Until the free count has loaded, GiftBag offers NONE, so pressing the entry that early opens
    // nothing.
    if (bag === PET_GIFT_BAG_TYPE.NONE) return;
    openView(DogShopView, { layer: UI_ZORDER_POPUP, opened: (view) => view.showBag(bag) });
  }
}
