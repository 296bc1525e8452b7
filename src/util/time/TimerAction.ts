import { isEnded, reportError } from '#engine';

/** A step: it gets the owner, the named values and the further ones. */
type Step<O, K, A extends unknown[]> = (owner: O, kwargs: K | null, ...args: A) => unknown;

/** Something that is done in a number of steps, or until it is stopped; a `TimerActionManager` runs them. */
export class TimerAction<O extends object = object, K = unknown, A extends unknown[] = unknown[]> {
  /** The steps that have run. */
  hitTimerCount = 0;
  /** The steps to run; 0 once the action is done. */
  hitTimerDurat = 0;
  /** Goes on until it is stopped. */
  bloop = false;
  caller: O | null = null;
  mymethod: Step<O, K, A> | null = null;
  mykwargs: K | null = null;
  myargs!: A;
  cover!: boolean;

  /** `steps` of -1 go on for ever. */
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

  /** What is given as null stays as it was. */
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

  /** Runs one step. One that fails, or whose owner is gone, is the last. */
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
