import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import type { Image } from '#engine';

/** Replaces an ad button's icon with a neutral one on channels that don't allow ad icons. */
export function applyAdIconSwitch(icon: Image): void {
  if (ModuleSwitchMgr.isModuleOpen('REMOVE_AD_ICON_OPEN')) icon.skin = 'game/commonColorful/img_ad_null.png';
}
