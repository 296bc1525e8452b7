import { FeatureCommand, type Handles } from '../FeatureCommand';
import { startOrUpdateStrengthLoop, stopStrengthTimeLoop } from './strengthLoop';

declare module '../Notifications' {
  interface Notifications {
    /** Strength comes back: since the one server time, until the other. */
    UPDATE_OR_START_STRENGTH_LOOP: { lastTime: number; nextTime: number };
    /** The player has all the strength there is. */
    STOP_STRENGTH_LOOP: void;
  }
}

const names = ['UPDATE_OR_START_STRENGTH_LOOP', 'STOP_STRENGTH_LOOP'] as const;

export class GameTimeLoopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static readonly NAME = 'GameTimeLoopCommand';
  static override readonly commands = names;

  _do_update_or_start_strength_loop(times: { lastTime: number; nextTime: number }): void {
    startOrUpdateStrengthLoop(times);
  }

  _do_stop_strength_loop(): void {
    stopStrengthTimeLoop();
  }
}
