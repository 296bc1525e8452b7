import { sameNames } from '#util/sameNames';

/** The kinds of reports about what happens to a player. */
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

/** What the sender of a report adds to it. */
export interface TelvoArgs {
  /** 0 for a new version that was found, 1 for one that is applied, -1 for one that can't be had. */
  Update: { status: 0 | 1 | -1 };
  /** -1 for a failure, 0 for the page layouts, 1 for pictures; the time in milliseconds. */
  Load: { load_time: number; load_status: -1 | 0 | 1; target: string };
  AD_Statistic: { open_id: unknown; ad_args: unknown };
  /** The charge and the diamonds that it gave. */
  Prepaid: { consumesn: string | number; yuanbao: number };
  ItemBuy: { item_type: string | number; count: number };
  /** Whom a message went to, and the request as JSON. */
  Chat: { y_account_id: string; y_name?: string; content: string };
}

/** A report's arguments: those of its kind, or whatever it is given. */
export type ArgsOfReport<T extends Telvotype> = T extends keyof TelvoArgs ? [TelvoArgs[T]] : [args?: object];
