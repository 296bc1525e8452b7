/*
 * Sends the dog-level requests and spreads their replies as notifications, after storing what the
 * rest of the game reads. The yard's entry step starts with queryHasPetLevelGuide and stays on the
 * LogicStack until endLevelGuideStep removes it, so each way out of the guide has to reach that
 * function. An upgrade stores the new dog first, then announces it, then reloads what was paid.
 */
import { notify } from '#core/GameFacade';
import { MarketMgr } from '#market/MarketMgr';
import { GameMessageMgr, quietly, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { LogicStack } from '#scene/LogicStack';
import { startEntryGuide } from '../breeding/startEntryGuide';
import { adultRecords, PetManager } from '../model/PetManager';
import type { DogKey, PetBreedInfo } from '../model/wire';
import { checkOpenPetLevel, getPetLevelArgsConf, levelGuide, levelSystem } from './levels';
import { MATERIAL_TYPES, min_level_up_evaluate } from './rules';
import type { LevelSystemState, LevelUpgrade } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /**
     * The server sends only the state. The dog is the caller's own argument, handed through to
     * whoever listens.
     */
    PET_LEVEL_SYSTEM_INFO_RET: { state: LevelSystemState; breed_data?: PetBreedInfo };
    OPEN_PET_LEVEL_SYSTEM_RET: object;
    UPGRADE_PET_LEVEL_RET: LevelUpgrade;
    PET_LEVEL_ICON_RET: { dogs: DogKey[] };
  }
}

const LEVEL_GUIDE = 10036;

export function queryPetLevelSystemInfo(breed_data?: PetBreedInfo): void {
  // A refusal means that no page opens to end the guide step, so it is ended here.
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    endLevelGuideStep();
  };
  GameMessageMgr.ask(
    'breed_pet/pet_level_system_info',
    {},
    ({ state }) => notify('PET_LEVEL_SYSTEM_INFO_RET', { state, breed_data }),
    { onRefused },
  );
}

/** Finds out whether a player whose kennel doesn't earn dog levels has opened them before. */
function recallPetLevels(): void {
  const canTrain = adultRecords().some(({ evaluate }) => evaluate >= min_level_up_evaluate);
  // Asks only when the answer can matter: the levels aren't known to be open, and at least one
  // adult has the grade to train.
  if (checkOpenPetLevel() || !canTrain) return;
  const recall = ({ state }: { state: LevelSystemState }) => {
    // State 1 only means that the levels could be bought, so it counts as closed here.
    levelSystem().isOpen = state === 2;
  };
  GameMessageMgr.ask('breed_pet/pet_level_system_info', {}, recall, quietly);
}

export function openPetLevelSystem(): void {
  const onRefused = (refusal: Refusal) => {
    const cost = getPetLevelArgsConf().PET_LEVEL_OPEN_COST_DIAMOND;
    // A player who holds the price sees the server's reason; one who holds less is shown how to
    // buy diamonds.
    if (PlayerProxy.getCurPlayerProxy().bag.diamond_cnt >= cost) return showReason(refusal);
    MarketMgr.getInstance().showBuyDiamondTips();
  };
  GameMessageMgr.ask(
    'breed_pet/open_pet_level_system',
    {},
    (reply) => notify('OPEN_PET_LEVEL_SYSTEM_RET', reply),
    {
      onRefused,
      needReSend: true,
    },
  );
}

export function upgradePetLevel(args: DogKey & { level: number }, hold?: Hold): void {
  // The reply carries the dog but not the remaining materials, so these are fetched separately,
  // after a refusal too.
  const reloadHoldings = () => {
    notify('REQ_SYNC_PROP', MATERIAL_TYPES);
    notify('REQ_SYNC_BASIC_INFO');
  };
  const responseUpgradePetLevel = (upgrade: LevelUpgrade) => {
    // Must come before the notification, so that listeners who look up the dog find its new level.
    PetManager.getInstance().updatePlayerPetBreedData(upgrade.pet_info);
    notify('UPGRADE_PET_LEVEL_RET', upgrade);
    reloadHoldings();
  };
  // Without a reply the dog may still have risen, and every request with its old level would be refused.
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    reloadHoldings();
    notify('REQ_GET_PET_BREED_INFO');
  };
  GameMessageMgr.ask('breed_pet/upgrade_pet_level', args, responseUpgradePetLevel, {
    hold,
    onRefused,
    needReSend: true,
  });
}

export function endLevelGuideStep(): void {
  LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'HAS_PET_LEVEL_GUIDE');
}

/** Runs the yard's entry step `HAS_PET_LEVEL_GUIDE`. If the guide starts, the level page ends the step. */
export function queryHasPetLevelGuide(): void {
  const responseHasPetLevelGuide = ({ has_guide }: { has_guide: number }) => {
    levelGuide().scene_pet_level_guide = has_guide;
    recallPetLevels();
    // Without a guide, or without dog levels, the step ends at once; otherwise startEntryGuide
    // receives the function that ends it.
    if (has_guide && checkOpenPetLevel()) startEntryGuide(LEVEL_GUIDE, endLevelGuideStep);
    else endLevelGuideStep();
  };
  GameMessageMgr.ask('breed_pet/has_pet_level_guide', {}, responseHasPetLevelGuide, {
    onRefused: endLevelGuideStep,
  });
}

export function queryHasPetLevelFloatIcon(): void {
  GameMessageMgr.ask(
    'breed_pet/has_pet_level_float_icon',
    {},
    (reply) => notify('PET_LEVEL_ICON_RET', reply),
    quietly,
  );
}
