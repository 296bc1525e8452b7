import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';

// Each id extends that of its parent by two digits: house 1, area 102, task 10205, step 1020501.

export const FIRST_TASK = 10101;
export const SECOND_HOUSE = 2;
const FIRST_MANSION_TASK = 40000;
const FIRST_MANSION_AREA = 401;

/** Steps that move the story on. */
export const STORY_STEP = { dogFound: 1020501, mansionRumour: 2090102, mansionLetter: 2090203 } as const;

/** The texts of the refusals that the client tells apart. */
export const REASON = {
  alreadyRepaired: 100021,
  taskMovedOn: 100022,
  alreadyDone: 100025,
  coinsShort: 100029,
  notCurrentTask: 200626,
  claimed: 61499003,
} as const;

/** The `ret_code` of a refusal, by the ticket that is short. */
export const STEP_SHORT_CODE = { mansion: 12, advanced: 13 } as const;
export const COLOR_SHORT_CODE = { furniture: 14, mansion: 16, advanced: 17 } as const;

export const houseOfArea = (areaId: number): number => Math.floor(areaId / 100);
export const areaOfTask = (taskId: number): number => Math.floor(taskId / 100);
export const houseOfTask = (taskId: number): number => houseOfArea(areaOfTask(taskId));
export const taskOfStep = (subTaskId: number): number => Math.floor(subTaskId / 100);
export const firstTaskOf = (areaId: number): number => areaId * 100 + 1;
/** The area of a position such as `pos_102_sofa`. */
export const areaOfPos = (prefix: string): number => Number(prefix.split('_')[1]);

export const isMansionTask = (taskId: number): boolean => taskId >= FIRST_MANSION_TASK;
export const isMansionArea = (areaId: number): boolean => areaId >= FIRST_MANSION_AREA;

/** The stars for each further colour of a position. */
export function colorStars(prefix: string): number {
  return isMansionArea(areaOfPos(prefix)) ? 20 : 2;
}

/** The coins that a repair costs: half the price of the step that built the furniture. */
export function repairCost(stepNeed: readonly ItemAmount[]): number {
  return Math.ceil((stepNeed.find(({ type }) => type === ITEM_PROP_TYPE.COIN)?.amount ?? 0) / 2);
}

/** Parses the `type:amount,type:amount` lists of the step table. */
export function parseItems(list: string): ItemAmount[] {
  return list
    .split(',')
    .filter(Boolean)
    .map((pair) => {
      const [type = 0, amount = 0] = pair.split(':').map(Number);
      return { type, amount };
    });
}
