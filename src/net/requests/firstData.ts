/*
 * Types the requests that load a player's data, from the profile and props to the bag, pets,
 * skills and achievements. The entries join the shared `Requests` map, which is how
 * `GameMessageMgr.ask` with 'user/get_user_info' can hand its callback a typed `UserRecord`.
 */
import type { NoArgs } from '../Requests';

declare module '../Requests' {
  interface Requests {
    'user/get_user_info': { args: { user_id: string }; reply: UserRecord };
    'user/sync_prop': { args: { prop_type: number[] }; reply: { prop_value: ItemAmount[] } };
    'bag/get_bag': { args: NoArgs; reply: { item_list: ItemAmount[] } };
    'pet/get_pets': { args: NoArgs; reply: { pet_list: object[] } };
    'skill/get_skills': { args: NoArgs; reply: { skill_list: SkillRecord[] } };
    'achieve/get_achieves': { args: NoArgs; reply: { achieve_list: number[] } };
  }
}

/**
 * Both the prop reply and the bag reply use this shape, so a changed field affects the readers of
 * both.
 */
export interface ItemAmount {
  type: number;
  amount: number;
}

/**
 * A listed skill may still be locked, so check `unlocked` rather than mere presence in the list.
 */
export interface SkillRecord {
  skill_id: number;
  level: number;
  unlocked: boolean;
}

/** The player's own record, asked for at every login. */
export interface UserRecord {
  coin: number;
  dogfood_cnt: number;
  diamond_cnt: number;
  name: string;
  strength: number;
  star: number;
  inspiration: number;
  cur_task: number;
  shield_cnt: number;
  view: Record<string, { visible: number }>;
  guide_task: Record<string, unknown>;
  init_time: number;
  guide: Record<string, number>;
  icon: string;
  gender: number;
  vip_end_time: number;
  month_card_lv: number;
  breed_vip_end_time: number;
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
  province: string;
  city: string;
  country: string;
  accept_type: number;
  family_id: string;
  today_online_time: number;
  lsid: number;
  title: string;
  bubble: string;
  diary_days: number;
  diary_days_showed: number;
}
