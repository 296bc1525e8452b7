import type { RedPoint } from '#player/Badges';
import { listOf, text } from '../check';
import type { Handlers } from '../Feature';
import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    /** The ids of finished achievements. */
    achieves: number[];
    /** Badges by key. */
    red_points: Record<string, RedPoint>;
  }
}

/** Records a finished achievement, and notifies the player if they are online. */
export function finishAchieve(server: GameServer, player: PlayerState, id: number): void {
  if (player.achieves.includes(id)) return;
  player.achieves.push(id);
  server.push(player.user_id, 'achieve/dyn_achieve', { achieve_list: [id] });
}

export const achieveHandlers: Handlers = {
  'achieve/get_achieves': (_, { player }) => ({ achieve_list: player.achieves }),

  /** Unknown badges are left out of the reply. */
  'red_point/multi_get_red_point': ({ type_list }, { player: { red_points } }) => {
    const keys = listOf(type_list, (key) => text(key)).filter((key) => Object.hasOwn(red_points, key));
    return { red_point_result: Object.fromEntries(keys.map((key) => [key, red_points[key]!])) };
  },

  'red_point/cancel_red_point': ({ type }, { player: { red_points } }) => {
    if (Object.hasOwn(red_points, text(type))) red_points[type]!.status = 0;
    return { type, status: 0 };
  },
};
