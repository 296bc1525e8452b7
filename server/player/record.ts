/*
 * Defines the starting values of a player's own record and answers the requests that read it.
 * `newRecord` also determines which fields `user/get_user_info` sends, so a field added there
 * reaches the client too. Stored strength goes stale as time passes, so the handlers that send it
 * call `regenerate` first.
 */
import { FIRST_TASK } from '#home/data/rules';
import type { UserRecord } from '#player/requests/userInfo';
import type { Feature } from '../Feature';
import { viewOf } from '../gates';
import { Refused } from '../refusals';
import { toSeconds } from '../time/days';
import { initialDress } from './dress';
import { regenerate, secondsPerPoint } from './strength';

declare module '../State' {
  interface PlayerState extends Omit<UserRecord, 'lsid' | 'init_time'> {
    /** When strength last regenerated, in seconds. */
    strength_time: number;
    /** The ids of the players that this one has blocked. */
    blocked: string[];
  }
}

/** A new player's record. Strength starts above the regeneration limit, for a longer first session. */
const newRecord = (seconds: number) =>
  ({
    init_time: seconds,
    strength_time: seconds,
    name: 'Player',
    icon: '',
    gender: 0,
    coin: 1000,
    dogfood_cnt: 0,
    diamond_cnt: 0,
    strength: 50,
    star: 0,
    highest_star: 0,
    inspiration: 0,
    cur_task: FIRST_TASK,
    shield_cnt: 0,
    view: {},
    guide_task: {},
    guide: {},
    vip_end_time: 0,
    month_card_lv: 0,
    breed_vip_end_time: 0,
    avatar: '',
    avatar_ext_param: 0,
    expire_date: 0,
    province: '',
    city: '',
    country: '',
    accept_type: 0,
    family_id: '',
    today_online_time: 0,
    title: '',
    bubble: '',
    diary_days: 0,
    diary_days_showed: 0,
    gamble_auth: {},
  }) satisfies Omit<UserRecord, 'lsid'> & { strength_time: number };

/**
 * Called just for its keys, so the 0 has no effect. Taking `strength_time` out keeps it from being
 * sent with the record.
 */
const { strength_time, ...own } = newRecord(0);
/**
 * `lsid` isn't among the starting values, so it has to be added by name.
 */
const FIELDS = ['lsid', ...Object.keys(own)] as (keyof UserRecord)[];

/** The player's own record, which each login requests. */
export const record: Feature = {
  newPlayer: (now) => {
    const seconds = toSeconds(now);
    return { ...newRecord(seconds), ...initialDress(seconds), blocked: [] };
  },
  handlers: {
    'user/get_user_info': ({ user_id }, { player, server }) => {
      if (user_id !== player.user_id) throw new Refused('this record belongs to another player');
      regenerate(server, player);
      // VIP time that ends exactly now counts as over, as in `secondsPerPoint`. The level must be
      // cleared before the fields are copied, or the reply would still show the old one.
      if (player.vip_end_time <= server.time.now() / 1000) player.month_card_lv = 0;
      const record = Object.fromEntries(FIELDS.map((field) => [field, player[field]]));
      // The computed `view` replaces the stored one in the reply only.
      return { ...record, view: viewOf({ server, player }) } as UserRecord;
    },

    'social/get_block_users': (_, { player }) => ({ block_list: player.blocked }),

    'user/sync_basic_info': (_, { player, server }) => {
      regenerate(server, player);
      // `dogfood_cnt` goes out as `dog_food` here, unlike in the full record.
      const { coin, strength, star, shield_cnt, dogfood_cnt: dog_food, diamond_cnt } = player;
      return { coin, strength, star, shield_cnt, dog_food, diamond_cnt };
    },

    'user/get_strength': (_, { player, server }) => {
      regenerate(server, player);
      const { strength, strength_time } = player;
      // With 300 seconds per point and `strength_time` at 6000, `next_time` is 6300. For a player
      // at or above the limit, `regenerate` has just set `strength_time` to now, so `next_time` is
      // a whole interval ahead.
      return {
        strength,
        last_time: strength_time,
        next_time: strength_time + secondsPerPoint(server, player),
      };
    },
  },
};
