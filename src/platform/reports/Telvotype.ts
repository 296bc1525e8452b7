import { sameNames } from '#util/sameNames';

/** The types of analytics reports. */
export const Telvotype = {
  Test: 'test',
  // biome-ignore format: a word list reads best as a block
  ...sameNames(
    'Activation', 'Update', 'LoginUI', 'Identification', 'Load', 'Tutorial', 'AD_Statistic', 'CreateRole',
    'LoginRole', 'RoleEnterFail', 'Prepaid', 'ItemBuy', 'FPS', 'Chat', 'YuanbaoUse', 'JFYuanbaoUse', 'YuanbaoGain',
    'JFYuanbaoGain', 'Trade', 'LoadAd', 'OnAdLoaded', 'ShowAd', 'OnAdOpened', 'onAdRewarded', 'onAdLeftApplication',
    'onAdFailedToLoad', 'onAdClosed', 'ShowAdFail', 'OnAdUIShow', 'OnAdUIUnable',
  ),
} as const;

export type Telvotype = (typeof Telvotype)[keyof typeof Telvotype];

/** The arguments that the caller passes for each report type. */
export interface TelvoArgs {
  /** 0: a new version was found; 1: it was applied; -1: it couldn't be downloaded. */
  Update: { status: 0 | 1 | -1 };
  /** Status -1 is a failure, 0 the page layouts, 1 images. The time is in milliseconds. */
  Load: { load_time: number; load_status: -1 | 0 | 1; target: string };
  AD_Statistic: { open_id: unknown; ad_args: unknown };
  /** The charge and the diamonds that it gave. */
  Prepaid: { consumesn: string | number; yuanbao: number };
  ItemBuy: { item_type: string | number; count: number };
  /** The message's recipient, and the request as JSON. */
  Chat: { y_account_id: string; y_name?: string; content: string };
}

/** A report's arguments: typed if listed in `TelvoArgs`, otherwise unchecked. */
export type ArgsOfReport<T extends Telvotype> = T extends keyof TelvoArgs ? [TelvoArgs[T]] : [args?: object];
