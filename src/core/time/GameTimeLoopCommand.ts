import { FeatureCommand, type Handles } from '../FeatureCommand';
import { startOrUpdateStrengthLoop, stopStrengthTimeLoop } from './strengthLoop';
import { type TimeLoop, TimeLoopMgr } from './TimeLoopMgr';

declare module '../Notifications' {
  interface Notifications {
    START_LOOP: void;
    STOP_LOOP: void;
    ADD_TIME_LOOP: TimeLoop & { name: string };
    UPDATE_TIME_LOOP: Partial<TimeLoop> & { name: string };
    REMOVE_TIME_LOOP: string;
    /** Strength comes back: since the one server time, until the other. */
    UPDATE_OR_START_STRENGTH_LOOP: { lastTime: number; nextTime: number };
    /** The player has all the strength there is. */
    STOP_STRENGTH_LOOP: void;
  }
}

const names = [
  'START_LOOP',
  'STOP_LOOP',
  'ADD_TIME_LOOP',
  'UPDATE_TIME_LOOP',
  'REMOVE_TIME_LOOP',
  'UPDATE_OR_START_STRENGTH_LOOP',
  'STOP_STRENGTH_LOOP',
] as const;

/** Lets any part of the client repeat a job by the server's clock, and counts down to the player's next strength. */
export class GameTimeLoopCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;
  private readonly loops = TimeLoopMgr.getInstance();

  _do_start_loop(): void {
    this.loops.start();
  }
  _do_stop_loop(): void {
    this.loops.stop();
  }
  _do_add_time_loop({ name, ...loop }: TimeLoop & { name: string }): void {
    this.loops.addTimeLoop(name, loop);
  }
  _do_update_time_loop({ name, ...loop }: Partial<TimeLoop> & { name: string }): void {
    this.loops.updateTimeLoop(name, loop);
  }
  _do_remove_time_loop(name: string): void {
    this.loops.removeTimeLoop(name);
  }
  _do_update_or_start_strength_loop(times: { lastTime: number; nextTime: number }): void {
    startOrUpdateStrengthLoop(times);
  }
  _do_stop_strength_loop(): void {
    stopStrengthTimeLoop();
  }
}
