import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getSubTaskInfo } from '#config/subTasks';
import { getTotalPercentSkillEffect } from '#player/skills/effects';
import { homeData } from '../data/homeData';
import { colorStars, houseOfArea } from '../data/rules';
import {
  type ColorCost,
  ColorDoBoxUnlockWay,
  getColorCostWay,
  getColorPrice,
  isColorPos,
} from '../tables/colors';
import { getHomeSetInfo, getSetPosIdByPrefix } from '../tables/furnitureSets';
import { getHomeTaskPosInfo, getPosIdByPrefixLevelColor, getPosMaxLevelByPrefix } from '../tables/positions';
import { reqAreaTaskList } from '../tables/tasks';
import { confirmedLook } from './previews';

/** One look of a furniture position: a colour, or its piece of a set. */
export interface LookOption {
  posId: string;
  isSet: boolean;
  /** -1 for a set. */
  color: number;
  /** Empty for a colour. */
  setId: string;
  res: string;
  isLock: boolean;
  /** The server has this look on the position, whatever is being previewed. */
  isUsing: boolean;
  /** False for a colour of a position that has no colour yet. */
  isBuilded: boolean;
  unlockWay: ColorDoBoxUnlockWay;
  /** The price in coins or in tickets, according to `unlockWay`. */
  coin: number;
  otherUnlock: ColorCost;
  /** The stars for unlocking it. */
  star: number;
}

const COLORS = [0, 1, 2];
const { useCoin, useFurnishingTicket } = ColorDoBoxUnlockWay;

const discounted = (price: number): number =>
  getTotalPercentSkillEffect('COLOR_TASK_BUFF', Math.floor(price));

export const isSameLook = (a: LookOption, b: LookOption | undefined): boolean =>
  a.posId === b?.posId && a.color === b.color && a.setId === b.setId;

/** A position's colours, by index. */
export function colorOptions(posId: string): LookOption[] {
  const pos = homeData().posInfo.get(posId);
  if (!pos || pos.needClean || !isColorPos(posId)) return [];
  const level = getPosMaxLevelByPrefix(posId);
  const pieces = COLORS.map((color) => getPosIdByPrefixLevelColor(posId, level, color)[0]);
  const worn = confirmedLook(pos);
  return pieces.flatMap((piece, color) => {
    // The lookup falls back on the plain piece for a colour that doesn't exist.
    if (!piece || pieces.indexOf(piece) < color) return [];
    const otherUnlock = getColorCostWay(posId, color);
    const isLock = !pos.paidColor.includes(color);
    return {
      posId,
      isSet: false,
      color,
      setId: '',
      res: getHomeTaskPosInfo(piece)?.res ?? '',
      isLock,
      isUsing: !isLock && !worn.setId && worn.color === color,
      isBuilded: pos.paidColor.length > 0,
      unlockWay: otherUnlock.ul_type === useFurnishingTicket ? useFurnishingTicket : useCoin,
      coin: discounted(getColorPrice(posId) * ConstVal('UNLOCK_COLOR_PRICE_RATIO', 1)),
      otherUnlock,
      star: colorStars(posId),
    };
  });
}

/** The option for a piece of a set; undefined if its position isn't in the player's houses. */
export function setOption(piece: string): LookOption | undefined {
  const row = getHomeSetInfo(piece);
  const pos = row && homeData().posInfo.get(row.iLogicPos);
  if (!row || !pos) return undefined;
  const price = discounted(row.cCostAmount);
  const unlockWay = row.cCostType === ITEM_PROP_TYPE.COIN ? useCoin : useFurnishingTicket;
  return {
    posId: row.iLogicPos,
    isSet: true,
    color: -1,
    setId: row.cSetId,
    res: getHomeTaskPosInfo(piece)?.res ?? '',
    isLock: !pos.paidSet.includes(row.cSetId),
    isUsing: confirmedLook(pos).setId === row.cSetId,
    isBuilded: true,
    unlockWay,
    coin: price,
    otherUnlock: { ul_type: unlockWay, cost: price },
    star: row.cGetStar,
  };
}

/** All looks of a position: unlocked before locked, and colours before sets. */
export function getFurnishingSelectListItemInfoArr(posId: string): LookOption[] {
  const sets = getSetPosIdByPrefix(posId).flatMap((piece) => setOption(piece) ?? []);
  return [...colorOptions(posId), ...sets].sort((a, b) => Number(a.isLock) - Number(b.isLock));
}

/** The colours of a position that has none yet. Any of them is free, unless it takes tickets. */
export function firstChoiceOptions(posId: string): LookOption[] {
  return colorOptions(posId).map((option) => {
    const { cost, mansion_ticket, adv_mansion_ticket } = option.otherUnlock;
    return { ...option, isBuilded: true, isLock: Boolean(cost || mansion_ticket || adv_mansion_ticket) };
  });
}

/** Whether a position's furniture has been built, and its first colour is still to be chosen. */
export function awaitsFirstChoice(posId: string): boolean {
  const pos = homeData().posInfo.get(posId);
  return pos?.paidColor.length === 0 && pos.level > 0 && isColorPos(posId);
}

/** An area's positions that come in colours, in the order in which they are finished. */
export function colorPositionsOf(areaId: number): string[] {
  const steps = reqAreaTaskList(houseOfArea(areaId), areaId).allsubtasks.flat();
  const prefixes = steps.flatMap((id) => getSubTaskInfo(id)?.logicPosId[0] ?? []);
  return prefixes.filter((prefix, index) => isColorPos(prefix) && prefixes.lastIndexOf(prefix) === index);
}
