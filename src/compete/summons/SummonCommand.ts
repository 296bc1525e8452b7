/*
 * Links the summon page's notifications to the code that acts on them: opening the page, sending
 * the two kinds of request, and checking each advanced grade. Nothing is kept here. Bowl and
 * Evolution make their own checks before they notify, so the requests go out as they come.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { ownKennel } from '#dogs/breeding/hub/Hub';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { openView } from '#scene/view/openView';
import { checkAdvancement } from './offers';
import { sendPetAdvanced, sendReqSummonDog } from './requests';
import type { BoneType } from './rules';
import { SummonDogView } from './SummonDogView';
import type { AdvancedDog } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_SUMMON_DOG: void;
    /** Exchanges the ten bones in the bowl for a dog. */
    REQ_SUMMON_DOG: { bone_type: BoneType };
    /** Raises a dog to a grade. */
    PET_ADVANCED: AdvancedDog & { summon_type: number };
  }
}

/**
 * Serves both as the list of commands and as the type that `Handles` is given. Each handler is
 * named `_do_` plus the notification in lower case, so a new entry needs its method too.
 */
const names = [
  'SHOW_SUMMON_DOG',
  'REQ_SUMMON_DOG',
  'PET_ADVANCED',
  'IS_PET_ADVANCED_OPEN',
  'IS_5S_SUMMON_OPEN',
  'IS_4S_SUMMON_OPEN',
] as const;

/** Opens the summon page, sends the summons, and notices which advancements have opened. */
export class SummonCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_summon_dog(): void {
    // The page opens without waiting for the dogs. Its mediator updates the offers again on
    // KENNEL_LOADED.
    if (!ownKennel()) notify('REQ_GET_PET_BREED_INFO');
    openView(SummonDogView, { layer: UI_ZORDER_POPUP + 1 });
  }

  _do_req_summon_dog({ bone_type }: { bone_type: BoneType }): void {
    sendReqSummonDog(bone_type);
  }

  _do_pet_advanced(args: AdvancedDog & { summon_type: number }): void {
    sendPetAdvanced(args);
  }

  _do_is_pet_advanced_open(): void {
    checkAdvancement(Grade.SSSSSS);
  }

  _do_is_5s_summon_open(): void {
    checkAdvancement(Grade.SSSSS);
  }

  _do_is_4s_summon_open(): void {
    checkAdvancement(Grade.SSSS);
  }
}
