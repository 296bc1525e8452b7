import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { GIVE, SHARE } from '#config/TextId';
import { device } from '#engine';

/** The label of a button that gives an item away. Some iOS hosts don't allow the word. */
export function giveButtonText(): string {
  return GameLanguage.getTextById(
    device.ios && ModuleSwitchMgr.isModuleOpen('IOS_SHARE_CAMOUFLAGE_OPEN') ? SHARE : GIVE,
  );
}
