import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import { SMALL_VIP_ID } from '../enums';
import type { PopRequest, UpgradeRequest } from '../notifications';
import { recordOf } from './continuation';
import { FlashSaleListView } from './FlashSaleListView';
import { offerRun } from './OfferRun';
import { PopFlashSaleMediator } from './PopFlashSaleMediator';
import { PopFlashSaleView } from './PopFlashSaleView';

const names = ['POP_FLASH_SALE', 'POP_UPGRADE_GIFT', 'POP_SMALL_VIP', 'SHOW_FLASH_SALE_LIST'] as const;

/** Opens the offer pop-up and the list of the gifts on offer. */
export class OfferCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_pop_flash_sale(request: PopRequest): void {
    withPopup((popup) => popup.showPopGiftItem(request), request.get_callback);
  }

  _do_pop_upgrade_gift(request: UpgradeRequest): void {
    withPopup((popup) => popup.showUpgradeGift(request));
  }

  _do_pop_small_vip(): void {
    // This card belongs to no flow, so the gifts left over from the last run don't follow it.
    offerRun().appdxNodes = [];
    this._do_pop_flash_sale(recordOf(SMALL_VIP_ID));
  }

  _do_show_flash_sale_list(): void {
    openView(FlashSaleListView, { layer: UI_ZORDER_POPUP + 110 });
  }
}

/** Builds the scene's pop-up if need be. `failed` runs if it can't be built. */
function withPopup(use: (popup: PopFlashSaleMediator) => void, failed?: () => void): void {
  const find = () => getMediator<PopFlashSaleMediator>(PopFlashSaleMediator.NAME);
  if (find()) return use(find()!);
  let isBuilt = false;
  offerRun().isLoading = true;
  openView(PopFlashSaleView, {
    hidden: true,
    opened: () => {
      isBuilt = true;
      offerRun().isLoading = false;
      use(find()!);
    },
    ended: () => {
      if (isBuilt) return;
      offerRun().isLoading = false;
      failed?.();
    },
  });
}
