import { clock } from '#engine';
import { isSceneCovered } from '#scene/view/PopUpQueue';
import { TurntableCommand } from '../TurntableCommand';

const PACE_MS = 196;
/** How many throws in a row may fail, as on a slow device, before the loop ends. */
const MAX_FAILURES = 10;

/** Throws knives at a steady pace, until it is stopped or the turn's knives run out. It pauses while a page covers the board. */
export class ThrowLoop {
  private firstAt = 0;
  private failures = 0;

  /** `shoot` returns whether a knife was thrown. The loop ends with its `owner`. */
  constructor(
    private readonly owner: object,
    private readonly shoot: () => boolean,
  ) {}

  get isRunning(): boolean {
    return clock.has(this.owner, this.loopShoot);
  }

  /** Throws one knife now, and more once `delay` has passed. Returns false if no knife is ready. */
  start(delay = 0): boolean {
    this.firstAt = clock.now + delay;
    this.failures = 0;
    clock.loop(PACE_MS, this.owner, this.loopShoot);
    return isSceneCovered() || this.shoot();
  }

  stop(): void {
    clock.clear(this.owner, this.loopShoot);
  }

  private readonly loopShoot = (): void => {
    if (clock.now < this.firstAt || isSceneCovered()) return;
    if (this.shoot()) this.failures = 0;
    else if (!TurntableCommand.isCanShootKnife() || this.failures++ >= MAX_FAILURES) this.stop();
  };
}
