/*
 * Decides when a holiday pack may be shown, and opens its pop-up. The entry's button and the
 * home's automatic offer both go through `holidayEntry.open`, whose notification reaches the
 * command below.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_GUIDE } from '#core/layers';
import { holidayGift, holidayGiftEntry } from '#hud/gifts/holidayGift';
import type { HolidayPackage } from '#hud/gifts/holidayPacks';
import type { Entry } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { showsCashGoods } from '../mode';
import { countOffer, isFirstTime, mayOfferOnEntry } from '../offers/unasked';
import { getMarketGood } from '../tables';
import { CommonGiftView } from './CommonGiftView';

declare module '#core/Notifications' {
  interface Notifications {
    POP_COMMON_GIFT: { packGIft: HolidayPackage };
  }
}

export class CommonGiftCommand extends FeatureCommand implements Handles<'POP_COMMON_GIFT'> {
  static override readonly commands = ['POP_COMMON_GIFT'] as const;

  _do_pop_common_gift({ packGIft }: { packGIft: HolidayPackage }): void {
    const good = getMarketGood(packGIft.goods_id);
    // A pack whose goods aren't in the table opens nothing.
    if (good)
      openView(CommonGiftView, {
        layer: UI_ZORDER_GUIDE + 1,
        opened: (view) => view.setViewData(packGIft, good),
      });
  }
}

/** A pack that the player can't pay for must not take the shop's place. */
function isPayable(): boolean {
  // While cash goods are hidden, only a pack priced in diamonds passes.
  return (
    showsCashGoods() || getMarketGood(holidayGift().holidayPackage?.goods_id ?? 0)?.cPriceType === 'GEMS'
  );
}

export const holidayEntry: Entry = {
  ...holidayGiftEntry,
  isShown: () => holidayGiftEntry.isShown!() && isPayable(),
  // Call this only while `isShown` holds, because it takes the pack as present.
  open: () => notify('POP_COMMON_GIFT', { packGIft: holidayGift().holidayPackage! }),
};

/** Opens a holiday pack by itself, once for each. Returns whether there was one. */
export function offerHolidayPack(): boolean {
  const pack = holidayGift().holidayPackage;
  if (!pack || !holidayEntry.isShown!() || !mayOfferOnEntry()) return false;
  // The key has the goods id, so a new pack gets an opening of its own. The check comes last, so a
  // visit turned away above leaves that opening for later.
  if (!isFirstTime(`holiday_package_${pack.goods_id}`)) return false;
  countOffer();
  holidayEntry.open();
  return true;
}
