import type { Tables } from '#config/Tables';

/** Each activity adds its rows in a file of its own. */
export default {
  'activity/activity_info': {},
  'activity/activity_explain': {},
  'activity/rank_reward': {},
  'activity_market/market_layout': {},
  'activity_market/market_pop': {},
} satisfies Partial<Tables>;
