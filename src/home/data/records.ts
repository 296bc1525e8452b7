/*
 * Turns the server's snake_case entries for positions and tasks into the state that the home
 * keeps. Number flags become booleans and absent optional fields get defaults. The results are
 * objects of their own, so later updates to them leave the entry as it was; fields without
 * readonly are those that may change afterwards.
 */
import { isCleanPos, isZeroPos } from '../tables/positions';
import type { PosEntry, TaskEntry } from './wire';

/** The state of one furniture position. */
export interface HomePosInfo {
  readonly posIdPrefix: string;
  /** 0 until something is built. */
  level: number;
  color: number;
  /**
   * True just for a position that can be cleaned and hasn't been.
   */
  needClean: boolean;
  isAdded: boolean;
  needFix: boolean;
  /** Its furniture is shown even at level 0. */
  readonly isZeor: boolean;
  /** While damaged: the step that built the furniture. */
  readonly lastTask: number;
  readonly damageInfo: HomeDamageInfo;
  paidColor: number[];
  curSetId: string;
  paidSet: string[];
}

/** Who damaged a position. */
export interface HomeDamageInfo {
  name: string;
  gender: number;
  star: number;
  headUrl: string;
  player_id: string;
}

export interface HomeTaskState {
  readonly taskId: number;
  /** 0 until the reward is claimed. */
  rewardState: number;
  bigRewardState: number;
  readonly finished: boolean;
  readonly areaFinished: boolean;
  readonly houseFinished: boolean;
  /** By id, ascending. */
  readonly subTask: ReadonlyMap<number, HomeSubTaskState>;
}

export interface HomeSubTaskState {
  readonly subTaskId: number;
  isFinished: boolean;
}

/**
 * Stands in when a position is undamaged or no vandal was sent, so damageInfo is never undefined.
 */
const NOBODY = { name: '', gender: 0, star: 0, icon: '', player_id: '' };

export function readPos(entry: PosEntry): HomePosInfo {
  const needFix = entry.damaged === 1;
  // An undamaged position drops any vandal that was sent with it. The icon is renamed to headUrl
  // on the way.
  const { icon: headUrl, ...vandal } = (needFix && entry.damage_info) || NOBODY;
  return {
    posIdPrefix: entry.pos_id,
    level: entry.level,
    color: entry.color,
    needClean: isCleanPos(entry.pos_id) && entry.cleaned === 0,
    isAdded: entry.added === 1,
    needFix,
    isZeor: isZeroPos(entry.pos_id),
    lastTask: (needFix && entry.last_task) || 0,
    damageInfo: { ...vandal, headUrl },
    paidColor: [...(entry.paid_color ?? [])],
    curSetId: entry.cur_set_id,
    paidSet: [...(entry.paid_set ?? [])],
  };
}

export function readTask(entry: TaskEntry): HomeTaskState {
  // A Map iterates in insertion order, so sorting here is what keeps subTask ascending. The map
  // call has already made a new array, which leaves the entry's order untouched.
  const steps = entry.sub_task
    .map(({ sub_task_id, finished }) => ({ subTaskId: sub_task_id, isFinished: finished !== 0 }))
    .sort((a, b) => a.subTaskId - b.subTaskId);
  return {
    taskId: entry.task_id,
    rewardState: entry.reward_state,
    bigRewardState: entry.big_reward_state,
    finished: entry.finished !== 0,
    areaFinished: entry.area_finished !== 0,
    houseFinished: entry.house_finished !== 0,
    subTask: new Map(steps.map((step) => [step.subTaskId, step])),
  };
}
