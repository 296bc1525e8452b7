/*
 * Answers four notifications about pets, each in the `_do_` method that bears its name in lower
 * case. Two of them request a kennel, one passes a loaded kennel on to the features that depend on
 * it, and one announces rewards.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { Wardrobe } from './clothes/Wardrobe';
import { IdleIncome } from './income/IdleIncome';
import { NewDogRewards } from './model/NewDogRewards';
import { PetManager } from './model/PetManager';
import type { KennelReply } from './model/wire';
import { PetMessageHandler } from './PetMessageHandler';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has patted a pet in the world chat. */
    PET_TOUCH_HEAD_RETURN: { reward?: readonly ItemAmount[] };
  }
}

const names = ['REQ_GET_PET_BREED_INFO', 'KENNEL_LOADED', 'PET_TOUCH_HEAD_RETURN', 'RESYNC_PLAYER'] as const;

/** Loads kennels, and restarts what depends on them. Each dog feature has a command of its own for its pages. */
export class PetCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * An empty id counts as none, and both mean the player's own kennel.
   */
  _do_req_get_pet_breed_info(ownerId?: string): void {
    PetMessageHandler.sendReqQueryPetBreedInfo(ownerId || playerId());
  }

  /**
   * Reloads only if the kennel held is the player's own, so a resync during a visit doesn't
   * replace the one on show.
   */
  _do_resync_player(): void {
    if (PetManager.getInstance().getOwnerId() === playerId()) PetMessageHandler.sendReqQueryPetBreedInfo();
  }

  /**
   * Wardrobe and income are refreshed for any owner's kennel, but first stars are saved only for
   * the player's own.
   */
  _do_kennel_loaded(kennel: KennelReply): void {
    Wardrobe.getInstance().getWardrobeInfo();
    IdleIncome.getInstance().restart(kennel);
    if (kennel.player_id !== playerId()) return;
    NewDogRewards.getInstance().saveFirstStars(Object.keys(getGeneralConfig('breed_pet/pet') ?? {}));
  }

  /**
   * Sends one notification per item, so three items give three; without a reward, nothing is sent.
   */
  _do_pet_touch_head_return({ reward = [] }: Notifications['PET_TOUCH_HEAD_RETURN']): void {
    for (const item of reward) notify('COMMON_GET_AWARD', { data: [item] });
  }
}
