import type { EaseName } from './eases';
import type { Changes } from './Steps';
import { Timeline } from './Timeline';

/** A timeline of one step, which is gone once it has ended. */
class Tween extends Timeline {
  override end(): void {
    this.destroy();
  }

  protected override endPass(again: boolean): void {
    super.endPass(again);
    if (!this.isPlaying) this.destroy();
  }
}

/**
 * Moves properties of a node or any other object to new values, from now on. `finish` jumps to the end, `destroy`
 * drops it where it is; 'complete' tells of its end. It ends with its target, and with the owner if one is given.
 */
export function tween<T extends object>(
  target: T,
  changes: Changes<T>,
  ms: number,
  ease?: EaseName,
  owner?: object,
): Timeline {
  return new Tween(owner).append(target, changes, ms, ease).play();
}
