/*
 * Keeps each player's finished achievements as a list of ids, which starts empty, is sent whole on
 * request and grows through one function that the debug command shares.
 */
import { whole } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    /** The ids of finished achievements. */
    achieves: number[];
  }
}

/** Records a finished achievement, and notifies the player if they are online. */
export function finishAchieve(server: GameServer, player: PlayerState, id: number): void {
  // A repeated id stops here, so the list holds no duplicates and the player is notified once per
  // achievement.
  if (player.achieves.includes(id)) return;
  player.achieves.push(id);
  // Carries just the new id, not the whole list.
  server.push(player.user_id, 'achieve/dyn_achieve', { achieve_list: [id] });
}

export const achievements: Feature = {
  newPlayer: () => ({ achieves: [] }),
  handlers: {
    'achieve/get_achieves': (_, { player }) => ({ achieve_list: player.achieves }),
  },
  debug: {
    achieve: ({ server, player }, id) => {
      finishAchieve(server, player, whole(Number(id)));
      return `achievement ${id} is finished`;
    },
  },
};
