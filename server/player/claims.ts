import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { whole } from '../check';
import type { Handlers } from '../Feature';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import { dayOf } from '../time/days';
import { give } from './inventory';

declare module '../State' {
  interface PlayerState {
    /** When the player was here last, in seconds. */
    seen: number;
    /** Coins that were earned meanwhile and wait to be claimed. */
    offline_coin: number;
    add_app_claimed: boolean;
    /** The last day with a reward for the desktop's icon, in days since 1970. */
    desktop_day: number;
    /** Gift boxes for the family that the player's spending has brought. */
    spending_gifts: number;
    refuse_ad_cnt: number;
  }
}

const HOUR = 3600;
/** The dogs earn from the first quarter of an hour on, for a night at most. */
const SHORTEST_ABSENCE = HOUR / 4;
const COINS_PER_HOUR = 300;
const MOST_COINS = 10 * COINS_PER_HOUR;
const ADD_APP_COINS = 5000;
const DESKTOP_REWARD = [
  { type: T.COIN, amount: 1000 },
  { type: T.STRENGTH, amount: 5 },
];

/** There is nothing to claim, and nothing to say about it. */
const nothing = () => new Refused('');

/** Notes that the player is here, and what an absence has brought. */
export function noteHere({ player, server }: Session): void {
  const now = Math.floor(server.time.now() / 1000);
  const away = now - player.seen;
  player.seen = now;
  if (away < SHORTEST_ABSENCE) return;
  const earned = Math.floor((away / HOUR) * COINS_PER_HOUR);
  player.offline_coin = Math.min(MOST_COINS, player.offline_coin + earned);
}

export const claimHandlers: Handlers = {
  'user/get_offline_profit': (_, { player }) => {
    if (player.offline_coin <= 0) throw nothing();
    return { coin: player.offline_coin, pet_name: player.pets['1001']?.petName ?? '' };
  },

  'user/claim_offline_profit': ({ video }, { player, server }) => {
    const coin = player.offline_coin * (whole(video, 0, 1) + 1);
    if (coin <= 0) throw nothing();
    player.offline_coin = 0;
    give(server, player, [{ type: T.COIN, amount: coin }]);
    return { coin };
  },

  'common_reward/get_add_app_reward': (_, { player, server }) => {
    if (player.add_app_claimed) throw nothing();
    player.add_app_claimed = true;
    give(server, player, [{ type: T.COIN, amount: ADD_APP_COINS }]);
    return {};
  },

  'desktop_guide/get_reward': (_, { player, server }) => {
    const today = dayOf(server.time.now());
    if (player.desktop_day === today) throw nothing();
    player.desktop_day = today;
    give(server, player, DESKTOP_REWARD);
    return { reward_list: DESKTOP_REWARD };
  },

  'liveness/get_cost_reward': (_, { player }) => {
    const gift_cnt = player.spending_gifts;
    player.spending_gifts = 0;
    return { gift_cnt };
  },

  'ad/get_refuse_cnt': (_, { player: { refuse_ad_cnt } }) => ({ refuse_ad_cnt }),
};
