import type { EaseName } from './eases';
import type { Changes } from './Steps';
import { Timeline } from './Timeline';

/** A one-step timeline that destroys itself when it ends. */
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
 * Animates properties of a node or any other object to new values, starting now, and emits 'complete' at the end.
 * `finish` jumps to the end; `destroy` cancels it in place. It is destroyed with its target or its optional owner.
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
