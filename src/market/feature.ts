import type { Feature } from '#core/Feature';
import { AdMarketCommand } from './adMarket/AdMarketCommand';
import { MarketCommand } from './MarketCommand';

export const marketFeature: Feature = {
  commands: [MarketCommand, AdMarketCommand],
};
