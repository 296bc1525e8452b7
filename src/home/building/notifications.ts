import type { ItemAmount } from '#config/items';
import type { SubTaskInfo } from '#config/subTasks';
import type { PetInitStatus } from '#player/records/homePet';
import type { HomeSceneData } from '#scene/SceneCommand';
import type { HomeMoveResult } from '../data/PlayerHomeData';
import type { SetResult } from '../data/wire';
import type { ColorDoBoxUnlockWay } from '../tables/colors';
import type { HouseProgress } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    // Requests. `HomeCommand` handles them.

    /** Goes on from the shown house's finished task: to the next one, or at the end of an area to the choice of the next. */
    REQ_NEXT_TASK: void;
    REQ_QUERY_AREA: void;
    REQ_CHOOSE_AREA: number;
    /** Buys the next house. The body is the highest house that is open. */
    REQ_UNLOCK_NEW_HOUSE: number;
    MARK_LAST_HOUSE_ID: number;
    /** The story of the second house has been told. */
    REMOVE_2ND_HOUSE_DIALOG: void;
    /** Previews a look without buying it. */
    REQ_SET_POS_COLOR_LOCAL: { posId: string; color: number; extData?: PreviewOptions };
    REQ_SET_POS_SET_LOCAL: { set_info: readonly SetChoice[]; extData?: PreviewOptions };
    /** Applies a look on the server, which charges for it unless the player owns it. */
    REQ_SET_POS_COLOR_NET: { posId: string; color: number; ul_type: ColorDoBoxUnlockWay };
    REQ_SET_POS_SET_NET: readonly { posId: string; setId: string }[];

    // Changes. The model has been updated when these are sent.

    /** A home has been loaded from the server, and its scene can be entered. */
    INIT_HOME_INFO: HomeSceneData;
    /** Another house of the same home is to be shown. */
    CHANGE_HOUSE: HomeSceneData;
    /** The positions of the player's own home have changed on the server. */
    UPDATE_HOME_POS_INFO: void;
    DO_TASK_RET: { subTaskId: number; subTaskInfo: SubTaskInfo | null; posList: DonePos[] };
    NEXT_TASK_RET: HomeMoveResult;
    /** The areas that the player may choose from. */
    QUERY_AREA_LOGIC: readonly number[];
    /** The current area has changed. With `clear_mask` false it is only being looked at. */
    CHOOSE_AREA_LOGIC: HomeMoveResult & { clear_mask?: boolean };
    SHOW_HOME_GIFT: { taskId: number; reward: ItemAmount[]; rewardType: number };
    UPDATE_TASK_POS_COLOR: PosColor & { extData?: PreviewOptions };
    UPDATE_TASK_POS_COLOR_NET: PosColor & { cost: ItemAmount[]; isNew: boolean; isFirstSelect: boolean };
    UPDATE_TASK_POS_SET_LOCAL: {
      setId: string;
      posSetData: { set_info: (SetChoice & { level?: number; color?: number })[]; extData?: PreviewOptions };
    };
    UPDATE_TASK_POS_SET_NET: { setId: string; isNewSet: boolean; posSetData: { set_info: SetResult[] } };
    /** A colour has been confirmed, so lists of furniture are redrawn. */
    UPDATE_FURNITURE_LIST: void;
    AFTER_FIRST_FURNTIURE_TICKET: void;
    REPAIR_POS_RET: { posId: string };
    /** A house or a mansion has been opened. */
    UNLOCK_NEW_HOUSE_SUCCESS: void;
    OPEN_PROGRESS_HOUSE_PROFIT_VIEW: { houseId: number; progress: HouseProgress };
    /** The ids of the houses whose reward of the day is waiting. */
    QUERY_DAY_FINISHED_HOUSE_PROFIT_REWARD: readonly string[];
    /** The player can't pay for a step, or with -1 for something else. */
    NOT_ENOUGH_MONEY: number;
    TRY_CLOSE_TASK_LIST: void;
    /** Moves the story of the dog's arrival on. */
    REQ_PET_INIT_CHANGE: PetInitStatus;
  }
}

export interface PreviewOptions {
  /** False changes the model without a notification. */
  updateUI?: boolean;
  /** False changes the map without an animation. */
  doAni?: boolean;
}

export interface SetChoice {
  pos_id: string;
  /** Empty takes the set off. */
  set_id: string;
}

export interface PosColor {
  posId: string;
  level: number;
  color: number;
}

export interface DonePos extends PosColor {
  isCleaned: boolean;
}
