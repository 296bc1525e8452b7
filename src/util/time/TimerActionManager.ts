import { clock } from '#engine';
import type { TimerAction } from './TimerAction';

type Action = Pick<TimerAction, 'isPending' | 'doActiion'>;

/** Runs actions one after another, a step every 33 ms. Call `update` once after pushing to start it. */
export class TimerActionManager {
  readonly hitTimerSpeed = 33;
  /** New actions go to the front; the one at the back runs. */
  readonly workqueue: Action[] = [];

  pushqueue(action: Action): void {
    this.workqueue.unshift(action);
  }

  popqueue(): Action | undefined {
    return this.workqueue.pop();
  }

  gettop(): Action | null {
    return this.workqueue.at(-1) ?? null;
  }

  /** Runs a step of the current action, or removes it when it is done, and schedules the next update. */
  update(): void {
    const action = this.gettop();
    if (!action) return;
    if (action.isPending) action.doActiion();
    else this.popqueue();
    clock.once(this.hitTimerSpeed, this, this.update);
  }
}
