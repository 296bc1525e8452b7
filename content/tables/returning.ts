/*
 * Defines the tasks, gifts and rewards for returning players. Each line of TASKS becomes both a
 * reward and a task row, joined by its position: the task for 6 yuan is number 2 and gives reward
 * 28112. The gifts name three packs by id, with a minimum of 0, 60 or 150 stars, and those packs
 * are defined at the end.
 */
import type { Tables } from '#config/Tables';
import { forCash, type Goods } from '../goods';
import { packLook } from '../packs';
import { rewards } from '../rewards';

/** The recharge that each task asks for, in yuan, and its reward. */
const TASKS = [
  [0, { coin: 20_000, strength: 10 }],
  [6, { coin: 30_000, diamond: 30 }],
  [30, { dog_food: 500, diamond: 80 }],
  [68, { dog_ticket: 2, diamond: 150 }],
  [128, { dog_ticket: 4, secret_food: 20 }],
  [328, { dog_ticket: 8, diamond: 500 }],
] as const;

/**
 * The tasks use 28111 to 28116. Reward 28110, just before them, is written out separately and
 * belongs to no task.
 */
const FIRST_REWARD = 28_111;

/**
 * Shared by all three packs and spread last, so its columns win over those of forCash.
 */
const look = packLook('value', '回家礼包', 'Welcome Home Pack');

/** What a player finds who comes back after some days. */
export default {
  ...rewards({
    28110: { coin: 30_000, strength: 30 },
    ...Object.fromEntries(TASKS.map(([, reward], i) => [FIRST_REWARD + i, reward])),
  }),
  'return_player/activity_config': {
    1: { cActiveKey: '', iTitleID: 62800030 },
    2: { cActiveKey: 'comeback', iTitleID: 62800031 },
  } satisfies Tables['return_player/activity_config'],
  'return_player/return_player_task': Object.fromEntries(
    TASKS.map(([iChargeValue], i) => [i + 1, { iChargeValue, iRewardID: FIRST_REWARD + i }]),
  ) satisfies Tables['return_player/return_player_task'],
  'return_player/gifts': [
    { iMinStar: 0, iGoodsID: 810001 },
    { iMinStar: 60, iGoodsID: 810002 },
    { iMinStar: 150, iGoodsID: 810003 },
  ] satisfies Tables['return_player/gifts'],
  // Three contents each: layout 4 is that of goods in a list.
  'market/item_market': {
    810001: { ...forCash(810001, 6, 30, { coin: 60_000, strength: 30, dog_food: 200 }), ...look },
    810002: {
      ...forCash(810002, 12, 60, { coin: 100_000, dog_food: 600, dog_ticket: 1 }),
      ...look,
    },
    810003: {
      ...forCash(810003, 30, 128, { coin: 250_000, dog_food: 1200, dog_ticket: 3 }),
      ...look,
    },
  } satisfies Record<number, Goods>,
};
