import { Now } from '#core/serverTime';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { isToday } from '#util/time/isToday';

/** What the device keeps for the player: when the home last showed the day's gifts, and when an offer last opened by itself. */
const [GIFTS, OFFER] = ['day_gifts_shown', 'offer_shown'];

const wasToday = (key: string) => isToday(Number(LocalStorageMgr.getUserItem(key)));

/** Whether a page with prices has opened by itself today. One is enough. */
export const hasOfferedToday = (): boolean => wasToday(OFFER);

/** Whether another may open. None does before the day's gifts. */
export const mayOfferUnasked = (): boolean => wasToday(GIFTS) && !hasOfferedToday();

/** Call it when such a page opens. */
export const countOffer = (): void => void LocalStorageMgr.setUserItem(OFFER, Now());

/** Call it when the home has shown the day's gifts. */
export const countDayGifts = (): void => void LocalStorageMgr.setUserItem(GIFTS, Now());
