/// <reference types="vite/client" />
import { onPush } from '#net/pushes';
import type { Feature } from '#scene/Feature';
import { AdMarketCommand } from './adMarket/AdMarketCommand';
import { response_direct_get_reward } from './ads/directReward';
import { onFirstPurchaseFeedBack } from './goods/firstPurchase';
import { MarketCommand } from './MarketCommand';
import { offerTestPaymentOnLocalPage } from './testPayment/testPayment';

export const marketFeature: Feature = {
  commands: [MarketCommand, AdMarketCommand],

  registerHooks() {
    onPush('market/month_first_purchase', (ok, info) => ok && onFirstPurchaseFeedBack(info));
    onPush('common_reward/direct_reward', (ok, reward) => ok && response_direct_get_reward(reward));
    if (import.meta.env.MODE !== 'release') offerTestPaymentOnLocalPage();
  },
};
