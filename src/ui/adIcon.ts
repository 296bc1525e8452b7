import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import type { Image } from '#engine';

/** Gives a button that plays an ad a neutral sign, where the channel wants no ads to be announced. */
export function applyAdIconSwitch(icon: Image): void {
  if (ModuleSwitchMgr.isModuleOpen('REMOVE_AD_ICON_OPEN')) icon.skin = 'game/commonColorful/img_ad_null.png';
}
