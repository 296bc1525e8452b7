import { currentPlayer } from '#core/currentPlayer';
import { sameNames } from '#util/sameNames';
import { getGeneralConfig } from './getGeneralConfig';

const FEATURE_NAME = sameNames(
  'FEATURE_NOVICE_PLOT',
  'FEATURE_BANNER_AD',
  'FEATURE_CROWN',
  'FEATURE_AUTOSHOOT',
  'FEATURE_IOS_AD',
);

export type GrayFeature = keyof typeof FEATURE_NAME;

declare module './Tables' {
  interface Tables {
    /** The percentage of players for whom each feature is enabled. */
    'module_switch/gray_feature_info': { readonly [F in GrayFeature]?: number };
  }
}

/** Rolls features out to a percentage of players. A player's result is stable until the table changes. */
export class GraySwitchMgr {
  static readonly FEATURE_NAME = FEATURE_NAME;
  private static instance?: GraySwitchMgr;

  static getInstance(): GraySwitchMgr {
    GraySwitchMgr.instance ??= new GraySwitchMgr();
    return GraySwitchMgr.instance;
  }

  isFeatureOpen(featureName: GrayFeature): boolean {
    const percent = getGeneralConfig('module_switch/gray_feature_info')?.[featureName] ?? 0;
    return (currentPlayer()?.userCode ?? 0) % 100 < percent;
  }
}
