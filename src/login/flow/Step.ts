import { type Claim, own, release } from '#engine';

/** A part of the login. It ends with its owner, and its timers, loads and parts with it. */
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
