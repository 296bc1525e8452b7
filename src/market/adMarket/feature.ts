/*
 * Bundles the ad market's command as a feature for `marketFeatures`.
 */
import type { Feature } from '#scene/Feature';
import { AdMarketCommand } from './AdMarketCommand';

export const adMarket: Feature = { commands: [AdMarketCommand] };
