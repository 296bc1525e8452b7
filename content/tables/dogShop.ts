/*
 * Sets the dog shop's arguments, its odds by grade for free and paid draws, and the goods that
 * sell draws for cash. PROGRESS_REWARD refers to the reward 18001 that is defined next to it, so
 * the two ids must change together. Each set of odds adds up to 100.
 */
import type { TableName, Tables } from '#config/Tables';
import { CASH_DRAW_GOODS } from '#dogs/shop/rules';
import { forCash, inYuan } from '../goods';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/**
 * Feeds both the price label and the market row, so that the price shown matches the one charged.
 */
const YUAN = 6;

/** The dog shop's prices and odds. */
export default {
  ...rewards({ 18001: { choose_dog_ss: 1 } }),

  'pet_market/paid_args': {
    COST_GEM_PRO: 66,
    '10_EXTRACT_OCCUR_CONDITION_PRICE': 500_000,
    '10_EXTRACT_OCCUR_CONDITION_TICKETS': 1,
    PICK_TICKET_DOG_ORDER: [1002, 1001, 1005, 1003, 1004],
    PROGRESS_DRAWS: 20,
    PROGRESS_REWARD: 18001,
    PROTECT_COIN: 100,
  },

  'pet_market/odds': {
    free: { 1: 20, 2: 30, 3: 28, 4: 16, 5: 5, 6: 1 },
    paid: { 4: 45, 5: 33, 6: 16, 7: 5, 8: 1 },
  },

  'market/diamond_market': { [CASH_DRAW_GOODS]: { cPriceShow: inYuan(YUAN) } },
  'market/item_market': {
    [CASH_DRAW_GOODS]: {
      ...forCash(CASH_DRAW_GOODS, YUAN, YUAN, {}),
      cName: { cn: '高级狗袋', en: 'Deluxe Bag' },
    },
  },
} satisfies { [N in TableName]?: Written<Tables[N]> };
