import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { isToday } from '#util/time/isToday';

/** What the device keeps for the player: when the home last showed the day's gifts, and when an offer last opened by itself. */
const [GIFTS, OFFER] = ['day_gifts_shown', 'offer_shown'];

const wasToday = (key: string) => isToday(Number(LocalStorageMgr.getUserItem(key)));

/** Whether a page with prices may open by itself. None does before the day's gifts, and one a day is enough. */
export const mayOfferUnasked = (): boolean => wasToday(GIFTS) && !wasToday(OFFER);

/** Whether one may open on entering the scene. Once the player has turned to that, it waits for the next entry. */
export const mayOfferOnEntry = (): boolean => mayOfferUnasked() && !getRunningScene()?.isInUse;

/** Call it when such a page opens. */
export const countOffer = (): void => void LocalStorageMgr.setUserItem(OFFER, Now());

/** Call it when the home has shown the day's gifts. */
export const countDayGifts = (): void => void LocalStorageMgr.setUserItem(GIFTS, Now());

/** Returns true the first time that it is called with a key for the player. */
export function isFirstTime(key: string): boolean {
  if (LocalStorageMgr.getUserItem(key)) return false;
  LocalStorageMgr.setUserItem(key, '1');
  return true;
}
