/*
 * Writes a player's ad activity to the client log as a JSON text tagged watchAD, stamped with the
 * time of the call.
 */
import { getNowFormatDate } from '#core/time/dates';
import { GameLogger } from '#log/GameLogger';

/** What an ad was watched for, in the log. */
export enum WatchADType {
  /**
   * The values, not the member names, end up in the log, so changing one makes new records differ
   * from those already logged.
   */
  DoubleRedbag = 'DoubleRedbag',
  RedbagOrigin = 'RedbagOrigin',
  StealRedbagAgain = 'StealRedbagAgain',
  ADCoin = 'ADCoin',
  NOStrength = 'NOStrength',
  OfflineReward = 'OfflineReward',
  NORMAL_STRENGTH_AD = 'NORMAL_STRENGTH_AD',
  WALKDOG_DOUBLE_REWARD = 'WALKDOG_DOUBLE_REWARD',
  ADMARKET = 'ADMARKET',
  CAT_ADVENTURE_AD = 'CAT_ADVENTURE_AD',
  MARBLE_HANDBOOK_AD = 'MARBLE_HANDBOOK_AD',
  BREED_DOGFOOD_DOUBLE_REWARD = 'BREED_DOGFOOD_DOUBLE_REWARD',
  PET_VISITOR_CENTER_REWARD = 'PET_VISITOR_CENTER_REWARD',
  DOG_ADVENTURE_AD = 'DOG_ADVENTURE_AD',
}

/** Logs that the player requested an ad or finished watching it. */
export function watchADClientLog(
  behavior: 'watching' | 'watched',
  viewName: string,
  component: string,
  descript: string,
  type: WatchADType,
): void {
  const record = { behavior, viewName, component, descript, time: getNowFormatDate(), type };
  GameLogger.LogInfo(JSON.stringify(record), 'watchAD');
}
