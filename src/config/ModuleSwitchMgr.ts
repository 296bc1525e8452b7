import { sameNames } from '#util/sameNames';
import { getGeneralConfig } from './getGeneralConfig';

declare module './Tables' {
  interface Tables {
    /** 0 is off; some switches choose a variant by their number. */
    'module_switch/switch_info_simple': { readonly [S in ModuleSwitch]?: number };
  }
}

/** Switches whose key in code equals their name in the table. */
type PlainSwitch =
  | 'AP_NEWBEE_OPEN'
  | 'AP_PAY_GUIDE_OPEN'
  | 'AP_SHARE_OPEN'
  | 'AP_SHOWTIME_OPEN'
  | 'DF_PAY_GUIDE_OPEN'
  | 'FAMILY_SAME_CITY_OPEN'
  | 'GC_AP_SEQ_OPEN'
  | 'GC_PAY_GUIDE_OPEN'
  | 'GIFT_LIST_POP_FIRST'
  | 'IOS_SHOP_OPEN'
  | 'LOTTERY_NUMBER_LIMIT_OPEN'
  | 'SCREE_RECORD_SHARE_OPEN'
  | 'SHOW_UNION_GIFT_OPEN'
  | 'TIP_OPEN';

const MODULE_NAME = {
  // biome-ignore format: a word list reads best as a block
  ...sameNames(
    'NEWYEAR_SET_OPEN', 'DOGFOOD_SHARE_REWARD_OPEN', 'PET_ACHIEVEMENT_OPEN', 'SKILL_OPEN',
    'DIALOGUE_CHOICE_SHOW_OPEN', 'BOT_QUERY_OPEN', 'DOG_CD_DECREASE_OPEN', 'INVITE_OPEN', 'EDIT_INFO_OPEN',
    'SIGN_IN_AD_OPEN', 'GLOBAL_TIME_OPEN', 'IN_APP_PURCHASE_OPEN', 'IOS_SHARE_CAMOUFLAGE_OPEN',
    'DOG_SAVING_SHARE_OPEN', 'CUSTOMER_SERVICE_OPEN', 'STROY_SHOW_OPEN', 'SMALL_VIP_OPEN', 'AD_MODE',
    'SKIP_CHANGE_NAME_OPEN', 'BANNER_OPEN', 'SIGN_IN_CAMOUFLAGE_OPEN', 'BANNER_TIME_OPEN', 'NEW_CROWN_OPEN',
    'REPEAT_SEVEN_REWARD_OPEN', 'FREE_ZONE_POPUP_OPEN', 'WEEK_CARD_SEND_OPEN', 'WEEK_CARD_BUY_OPEN',
    'FURNITURE_TICKET_OPEN', 'FESTIVEL_PACKAGE_OPEN', 'FIRST_PURCHASE_PACKAGE_OPEN', 'WECHAT_SERVICE_OPEN',
    'GUEST_MODIFY_INFO_OPEN', 'THE_LEGAL_RISK_PROTECT', 'VIP_AD_FREE_OPEN', 'REMOVE_AD_ICON_OPEN',
  ),
  USER_CNETER_AREA_OPEN: 'USER_CENTER_AREA_OPEN',
  GROUP_SHARE_REDBAG_OPEN: 'GROUP_REDBAG_OPEN',
} as const;

export type ModuleSwitch = (typeof MODULE_NAME)[keyof typeof MODULE_NAME] | PlainSwitch;

/** Which parts of the game the server has switched on. */
export class ModuleSwitchMgr {
  static readonly MODULE_NAME = MODULE_NAME;

  static getModuleValue(moduleName: ModuleSwitch): number {
    return getGeneralConfig('module_switch/switch_info_simple')?.[moduleName] ?? 0;
  }

  static isModuleOpen(moduleName: ModuleSwitch): boolean {
    return ModuleSwitchMgr.getModuleValue(moduleName) !== 0;
  }
}

/** Returns a switch's value; any non-zero value means on. */
export function getModuleSwitch(name: ModuleSwitch): number {
  return ModuleSwitchMgr.getModuleValue(name);
}
