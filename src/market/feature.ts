import type { Feature } from '#scene/Feature';
import { AdMarketCommand } from './adMarket/AdMarketCommand';
import { MarketCommand } from './MarketCommand';

export const marketFeature: Feature = {
  commands: [MarketCommand, AdMarketCommand],
};
