import { BUFF } from '#config/BUFF';
import type { TimedBuff } from '#player/buffs/UserBuffMgr';
import type { PropType } from '#player/buffs/wire';
import { text } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { Refused } from '../refusals';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    timed_buffs: TimedBuff[];
    /** When the card that only removes ads ends, in seconds. */
    ad_free_end_time: number;
  }
}

/** Long enough to outlast the client's next query, which comes within an hour. */
const PERK_SECONDS = 2 * 3600;
/** Bonuses in percent, by property and buff id. */
const VALUES: Record<PropType, Readonly<Record<number, number>>> = {
  rotary_crown_gain: { 11010301: 10, 11010302: 6, 11010303: 3 },
  breed_pet_discount: { 13010301: 10, 13010302: 6, 13010303: 3 },
};

export const buffs: Feature = {
  newPlayer: () => ({ timed_buffs: [] }),
  handlers: {
    'user/get_buffs': (_, { player: { vip_end_time, ad_free_end_time } }) => {
      const endOf = (buff: BUFF) =>
        Math.max(vip_end_time, buff === BUFF.BUFF_VIP_AD_FREE ? ad_free_end_time : 0);
      const buffs = Object.values(BUFF).map((buff) => ({ buff, expire_date: endOf(buff) }));
      return { buff_list: buffs.filter(({ expire_date }) => expire_date > 0) };
    },

    'user_buff/get_buffs': (_, { player, server }) => ({ buff_list: heldBuffs(server, player) }),

    'user_buff/get_prop': ({ prop_type }, { player, server }) => {
      if (!Object.hasOwn(VALUES, text(prop_type))) throw new Refused('there is no such value');
      return { prop_type, prop_val: propValue(server, player, prop_type) };
    },
  },
};

/** The bonus of a player's best buff for a property, in percent. */
export function propValue(server: GameServer, player: PlayerState, type: PropType): number {
  return Math.max(0, ...heldBuffs(server, player).map(({ sub_id }) => VALUES[type][sub_id] ?? 0));
}

/** The player's buffs that haven't expired. */
export function heldBuffs(server: GameServer, player: PlayerState): TimedBuff[] {
  const now = server.time.now() / 1000;
  player.timed_buffs = player.timed_buffs.filter(({ expire_date }) => expire_date > now);
  return player.timed_buffs;
}

/** Replaces some of a player's buffs. */
export function replaceBuffs(
  server: GameServer,
  player: PlayerState,
  old: readonly number[],
  granted: readonly number[],
): void {
  const expire_date = Math.floor(server.time.now() / 1000) + PERK_SECONDS;
  const others = heldBuffs(server, player).filter(({ sub_id }) => !old.includes(sub_id));
  player.timed_buffs = [...others, ...granted.map((sub_id) => ({ sub_id, expire_date }))];
}
