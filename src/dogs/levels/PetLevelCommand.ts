/*
 * Decides what a player who wants to enter dog levels gets to see, and forwards the requests
 * involved. PET_LEVEL_SYSTEM_INFO starts a query, and the state in its answer leads to a tip, an
 * offer to open the feature, or the view. Accepting the offer sends the opening request, whose
 * answer ends at the same view.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { externalTextId, INVITE, INVITE_TRAINER } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { Handler } from '#engine';
import type { Hold } from '#net/Request';
import { LogicStack } from '#scene/LogicStack';
import { findView, openView } from '#scene/view/openView';
import { ShowMsg } from '#ui/message/ShowMsg';
import { PetQualificationScoreType } from '../model/enums';
import type { DogKey, PetBreedInfo } from '../model/wire';
import { getPetLevelArgsConf, levelSystem } from './levels';
import { PetLevelView } from './PetLevelView';
import { endLevelGuideStep, openPetLevelSystem, queryPetLevelSystemInfo, upgradePetLevel } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Enters dog levels, optionally with a dog, as far as they are open to the player. */
    PET_LEVEL_SYSTEM_INFO: PetBreedInfo | undefined;
    OPEN_PET_LEVEL_SYSTEM: void;
    UPGRADE_PET_LEVEL: DogKey & { level: number; hold?: Hold };
    SHOW_PET_LEVEL_VIEW: PetBreedInfo | undefined;
  }
}

/**
 * Each name is served by the method called _do_ plus the name in lower case. Handles is built from
 * this list, so a new name needs its method as well.
 */
const names = [
  'PET_LEVEL_SYSTEM_INFO',
  'PET_LEVEL_SYSTEM_INFO_RET',
  'OPEN_PET_LEVEL_SYSTEM',
  'OPEN_PET_LEVEL_SYSTEM_RET',
  'UPGRADE_PET_LEVEL',
  'SHOW_PET_LEVEL_VIEW',
] as const;

/** Leads into dog levels and starts their requests. */
export class PetLevelCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_pet_level_system_info(dog?: PetBreedInfo): void {
    queryPetLevelSystemInfo(dog);
  }

  /**
   * State 0 means closed, 1 that it can be opened at a cost, and 2 open. isOpen is set before the
   * view is asked for. A dog graded below SSS isn't passed on, and the view then selects the first
   * in its strip.
   */
  _do_pet_level_system_info_ret({ state, breed_data }: Notifications['PET_LEVEL_SYSTEM_INFO_RET']): void {
    const canRise = breed_data && breed_data.evaluate >= PetQualificationScoreType.SSS;
    levelSystem().isOpen = state === 2;
    if (state !== 2) endLevelGuideStep();
    if (state === 0) tip(externalTextId(getPetLevelArgsConf().PET_LEVEL_CLOSE_TEXT), 'pet_level_entry');
    else if (state === 1) offerOpening();
    else if (state === 2) notify('SHOW_PET_LEVEL_VIEW', canRise ? breed_data : undefined);
  }

  _do_open_pet_level_system(): void {
    openPetLevelSystem();
  }

  /**
   * No dog is passed along here, so the view starts with the first of its strip.
   */
  _do_open_pet_level_system_ret(): void {
    levelSystem().isOpen = true;
    notify('REQ_SYNC_BASIC_INFO');
    notify('SHOW_PET_LEVEL_VIEW');
  }

  _do_show_pet_level_view(dog?: PetBreedInfo): void {
    // If the view is already open, the call ends here, even when it names another dog.
    if (findView(PetLevelView)) return;
    // Selecting comes first because it fills the strip; only then is there a cell to scroll to.
    const opened = (view: PetLevelView) => {
      view.show_select_dog(dog ?? null);
      view.strip.scrollToSelected();
    };
    const ended = () => {
      endLevelGuideStep();
      LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'OPEN_SERVER_JUMP_PET_LEVEL');
    };
    openView(PetLevelView, { layer: UI_ZORDER_POPUP + 2, opened, ended });
  }

  /**
   * hold is split off so that args keeps just the dog's key and level.
   */
  _do_upgrade_pet_level({ hold, ...args }: Notifications['UPGRADE_PET_LEVEL']): void {
    upgradePetLevel(args, hold);
  }
}

/**
 * Shows the price in diamonds in a message box. Agreeing raises OPEN_PET_LEVEL_SYSTEM, which sends
 * the request; the handler fires once at most.
 */
function offerOpening(): void {
  const cost = {
    item_id: T.FREE_DIAMOND_ITEM_TYPE,
    item_amount: getPetLevelArgsConf().PET_LEVEL_OPEN_COST_DIAMOND,
  };
  const open = Handler.once(null, () => notify('OPEN_PET_LEVEL_SYSTEM'));
  const buttons = [GameLanguage.getTextById(INVITE)];
  ShowMsg(GameLanguage.getTextById(INVITE_TRAINER), buttons, open, null, '__msg_box_buy_pet_level', 2, cost);
}
