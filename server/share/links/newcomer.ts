import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import type { HelpRule } from './help';

declare module '#server/State' {
  interface PlayerState {
    /** The players who began to play through this one's invitation. */
    invited: string[];
    /** Who invited this player, or empty. */
    invited_by: string;
  }
}

/** Whether a player began to play within the last day. */
export const isNewcomer = (server: GameServer, { init_time }: PlayerState): boolean =>
  server.time.now() - init_time * 1000 < DAY;

/** An invitation counts once for each new player. Everybody else is just welcomed. */
export const newcomer: HelpRule = ({ server, player: follower }, { player }) => {
  if (!follower.invited_by && isNewcomer(server, follower)) {
    follower.invited_by = player.user_id;
    player.invited.push(follower.user_id);
  }
  return {};
};
