import { entries } from '#hud/entries/entries';
import { holidayGift } from '#hud/gifts/holidayGift';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** Returns true the first time that it is called with a key for the player. */
function isFirstTime(key: string): boolean {
  if (LocalStorageMgr.getUserItem(key)) return false;
  LocalStorageMgr.setUserItem(key, '1');
  return true;
}

/** Each holiday pack opens by itself once. */
export function popHolidayGift(): void {
  const pack = holidayGift().holidayPackage;
  const entry = entries.holiday_gift;
  if (pack && entry && isFirstTime(`holiday_package_${pack.goods_id}`)) entry.open();
}
