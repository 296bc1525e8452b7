/*
 * Assembles the player feature from the handler tables and starting values of the modules beside
 * it. `newPlayer` builds one flat state object, `mergeUnique` joins the tables into one set of
 * requests, and `markOnline` serves both when a player joins and after a request. The debug
 * commands call `give` and `finishAchieve` directly, so they change the same state as play does.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { HomePets } from '#player/records/homePet';
import { whole } from '../check';
import type { Feature, Handlers } from '../Feature';
import { mergeUnique } from '../mergeUnique';
import { achieveHandlers, finishAchieve } from './achievements';
import { buffHandlers } from './buffs';
import { claimHandlers, markOnline } from './claims';
import { dressHandlers, initialDress } from './dress';
import { give } from './inventory';
import { itemHandlers } from './items';
import { profileHandlers } from './profile';
import { perkHandlers } from './rankPerks';
import { rankHandlers } from './ranks';
import { newRecord, recordHandlers } from './record';
import { skillHandlers } from './skills';

declare module '../State' {
  interface PlayerState {
    /** The home's pets, by id. */
    pets: HomePets;
  }
}

/** The player's record, items, buffs, skills, ranks and profile. */
export const player: Feature = {
  newPlayer: (now) => {
    // The clock counts in milliseconds, but the state keeps seconds: 1,500,999 becomes 1500.
    const seconds = Math.floor(now / 1000);
    // Later spreads and fields win over earlier ones of the same name, so their order matters if
    // two of them share a key.
    return {
      ...newRecord(seconds),
      ...initialDress(seconds),
      blocked: [],
      pets: {},
      skills: [],
      achieves: [],
      places: {},
      timed_buffs: [],
      rank_tiers: {},
      treat_day: 0,
      seen: seconds,
      offline_coin: 0,
      add_app_claimed: false,
      desktop_day: 0,
      refuse_ad_cnt: 0,
    };
  },

  joined: markOnline,
  afterRequest: markOnline,

  leaderboards: { world_rank: ({ star }) => star },

  handlers: mergeUnique<Handlers>('request', [
    recordHandlers,
    itemHandlers,
    achieveHandlers,
    skillHandlers,
    buffHandlers,
    perkHandlers,
    rankHandlers,
    claimHandlers,
    profileHandlers,
    dressHandlers,
  ]),

  debug: {
    /** Gives an item, coins by default: `give 5000`, `give 20 10003`. */
    give: ({ server, player }, amount, type = ITEM_PROP_TYPE.COIN) => {
      // Both arguments are converted to numbers before `whole` checks them. `give 20 10003` adds
      // 20 to what the player already has of item 10003.
      give(server, player, [{ type: whole(Number(type)), amount: whole(Number(amount)) }]);
      return `gave ${amount} of item ${type}`;
    },
    achieve: ({ server, player }, id) => {
      finishAchieve(server, player, whole(Number(id)));
      return `achievement ${id} is finished`;
    },
  },
};
