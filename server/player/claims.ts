import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { whole } from '../check';
import type { Feature } from '../Feature';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import { dayOf, toSeconds } from '../time/days';
import { give } from './inventory';

declare module '../State' {
  interface PlayerState {
    /** When the player was last online, in seconds. */
    seen: number;
    /** Coins earned while offline and not yet claimed. */
    offline_coin: number;
    add_app_claimed: boolean;
    /** The last day on which the desktop icon's reward was claimed, as `dayOf` numbers it. */
    desktop_day: number;
    refuse_ad_cnt: number;
  }
}

const HOUR = 3600;
/** Shorter absences earn nothing. */
const SHORTEST_ABSENCE = HOUR / 4;
/** Presence is recorded this coarsely, so that most requests have nothing to save. */
const PRESENCE_STEP = 60;
const COINS_PER_HOUR = 1000;
const MOST_COINS = 10 * COINS_PER_HOUR;
const ADD_APP_COINS = 5000;
const DESKTOP_REWARD = [
  { type: T.COIN, amount: 1000 },
  { type: T.STRENGTH, amount: 5 },
];

/** A refusal without a message to the player. */
const nothingToClaim = () => new Refused('');

/** Records that the player is online, and credits the coins earned while they were away. */
function markOnline({ player, server }: Session): void {
  const now = toSeconds(server.time.now());
  const away = now - player.seen;
  if (away < PRESENCE_STEP) return;
  player.seen = now;
  if (away < SHORTEST_ABSENCE) return;
  const earned = Math.floor((away / HOUR) * COINS_PER_HOUR);
  player.offline_coin = Math.min(MOST_COINS, player.offline_coin + earned);
}

/** What the player gets for coming back: earnings while offline, and the rewards of adding the game to their device. */
export const claims: Feature = {
  newPlayer: (now) => ({
    seen: toSeconds(now),
    offline_coin: 0,
    add_app_claimed: false,
    desktop_day: 0,
    refuse_ad_cnt: 0,
  }),
  joined: markOnline,
  afterRequest: markOnline,
  handlers: {
    'user/get_offline_profit': (_, { player }) => {
      if (player.offline_coin <= 0) throw nothingToClaim();
      return { coin: player.offline_coin, pet_name: player.pets['1001']?.petName ?? '' };
    },

    'user/claim_offline_profit': ({ video }, { player, server }) => {
      const coin = player.offline_coin * (whole(video, 0, 1) + 1);
      if (coin <= 0) throw nothingToClaim();
      player.offline_coin = 0;
      give(server, player, [{ type: T.COIN, amount: coin }]);
      return { coin };
    },

    'common_reward/get_add_app_reward': (_, { player, server }) => {
      if (player.add_app_claimed) throw nothingToClaim();
      player.add_app_claimed = true;
      give(server, player, [{ type: T.COIN, amount: ADD_APP_COINS }]);
      return {};
    },

    'desktop_guide/get_reward': (_, { player, server }) => {
      const today = dayOf(server.time.now());
      if (player.desktop_day === today) throw nothingToClaim();
      player.desktop_day = today;
      give(server, player, DESKTOP_REWARD);
      return { reward_list: DESKTOP_REWARD };
    },

    'ad/get_refuse_cnt': (_, { player: { refuse_ad_cnt } }) => ({ refuse_ad_cnt }),
  },
};
