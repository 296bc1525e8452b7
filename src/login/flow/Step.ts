import { type Claim, own, release } from '#engine';

/** One stage of the login. It ends with its owner, which also ends its timers, loads and sub-steps. */
export abstract class Step implements Claim {
  destroyed = false;

  constructor(owner: object) {
    own(owner, this);
  }

  end(): void {
    this.destroyed = true;
    release(this);
  }
}
