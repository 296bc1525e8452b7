/*
 * Defines the tasks that earn fish for the cat, and the guide that introduces them. TASKS is the
 * single source for two tables: the info rows list achievement ids and fish, and the achievement
 * rows hold the goals. Both sides compute the ids with achievement, so they stay in step.
 */
import { FishTask } from '#activity/cat/wire';
import type { Tables } from '#config/Tables';
import { say, tutorial } from '../tutorial';
import type { Words, Written } from '../Words';

/**
 * A step's position becomes part of its achievement id, so inserting one in the middle shifts the
 * ids of those after it.
 */
interface Tasks {
  desc: Words;
  /** The goal of each task, with its fish. */
  steps: readonly (readonly [goal: number, fish: 1 | 2 | 3])[];
}

/** Wheels and stars bring the ten fish by themselves. Invited friends bring them sooner. */
const TASKS: Record<FishTask, Tasks> = {
  [FishTask.WHEELS]: {
    desc: { cn: '玩{data.cnt}个转盘', en: 'Play {data.cnt} wheels' },
    steps: [
      [100, 1],
      [300, 2],
      [400, 2],
    ],
  },
  [FishTask.STARS]: {
    desc: { cn: '收集星星 {data.cnt}', en: 'Collect stars: {data.cnt}' },
    steps: [
      [50, 1],
      [60, 2],
      [70, 2],
    ],
  },
  [FishTask.INVITATIONS]: {
    desc: { cn: '邀请{data.cnt}位新朋友', en: 'Invite new friends: {data.cnt}' },
    steps: [
      [1, 3],
      [3, 3],
    ],
  },
};

/**
 * The type arrives as a string because it is an object key, hence the conversion. Type 2 with
 * index 1 gives 29201. A type has room for 100 steps before it meets the next one's ids.
 */
const achievement = (type: string, index: number): number => 29_000 + 100 * Number(type) + index;
const kinds = Object.entries(TASKS);

/**
 * ConditionList and RewardList run in parallel: the wheel goals of 100, 300 and 400 pair with 1, 2
 * and 2 fish.
 */
export default {
  'exchange_cat/info': Object.fromEntries(
    kinds.map(([type, { desc, steps }]) => [
      type,
      {
        ConditionList: steps.map((_, i) => achievement(type, i)),
        RewardList: steps.map(([, fish]) => fish),
        Desc: desc,
      },
    ]),
  ) satisfies Written<Tables['exchange_cat/info']>,
  'achieve/content': Object.fromEntries(
    kinds.flatMap(([type, { steps }]) =>
      steps.map(([iThreshold], i) => [achievement(type, i), { cName: 0, cDesc: 0, iThreshold }]),
    ),
  ),
  ...tutorial({
    guides: {
      43: {
        10014: { node: 'exchange_cat_claim_1' },
        10015: {
          node: 'exchange_cat_claim_1',
          hand: 'none',
          before: [
            say(
              'greyCat_laughing',
              '喵呜！（它一口吞下，又看了看空盘子。）',
              'Meow! (One gulp, and it looks at the empty places.)',
            ),
            say(
              'mia_wink',
              '集满十条，它就是你家的猫啦！完成任务就有小鱼干。',
              'Ten of those, and it’s your cat! Each task brings some more.',
            ),
          ],
        },
      },
    },
  }),
};
