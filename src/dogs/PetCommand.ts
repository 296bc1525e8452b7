import { getGeneralConfig } from '#config/getGeneralConfig';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { playerId } from '#core/playerChange';
import { Wardrobe } from './clothes/Wardrobe';
import { IdleIncome } from './income/IdleIncome';
import { NewDogRewards } from './model/NewDogRewards';
import type { KennelReply } from './model/wire';
import { PetMessageHandler } from './PetMessageHandler';

const names = ['REQ_GET_PET_BREED_INFO', 'KENNEL_LOADED'] as const;

/** Loads kennels, and restarts what depends on them. Each dog feature has a command of its own for its pages. */
export class PetCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_pet_breed_info(ownerId?: string): void {
    PetMessageHandler.sendReqQueryPetBreedInfo(ownerId || playerId());
  }

  _do_kennel_loaded(kennel: KennelReply): void {
    Wardrobe.getInstance().getWardrobeInfo();
    IdleIncome.getInstance().restart(kennel);
    if (kennel.player_id !== playerId()) return;
    NewDogRewards.getInstance().saveFirstStars(Object.keys(getGeneralConfig('breed_pet/pet') ?? {}));
  }
}
