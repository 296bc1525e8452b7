/*
 * Turns notifications into calls on the shared loop manager, so that a sender needs only a loop's
 * name and settings. Each notification has a handler named `_do_` plus its name in lower case. The
 * general ones pass straight to the manager, while the two strength ones go through
 * `strengthLoop`, which keeps its own loops in that same manager.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { type TimeLoop, TimeLoopMgr } from '#core/time/TimeLoopMgr';
import { startOrUpdateStrengthLoop, stopStrengthTimeLoop } from './strengthLoop';

declare module '#core/Notifications' {
  interface Notifications {
    START_LOOP: void;
    STOP_LOOP: void;
    ADD_TIME_LOOP: TimeLoop & { name: string };
    UPDATE_TIME_LOOP: Partial<TimeLoop> & { name: string };
    REMOVE_TIME_LOOP: string;
    /** Starts the strength countdown between two server times. */
    UPDATE_OR_START_STRENGTH_LOOP: { lastTime: number; nextTime: number };
    /** Stops the countdown because strength is full. */
    STOP_STRENGTH_LOOP: void;
  }
}

/**
 * Without `as const` the entries would widen to `string`, and `Handles` could no longer be given
 * the exact names.
 */
const names = [
  'START_LOOP',
  'STOP_LOOP',
  'ADD_TIME_LOOP',
  'UPDATE_TIME_LOOP',
  'REMOVE_TIME_LOOP',
  'UPDATE_OR_START_STRENGTH_LOOP',
  'STOP_STRENGTH_LOOP',
] as const;

/** Runs repeating jobs on the server's clock, including the countdown to the next strength point. */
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
  /**
   * Sending this again replaces a running countdown, as both strength loops are removed first.
   */
  _do_update_or_start_strength_loop(times: { lastTime: number; nextTime: number }): void {
    startOrUpdateStrengthLoop(times);
  }
  _do_stop_strength_loop(): void {
    stopStrengthTimeLoop();
  }
}
