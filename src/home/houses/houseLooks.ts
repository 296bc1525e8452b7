import { getTextById } from '#config/texts';
import { ResManager } from '#res/ResManager';
import { homeData } from '../data/homeData';
import { isMansion } from '../data/PlayerHomeData';
import { getHouseLogoRes } from '../tables/houses';

export const HOUSES = [1, 2, 3, 4] as const;

const NAMES = [61520041, 61520042, 61520043, 61520044] as const;
const MANSION_IN_LIST = 61520048;
const NUMBERS = ['one', 'two', 'three', 'four'];

export const houseName = (houseId: number): string => getTextById(NAMES[houseId - 1] ?? NAMES[3]);
/** The name under a house's icon: the lists count the mansion as the fourth house. */
export const houseCaption = (houseId: number): string =>
  isMansion(houseId) ? getTextById(MANSION_IN_LIST) : houseName(houseId);
export const houseIcon = (houseId: number): string => `home/img_home_${houseId + 2}.png`;
export const houseNumberIcon = (houseId: number): string => `home/img_${NUMBERS[houseId - 1]}.png`;
/** The skin of a house's large illustration. */
export const housePortrait = (houseId: number): string => ResManager.getResDir(getHouseLogoRes(houseId));

/** Whether the owner of the shown home has opened a house. */
export function isHouseOpen(houseId: number): boolean {
  const { mansionData, maxHouseId } = homeData();
  return isMansion(houseId) ? mansionData[houseId] !== undefined : houseId <= maxHouseId;
}
