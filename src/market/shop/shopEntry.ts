import { notify } from '#core/GameFacade';
import type { Entry } from '#scene/entries';
import { isShopOpened, showsCashGoods } from '../mode';
import { checkShowFlashSaleGifts, get_flash_sale_list, has_flash_sale_gifts } from '../offers/saleList';

export function onClickBtnMarket(): void {
  if (has_flash_sale_gifts()) notify('SHOW_FLASH_SALE_LIST');
  else notify('SHOW_MARKET_VIEW', showsCashGoods() ? 'boxVip' : 'boxGoods');
}

/** The shop's button. While gifts are on offer it leads to them, and counts down to the first one's end. */
export const shopEntry: Entry = {
  open: onClickBtnMarket,
  isShown: isShopOpened,
  onShow: checkShowFlashSaleGifts,
  icon: () => `game/entries/${has_flash_sale_gifts() ? 'btn_gift' : 'btn_shop'}.png`,
  isLively: has_flash_sale_gifts,
  countdown() {
    const ends = get_flash_sale_list().map(({ end_time }) => end_time);
    return ends.length > 0 ? Math.min(...ends) : undefined;
  },
};
