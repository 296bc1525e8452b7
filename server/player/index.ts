import type { ItemAmount, SkillRecord, UserRecord } from '#net/requests/firstData';
import { listOf, whole } from '../check';
import type { Feature } from '../Feature';
import { Refused } from '../refusals';

declare module '../State' {
  interface PlayerState extends Omit<UserRecord, 'lsid' | 'init_time'> {
    /** Amounts by item type. */
    bag: Record<number, number>;
    pets: object[];
    skills: SkillRecord[];
    achieves: number[];
  }
}

/** What the client asks for first after a login. */
export const player: Feature = {
  newPlayer: (now) => ({
    init_time: Math.floor(now / 1000),
    name: 'Player',
    icon: '',
    gender: 0,
    coin: 1000,
    dogfood_cnt: 0,
    diamond_cnt: 0,
    strength: 50,
    star: 0,
    inspiration: 0,
    cur_task: 0,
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
    bag: {},
    pets: [],
    skills: [],
    achieves: [],
  }),

  handlers: {
    'user/get_user_info': ({ user_id }, { player }) => {
      if (user_id !== player.user_id) throw new Refused('this record belongs to another player');
      const { bag, pets, skills, achieves, account, ...record } = player;
      return record;
    },
    'user/sync_prop': ({ prop_type }, { player }) => ({
      prop_value: listOf(prop_type, (type) => whole(type)).map((type) => ({
        type,
        amount: player.bag[type] ?? 0,
      })),
    }),
    'bag/get_bag': (_, { player }) => ({
      item_list: Object.entries(player.bag).map(
        ([type, amount]): ItemAmount => ({ type: Number(type), amount }),
      ),
    }),
    'pet/get_pets': (_, { player }) => ({ pet_list: player.pets }),
    'skill/get_skills': (_, { player }) => ({ skill_list: player.skills }),
    'achieve/get_achieves': (_, { player }) => ({ achieve_list: player.achieves }),
  },
};
