import { areaOfTask, FIRST_TASK, houseOfTask } from '#home/data/rules';
import type { Vandal } from '#home/data/wire';

declare module '#server/State' {
  interface PlayerState {
    /** The current task of the ordinary houses is `cur_task`. */
    home: HomeState;
  }
}

/** What a player has done in their home. The furniture that stands there follows from `steps`. */
export interface HomeState {
  /** The ordinary houses that are open, ascending. */
  houses: number[];
  areas: number[];
  steps: number[];
  /** The tasks whose gifts have been claimed. */
  claimed: number[];
  /** By position prefix. */
  looks: Record<string, Look | undefined>;
  damage: Record<string, Vandal | undefined>;
  /** The current task of each mansion, by house. */
  mansions: Record<number, number | undefined>;
  /** When the mansion can be opened without its stars, in seconds; 0 before the invitation. */
  mansion_opens: number;
  /** The house that the player looked at last; 0 for none. */
  last_house: number;
  /** The day of each house's last profit. */
  profit_days: Record<number, number | undefined>;
  /** The stories that have been told. */
  seen: { second_house: boolean; letter: boolean; mansion: boolean };
}

export interface Look {
  color: number;
  paid_color: number[];
  cur_set_id: string;
  paid_set: string[];
}

export const plainLook = (): Look => ({ color: 0, paid_color: [], cur_set_id: '', paid_set: [] });

export const newHome = (): HomeState => ({
  houses: [houseOfTask(FIRST_TASK)],
  areas: [areaOfTask(FIRST_TASK)],
  steps: [],
  claimed: [],
  looks: {},
  damage: {},
  mansions: {},
  mansion_opens: 0,
  last_house: 0,
  profit_days: {},
  seen: { second_house: false, letter: false, mansion: false },
});
