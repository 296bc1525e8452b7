/*
 * Connects the clothes to the rest of the game through a command, an entry, a yard check and event
 * listeners. The yard check and the resync act only while `backyard_pet_clothes()` is truthy,
 * whereas a purchase reloads the wardrobe whenever its reward contains clothes.
 */
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { dogDressers } from '../breeding/hub/AdultDogs';
import { ClothesCommand } from './ClothesCommand';
import { ClothesDraws } from './ClothesDraws';
import { dressPuppet } from './dressPuppet';
import { backyard_pet_clothes, isPetClothesItem, Wardrobe } from './Wardrobe';

const FIRST_KIND = 1001;

export const clothes: Feature = {
  commands: [ClothesCommand],
  entries: { backyard_pet_clothes: { open: () => notify('OPEN_DRAW_PET_CLOTHES_VIEW') } },
  checks: { yard: { CHECK_PET_CLOTHES: atOnce(announcePeriod) } },
  registerHooks() {
    listen(clothes, {
      CASH_BUY_ITEM_SUCCESS: ({ reward }) => loadBought(reward),
      // The reply to a draw or a composition may have been missed.
      RESYNC_PLAYER: () => backyard_pet_clothes() && Wardrobe.getInstance().updateWardrobeInfo(),
    });
    // The dressers are a shared list, so the check keeps a second registration from dressing each
    // dog twice.
    if (!dogDressers.includes(dressPuppet)) dogDressers.push(dressPuppet);
  },
};

/** Loading the first kind's draws announces a new period. */
function announcePeriod(): void {
  if (backyard_pet_clothes()) ClothesDraws.getInstance().getDrawRoundInfo(FIRST_KIND);
}

/**
 * One piece of clothes among the rewards is enough; other purchases cause no reload.
 */
function loadBought(reward: readonly ItemAmount[]): void {
  if (reward.some(({ type }) => isPetClothesItem(type))) Wardrobe.getInstance().reloadWithDogs();
}
