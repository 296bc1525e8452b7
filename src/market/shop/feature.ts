import type { Feature } from '#scene/Feature';
import { ShopCommand } from './ShopCommand';
import { shopEntry } from './shopEntry';

export const shop: Feature = { commands: [ShopCommand], entries: { shop: shopEntry } };
