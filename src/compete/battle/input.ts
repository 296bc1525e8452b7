import type { BattleMode } from './enums';
import type { Battle, FightPlayer } from './wire';

/** What a replay shows, and what follows it. */
export interface BattleInput {
  /** `challenge_player` for a fight just fought, `see_record_` and a mode for a stored one, or the boss's mode. */
  src: 'challenge_player' | `see_record_${BattleMode}` | BattleMode.BOSS_DEVIL;
  video_data: Battle;
  attack_player_info: FightPlayer;
  defense_player_info: FightPlayer;
  /** Runs once when the replay ends. The page stays open until `HIDE_BATTLE_PLAYER`. */
  callback?: () => void;
  /** Runs instead if the replay isn't shown to its end: the player left the scene, or is watching another one. */
  interrupted?: () => void;
  /** The number of the battle within a match of the peak championship, from 1. */
  round?: number;
}
