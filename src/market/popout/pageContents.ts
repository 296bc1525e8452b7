/*
 * Turns a page's data into what the popup displays, by way of the config tables. A page's type and
 * `gift_index` lead to a bag, the bag to its gifts, and each gift to its items; the text is built
 * from the cause that came with the page.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { externalTextId } from '#config/TextId';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { ShownItem } from '../parts/items';
import { GIFT_CONTENTS, PAGES, type PopoutGift, type PopoutPage } from './wire';

const PRICE_STEP = 100_000;
const SLOTS = 3;

const rowOf = ({ type }: PopoutPage) => getGeneralConfig(PAGES[type].table)?.[type];

export function giftsOf(page: PopoutPage): (PopoutGift | undefined)[] {
  const bag = getGeneralConfig('popout_market/gift_bag')?.[rowOf(page)?.iGiftArray[page.gift_index] ?? 0];
  // Ids without a row stay as undefined, which keeps each gift at the position that purchases
  // refer to.
  return (bag?.cContent ?? []).map((id) => getGeneralConfig('popout_market/item_market')?.[id]);
}

export function itemsOfGift(gift: PopoutGift): ShownItem[] {
  // Empty columns are dropped before the cut, so the first three that grant something are shown.
  return GIFT_CONTENTS.filter(([column]) => (gift[column] ?? 0) > 0)
    .slice(0, SLOTS)
    .map(([column, name]) => ({
      bgSkin: getGeneralConfig('global/res')?.[name]?.cResource ?? '',
      amount: (column === 'iGold' && gift.cPackGoldCoinShow) || gift[column]!,
    }));
}

/** Congratulates the player on what opened the page. */
export function textOf(page: PopoutPage): string {
  const { type, pet_price = 0, sub_task_id = 0, item_type = 0 } = page;
  // The id packs two numbers: 32015 gives area 3 here, and 2 for `num` below.
  const region = getGeneralConfig('newmarket/fit_up_area')?.[Math.floor(sub_task_id / 10_000)]?.iRegionDesc;
  // Prices are rounded down to a full 100,000, so 654,321 reads as 600,000. Type 103 shows the
  // exact number.
  return GameLanguage.getFormatTextByTextID(externalTextId(rowOf(page)?.iText ?? 0), {
    price: makeSplitNumberText(type === '103' ? pet_price : pet_price - (pet_price % PRICE_STEP)),
    num: Math.floor((sub_task_id % 10_000) / 1000),
    region: region ? GameLanguage.getTextById(externalTextId(region)) : '',
    reward: getGeneralConfig('newmarket/turntable_items')?.[item_type]?.iCallOut ?? '',
  });
}
