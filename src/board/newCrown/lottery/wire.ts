import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'crown_draw_lottery/query_crown_draw_lottery_info': { args: NoArgs; reply: LotteryInfo };
    /** Opens one of the four chests. The reward is a number of level tickets. */
    'crown_draw_lottery/draw_lottery': {
      args: { box_id: number; user_id: string };
      reply: { ret_code: DrawResult; reason?: string; reward_list: readonly ItemAmount[] };
    };
    /** Uses the lottery chance up, and skips one main level for each ticket. */
    'crown_draw_lottery/conclude_draw': { args: NoArgs; reply: object };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** One row per draw, in order: its price in diamonds, and the range of its tickets. */
    'crown/lottery': readonly { iCost: number; iMin: number; iMax: number }[];
  }
}

export const CHESTS = 4;

export enum DrawResult {
  DRAWN = 0,
  REFUSED = 32,
}

export interface OpenedChest {
  box_id: number;
  /** The tickets that it held. */
  draw_level: number;
}

export interface LotteryInfo {
  /** The number of the draw on offer, from 1. 0 if there is no lottery. */
  cur_lottery_times: number;
  /** In diamonds. */
  cost?: number;
  draw_lottery_opened_box: readonly OpenedChest[];
}

export function ticketsIn(chests: readonly OpenedChest[]): number {
  return chests.reduce((sum, { draw_level }) => sum + draw_level, 0);
}
