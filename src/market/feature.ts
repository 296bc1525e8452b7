/// <reference types="vite/client" />
import { boardGreetings } from '#board/scene/entryChecks';
import { yardChecks } from '#dogs/breeding/entryChecks';
import { homeChecks } from '#home/entryChecks/homeChecks';
import { entries } from '#hud/entries/entries';
import { onPush } from '#net/pushes';
import type { Feature } from '#scene/Feature';
import { AdMarketCommand } from './adMarket/AdMarketCommand';
import { response_direct_get_reward } from './ads/directReward';
import { onFirstPurchaseFeedBack } from './goods/firstPurchase';
import { CommonGiftCommand, holidayEntry } from './holiday/CommonGiftCommand';
import { offerTestSheetsOnLocalPage } from './localPage';
import { MarketCommand } from './MarketCommand';
import { OfferCommand } from './offers/OfferCommand';
import { OfferScene, scene_pop_flash_gift } from './offers/sceneOffer';
import { PopoutCommand, popoutEntry } from './popout/PopoutCommand';
import { updatePopoutMarket } from './popout/pages';
import { ShopCommand } from './shop/ShopCommand';
import { shopEntry } from './shop/shopEntry';
import { registerTieredGifts, TieredGiftCommand } from './tiered/TieredGiftCommand';
import { checkDayRewards, checkPresents } from './weekCard/claims';
import { WeekCardCommand } from './weekCard/WeekCardCommand';

export const marketFeature: Feature = {
  commands: [
    MarketCommand,
    ShopCommand,
    OfferCommand,
    WeekCardCommand,
    CommonGiftCommand,
    PopoutCommand,
    TieredGiftCommand,
    AdMarketCommand,
  ],

  registerHooks() {
    entries.shop = shopEntry;
    entries.holiday_gift = holidayEntry;
    entries.new_gift = popoutEntry;
    registerTieredGifts();

    boardGreetings.POP_FLASH_SALE_GIFT = scene_pop_flash_gift(OfferScene.BOARD);
    yardChecks.POP_FLASH_SALE_GIFT = scene_pop_flash_gift(OfferScene.YARD);
    homeChecks.POP_FLASH_SALE_GIFT = scene_pop_flash_gift(OfferScene.HOME);
    homeChecks.CHECK_GET_WEEK_CARDS = checkPresents;
    homeChecks.TRY_GET_WEEK_CARD_DAY_REWARD = checkDayRewards;

    onPush('market/month_first_purchase', (ok, info) => ok && onFirstPurchaseFeedBack(info));
    onPush('popout_market/opened', (ok, pages) => ok && updatePopoutMarket(pages));
    onPush('common_reward/direct_reward', (ok, reward) => ok && response_direct_get_reward(reward));
    if (import.meta.env.MODE !== 'release') offerTestSheetsOnLocalPage();
  },
};
