import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { externalTextId } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { Handler } from '#engine';
import { ShowMsg } from '#ui/message/ShowMsg';
import type { Hold } from '../dogRequest';
import { PetQualificationScoreType } from '../model/enums';
import type { DogKey, PetBreedInfo } from '../model/wire';
import { getPetLevelArgsConf } from './levels';
import { openPetLevelSystem, queryPetLevelSystemInfo, upgradePetLevel } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Enters dog levels, optionally with a dog, as far as they are open to the player. */
    PET_LEVEL_SYSTEM_INFO: PetBreedInfo | undefined;
    OPEN_PET_LEVEL_SYSTEM: void;
    UPGRADE_PET_LEVEL: DogKey & { level: number; hold?: Hold };
    SHOW_PET_LEVEL_VIEW: PetBreedInfo | undefined;
  }
}

const names = [
  'PET_LEVEL_SYSTEM_INFO',
  'PET_LEVEL_SYSTEM_INFO_RET',
  'OPEN_PET_LEVEL_SYSTEM',
  'UPGRADE_PET_LEVEL',
] as const;

const OPEN_QUESTION = 101264;
const INVITE = 61200001;

/** Leads into dog levels and starts their requests. */
export class PetLevelCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_pet_level_system_info(dog?: PetBreedInfo): void {
    queryPetLevelSystemInfo(dog);
  }

  _do_pet_level_system_info_ret({ state, breed_data }: Notifications['PET_LEVEL_SYSTEM_INFO_RET']): void {
    const canRise = breed_data && breed_data.evaluate >= PetQualificationScoreType.SSS;
    if (state === 0) tip(externalTextId(getPetLevelArgsConf().PET_LEVEL_CLOSE_TEXT), 'pet_level_entry');
    else if (state === 1) offerOpening();
    else if (state === 2) notify('SHOW_PET_LEVEL_VIEW', canRise ? breed_data : undefined);
  }

  _do_open_pet_level_system(): void {
    openPetLevelSystem();
  }

  _do_upgrade_pet_level({ hold, ...args }: Notifications['UPGRADE_PET_LEVEL']): void {
    upgradePetLevel(args, hold);
  }
}

function offerOpening(): void {
  const cost = {
    item_id: T.FREE_DIAMOND_ITEM_TYPE,
    item_amount: getPetLevelArgsConf().PET_LEVEL_OPEN_COST_DIAMOND,
  };
  const open = Handler.once(null, () => notify('OPEN_PET_LEVEL_SYSTEM'));
  const buttons = [GameLanguage.getTextById(INVITE)];
  ShowMsg(GameLanguage.getTextById(OPEN_QUESTION), buttons, open, null, '__msg_box_buy_pet_level', 2, cost);
}
