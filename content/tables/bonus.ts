/*
 * Describes the daily tasks once and splits each into two tables under the same id: one with its
 * text, counter, gate and reward, the other with its threshold and jump. Finished tasks add
 * activity points, whose bar pays a gift at every 25 up to 100. Sign-in and invitation rewards
 * complete the set, and point at reward ids defined here as well.
 */
import type { DailyCount, DailyTaskRow } from '#activity/bonus/wire';
import type { Tables } from '#config/Tables';
import type { JumpStep } from '#scene/queueSteps';
import { rewards } from '../rewards';
import type { Words, Written } from '../Words';

/**
 * Reward ids. Gifts and invitations are the first of four consecutive ids, picked by adding the
 * index of the step, so 10 invited players give 28033. The first two numbers also occur as task
 * ids, which live in other tables.
 */
const [TASK_COINS, SIGN_IN, GIFTS, BIG, INVITES] = [28_001, 28_002, 28_010, 28_020, 28_030];

interface Task {
  total: number;
  count: DailyCount;
  /**
   * Receives the task's own total, so the text and the threshold can't drift apart.
   */
  title: (total: number) => Words;
  /**
   * Steps in the order they are taken; the table stores them joined by commas.
   */
  jump: readonly JumpStep[];
  /**
   * Left out of the row altogether when a task has none.
   */
  gate?: DailyTaskRow['cGate'];
}

/**
 * The fixed locale gives "3,000" on any machine, in the Chinese text too.
 */
const grouped = (n: number): string => n.toLocaleString('en');

/**
 * `as const` keeps the literal types, since a plain `string[]` would not fit `JumpStep`.
 */
const BOARD = ['JUMP_TO_GAMESCENE'] as const;
const YARD = ['JUMP_TO_PETSCENE'] as const;
const BAKERY = ['JUMP_TO_GAMESCENE', 'JUMP_TO_DONUTSCENE'] as const;

/** Four tasks are open from the start, and together fill the bar of activity points. */
const TASKS: Record<number, Task> = {
  28001: {
    total: 15,
    count: 'wheels',
    title: (n) => ({ cn: `玩${n}个转盘`, en: `Play ${n} wheels` }),
    jump: BOARD,
  },
  28002: {
    total: 20,
    count: 'strength',
    title: (n) => ({ cn: `使用${n}点体力`, en: `Use ${n} energy` }),
    jump: BOARD,
  },
  28003: {
    total: 3000,
    count: 'earned',
    title: (n) => ({ cn: `赚到${grouped(n)}金币`, en: `Earn ${grouped(n)} coins` }),
    jump: BOARD,
  },
  28004: {
    total: 3000,
    count: 'spent',
    title: (n) => ({ cn: `花掉${grouped(n)}金币`, en: `Spend ${grouped(n)} coins` }),
    jump: ['JUMP_TO_HOMESCENE', 'JUMP_TO_HOMETASK'],
  },
  28005: {
    total: 1,
    count: 'dogs',
    // The English wording is singular, so it suits a total of 1 only.
    title: (n) => ({ cn: `迎来${n}只新狗狗`, en: `Welcome ${n} new dog` }),
    jump: YARD,
    gate: 'pet_backyard',
  },
  28006: {
    total: 50,
    count: 'food',
    title: (n) => ({ cn: `用掉${n}份狗粮`, en: `Use ${n} dog food` }),
    jump: YARD,
    gate: 'pet_achieve',
  },
  28007: {
    total: 10,
    count: 'inspiration',
    title: (n) => ({ cn: `做甜甜圈用掉${n}点灵感`, en: `Use ${n} inspiration on donuts` }),
    jump: BAKERY,
    gate: 'mengwu',
  },
};

const eachTask = <R>(row: (task: Task) => R): Record<string, R> =>
  Object.fromEntries(Object.entries(TASKS).map(([id, task]) => [id, row(task)]));

/** The bonus centre: daily tasks, sign-in rewards and invitations. */
export default {
  ...rewards({
    [TASK_COINS]: { coin: 1500 },
    [SIGN_IN]: { strength: 5, coin: 1000 },
    [GIFTS]: { coin: 1000 },
    [GIFTS + 1]: { dog_food: 30 },
    [GIFTS + 2]: { free_diamond: 10 },
    [GIFTS + 3]: { free_diamond: 20 },
    [BIG]: { coin: 3000, free_diamond: 10, dog_ticket: 1 },
    [INVITES]: { coin: 5000, strength: 20 },
    [INVITES + 1]: { coin: 10_000, dog_ticket: 2 },
    [INVITES + 2]: { diamond: 50, clothes_ticket: 2 },
    [INVITES + 3]: { diamond: 100, secret_food: 20 },
    // The fate link's task.
    28050: { coin: 5000 },
    // Gift codes.
    28040: { coin: 5000, free_diamond: 20 },
    28041: { coin: 5000, strength: 20, dog_ticket: 1 },
  }),

  'daily/task': eachTask(({ total, count, title, gate }) => ({
    cDescTextID: title(total),
    cCount: count,
    ...(gate && { cGate: gate }),
    iReward: TASK_COINS,
    iLiveness: 25,
  })) satisfies Written<Tables['daily/task']>,
  'achieve/content': eachTask(({ total, jump }) => ({
    cName: 0,
    cDesc: 0,
    iThreshold: total,
    cJump: jump.join(),
  })),
  'liveness/progress_reward': [25, 50, 75, 100].map((iDailyActiveScore, i) => ({
    iDailyActiveScore,
    iAwardID: GIFTS + i,
  })) satisfies Tables['liveness/progress_reward'],
  'daily/sign_in': [SIGN_IN, SIGN_IN, SIGN_IN] satisfies Tables['daily/sign_in'],
  'invite/reward': [1, 3, 5, 10].map((iPlayers, i) => ({
    iPlayers,
    iReward: INVITES + i,
  })) satisfies Tables['invite/reward'],
};
