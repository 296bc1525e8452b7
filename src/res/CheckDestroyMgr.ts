/*
 * Collects nodes reported through a stage event and ends their late use in batches, every five
 * seconds. Reports made before the instance exists are not collected.
 */
import { clock, guard, type Node, stage } from '#engine';

const CHECK_MS = 5000;

/** Cleans up nodes that were used again after being destroyed. Must be created at start-up. */
export class CheckDestroyMgr {
  private static instance: CheckDestroyMgr | undefined;
  sprites_should_destroy: Node[] = [];

  static getInstance(): CheckDestroyMgr {
    CheckDestroyMgr.instance ??= new CheckDestroyMgr();
    return CheckDestroyMgr.instance;
  }

  private constructor() {
    stage.on('SHOULD_DESTROY_SPRITE_EVENT', this, this.addSpriteShouldDestroy);
    clock.loop(CHECK_MS, this, this.checkdestroy);
  }

  addSpriteShouldDestroy(sprite: Node): void {
    this.sprites_should_destroy.push(sprite);
  }

  checkdestroy(): void {
    const sprites = this.sprites_should_destroy;
    // Swapping the list first means that a node reported during the cleanup waits for the next
    // round instead of being lost.
    this.sprites_should_destroy = [];
    for (const sprite of sprites) guard(sprite, sprite.endLateUse);
  }
}
