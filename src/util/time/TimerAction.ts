import { isEnded, reportError } from '#engine';

/** A step function. It receives the owner, the named arguments and the positional ones. */
type Step<O, K, A extends unknown[]> = (owner: O, kwargs: K | null, ...args: A) => unknown;

/** An action that runs for a number of steps or until it is stopped; driven by a `TimerActionManager`. */
export class TimerAction<O extends object = object, K = unknown, A extends unknown[] = unknown[]> {
  /** The steps that have run. */
  hitTimerCount = 0;
  /** The steps to run; 0 once the action is done. */
  hitTimerDurat = 0;
  /** Repeats until it is stopped. */
  bloop = false;
  caller: O | null = null;
  mymethod: Step<O, K, A> | null = null;
  mykwargs: K | null = null;
  myargs!: A;
  cover!: boolean;

  /** With `steps` of -1 it repeats forever. */
  constructor(
    steps: number,
    method: Step<O, K, A> | null,
    caller: O | null,
    coverBefore = false,
    kwargs: K | null = null,
    ...args: A
  ) {
    this.reset(steps, method, caller, coverBefore, kwargs, ...args);
  }

  /** Null arguments keep their previous values. */
  reset(
    steps: number,
    method: Step<O, K, A> | null,
    caller: O | null,
    coverBefore = false,
    kwargs: K | null = null,
    ...args: A
  ): void {
    if (steps > 0) this.hitTimerDurat = steps;
    else if (steps === -1) this.bloop = true;
    this.caller = caller ?? this.caller;
    this.mymethod = method ?? this.mymethod;
    this.mykwargs = kwargs ?? this.mykwargs;
    this.myargs = args;
    this.cover = coverBefore;
  }

  get isPending(): boolean {
    return this.hitTimerDurat > 0 || this.bloop;
  }

  /** Runs one step. The action stops if the step throws or the owner is destroyed. */
  doActiion(): void {
    const { caller, mymethod } = this;
    if (!caller || isEnded(caller)) this.stopAction();
    else {
      try {
        mymethod?.(caller, this.mykwargs, ...this.myargs);
      } catch (error) {
        this.stopAction();
        reportError(error, caller);
      }
    }
    this.hitTimerCount++;
    if (this.hitTimerCount >= this.hitTimerDurat) this.hitTimerDurat = 0;
  }

  stopAction(): void {
    this.hitTimerDurat = 0;
    this.bloop = false;
  }
}
