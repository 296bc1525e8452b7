import { ConstVal } from '#config/ConstVal';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { hasSpareStrength } from '#hud/entries/predicates';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Entry } from '#scene/entries';
import type { UIScene } from '#scene/UIScene';
import { NewCrownMgr } from './newCrown/NewCrownMgr';

/** Lets notifications that are under way arrive before the scene changes. */
const SWITCH_DELAY_FRAMES = 5;

/** Leads from the home and the yard to the player's board. It calls for attention while there is strength to spend. */
export const boardEntry: Entry = {
  open: () => clock.frameOnce(SWITCH_DELAY_FRAMES, getRunningScene()!, leave),
  badge: () => (isInHome() ? hasSpareStrength() : isStrengthFull()),
  // The home's bar animates the button itself.
  isLively: () => !isInHome() && isStrengthFull(),
  refreshOn: ['UPDATE_STRENGTH'],
};

function isInHome(): boolean {
  return getRunningScene()?.sceneType === SceneEnum.HOME_SCENE;
}

function leave(this: UIScene): void {
  NewCrownMgr.SwitchToGameScene(this.sceneType);
}

function isStrengthFull(): boolean {
  const limit = ConstVal('PHYSICAL_RECOVERY_UPPER_LIMIT', Number.POSITIVE_INFINITY);
  return PlayerProxy.getCurPlayerProxy().bag.strength >= limit;
}
