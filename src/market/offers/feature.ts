/*
 * Registers the offer command and one check per scene: home, board and yard share the key
 * POP_FLASH_SALE_GIFT but pass their own scene.
 */
import type { Feature } from '#scene/Feature';
import { OfferCommand } from './OfferCommand';
import { OfferScene, scene_pop_flash_gift } from './sceneOffer';

export const offers: Feature = {
  commands: [OfferCommand],
  checks: {
    home: { POP_FLASH_SALE_GIFT: scene_pop_flash_gift(OfferScene.HOME) },
    board: { POP_FLASH_SALE_GIFT: scene_pop_flash_gift(OfferScene.BOARD) },
    yard: { POP_FLASH_SALE_GIFT: scene_pop_flash_gift(OfferScene.YARD) },
  },
};
