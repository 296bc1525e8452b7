/// <reference types="vite/client" />
import type { Feature } from '#scene/Feature';
import { adMarket } from './adMarket/feature';
import { response_direct_get_reward } from './ads/directReward';
import { onFirstPurchaseFeedBack } from './goods/firstPurchase';
import { holiday } from './holiday/feature';
import { offerTestSheetsOnLocalPage } from './localPage';
import { MarketCommand } from './MarketCommand';
import { offers } from './offers/feature';
import { popout } from './popout/feature';
import { shop } from './shop/feature';
import { tiered } from './tiered/feature';
import { weekCard } from './weekCard/feature';

/** What all features of the market share. */
const market: Feature = {
  commands: [MarketCommand],
  pushes: {
    'market/month_first_purchase': (ok, info) => ok && onFirstPurchaseFeedBack(info),
    'common_reward/direct_reward': (ok, reward) => ok && response_direct_get_reward(reward),
  },
  registerHooks() {
    // Each build mode but `release` gets the test sheets. Vite puts in the mode as a constant at
    // build time, so a release bundle can drop the call.
    if (import.meta.env.MODE !== 'release') offerTestSheetsOnLocalPage();
  },
};

/**
 * `market` holds only the shared command, pushes and hook, so a new feature of the market needs
 * its own place in this list.
 */
export const marketFeatures: readonly Feature[] = [
  market,
  shop,
  offers,
  weekCard,
  holiday,
  popout,
  tiered,
  adMarket,
];
