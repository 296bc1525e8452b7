import type { NoArgs } from '#net/Requests';
import type { VipBuff } from '../Vip';
import type { TimedBuff } from './UserBuffMgr';

declare module '#net/Requests' {
  interface Requests {
    /** The buffs from the player's cards. */
    'user/get_buffs': { args: NoArgs; reply: { buff_list: VipBuff[] } };
    'user_buff/get_buffs': { args: NoArgs; reply: { buff_list: TimedBuff[] } };
    'user_buff/get_prop': { args: { prop_type: PropType }; reply: BuffProp };
    'user_buff/query_rank_buff': { args: NoArgs; reply: RankBuffs };
    /** The player has seen which tier they have on a leaderboard now. */
    'user_buff/see_rank_buff': { args: { type: keyof RankBuffs; tier: number }; reply: object };
  }
}

/** Percentages that buffs affect: the crown bonus and the discount on raising a dog. */
export type PropType = 'rotary_crown_gain' | 'breed_pet_discount';

export interface BuffProp {
  prop_type: PropType;
  prop_val: number;
}

/** The perk tier of a leaderboard rank that the player has last seen, and the current one: 0 is the best, -1 is none. */
export interface RankPerk {
  oidx: number;
  nidx: number;
}

export type RankBuffs = Record<'world_rank' | 'world_pet_rank', RankPerk>;
