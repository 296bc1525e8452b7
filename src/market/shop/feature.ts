/*
 * Registers the shop's command and entry button, and lends the HUD's entry predicates the check
 * for an opened shop.
 */
import { entryFacts } from '#hud/entries/predicates';
import type { Feature } from '#scene/Feature';
import { isShopOpened } from '../mode';
import { ShopCommand } from './ShopCommand';
import { shopEntry } from './shopEntry';

export const shop: Feature = {
  commands: [ShopCommand],
  entries: { shop: shopEntry },
  registerHooks() {
    entryFacts.isShopOpened = isShopOpened;
  },
};
