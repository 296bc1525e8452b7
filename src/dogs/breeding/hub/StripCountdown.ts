import { clock, type Label } from '#engine';
import { isSceneCovered } from '#scene/view/PopUpQueue';

const TICK_MS = 500;

/** Counts down how long a strip stays. Its time stands still while a page covers the yard. */
export class StripCountdown {
  private left = 0;
  private ended = () => {};

  constructor(private readonly label: Label) {}

  start(ms: number, ended: () => void): void {
    this.left = ms;
    this.ended = ended;
    this.render();
    clock.loop(TICK_MS, this.label, this.tick);
  }

  private readonly tick = (): void => {
    if (isSceneCovered()) return;
    this.left -= TICK_MS;
    if (this.left > 0) return this.render();
    clock.clear(this.label, this.tick);
    this.ended();
  };

  private render(): void {
    this.label.text = `${Math.ceil(this.left / 1000)}s`;
  }
}
