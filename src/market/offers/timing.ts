import { ConstVal } from '#config/ConstVal';
import { guideProxy } from '#hud/guide/GuideProxy';
import { PlayerProxy } from '#player/PlayerProxy';
import { nowInSeconds } from '../marketState';

/** A random number to compare with the market's chances, which are out of 10,000. */
export const draw = (): number => Math.random() * 10_000;

/** Whether the account is too young to be made offers. */
function isNewPlayer(): boolean {
  const { initTime = 0 } = PlayerProxy.getCurPlayerProxy();
  return nowInSeconds() < initTime + ConstVal('FIRST_OFFER_SECONDS', 0);
}

/** Whether a guide is running or about to start. */
function isGuiding(): boolean {
  return guideProxy().isGuiding || guideProxy().anyPossibleGuideTask().length > 0;
}

/** Whether no offer may pop up by itself now. */
export const areOffersPaused = (): boolean => isNewPlayer() || isGuiding();
