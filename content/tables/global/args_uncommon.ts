/*
 * Sets two named numbers, checked against the type of their table.
 */
import type { Tables } from '#config/Tables';

export default {
  STAR_FOR_MARKET_OPEN: 10,
  GET_VIP_AD_FREE_PROB: 2000,
} satisfies Tables['global/args_uncommon'];
