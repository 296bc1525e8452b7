/*
 * Plays one dog animation at a time and returns to the waiting loop when a hop or cheer completes.
 */
import { FrameAnimation } from '#engine';
import { ResManager } from '#res/ResManager';

/** A dog that watches the knives and cheers for the player. */
export class ParkDog extends FrameAnimation {
  private isCheering = false;

  constructor() {
    super();
    this.on('complete', this, this.watch);
    const [file, atlas] = ResManager.getResDir(['ani/parkDog.ani', 'park.atlas']);
    this.load(file!, undefined, undefined, atlas);
    this.watch();
  }

  /**
   * A hop never interrupts a cheer, but it does restart a hop in progress.
   */
  hop(): void {
    if (!this.isCheering) this.play(0, false, 'hop');
  }

  cheer(): void {
    this.isCheering = true;
    this.play(0, false, 'cheer');
  }

  private watch(): void {
    // Without this reset, hops would stay blocked after the first cheer.
    this.isCheering = false;
    this.play(0, true, 'wait');
  }
}
