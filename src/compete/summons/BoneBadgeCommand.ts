/*
 * Turns a change in the amount of a bone item into a fresh check of that one bone's badge, using
 * the manager's count of bones outside the bowl.
 */
import type { INotification } from '@puremvc/puremvc-typescript-multicore-framework';
import { BONE_ITEM_TYPES } from '#config/ITEM_PROP_TYPE';
import { FeatureCommand } from '#core/FeatureCommand';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { summonDogMgr } from './SummonDogMgr';

/** Updates the summons' badges whenever the player's bones change. */
export class BoneBadgeCommand extends FeatureCommand {
  static override readonly commands = BONE_ITEM_TYPES.map(EVENT_UPDATE_PLAYER_PROP);

  override execute({ name }: INotification): void {
    // The bone is known only by the notification's name, so the mapping that built `commands` is
    // run again to find it.
    const type = BONE_ITEM_TYPES.find((bone) => EVENT_UPDATE_PLAYER_PROP(bone) === name);
    if (type) summonDogMgr().checkBoneRedpoint(type);
  }
}
