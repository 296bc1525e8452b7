import { ANI_FRAME_INTERVAL, clock, Graphics, Label, Timeline } from '#engine';

/** A label whose text scrolls inside a window. The window is the label's size when its text was first set. */
export abstract class ScrollingLabel extends Label {
  protected readonly window = { width: 0, height: 0 };
  private pace = 1;
  private motion: Timeline | null = null;
  private hole: Graphics | null = null;

  constructor() {
    super();
    this.on('change', this, () => clock.callLater(this, this.react));
  }

  /** Design units per animation frame. */
  get speed(): number {
    return this.pace;
  }
  set speed(value: number) {
    if (value) this.pace = value;
  }

  /** Runs at the end of a frame in which the text has changed. */
  protected abstract textSettled(): void;

  /** The time needed to scroll a distance. */
  protected timeFor(way: number): number {
    return (Math.abs(way) / this.pace) * ANI_FRAME_INTERVAL;
  }

  /** Resizes the label to the width of its text, keeping its top left corner in place. */
  protected spread(): void {
    const { width, height, anchorX = 0, anchorY = 0 } = this;
    this.pos(this.x - width * anchorX, this.y - height * anchorY);
    this.anchorX = this.anchorY = 0;
    this.width = this.textWidth;
  }

  /** Clips the text to the window, extended above and below by `spill` times the label's height. */
  protected cutToWindow(spill: number): void {
    const { height } = this;
    this.hole ??= new Graphics().rect(0, -spill * height, this.window.width, (1 + 2 * spill) * height);
    this.mask = this.hole;
  }

  /** Replaces the running timeline with a new one. */
  protected restart(): Timeline {
    this.stop();
    this.motion = new Timeline(this);
    return this.motion;
  }

  protected stop(): void {
    this.motion?.destroy();
    this.motion = null;
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.hole?.destroy();
  }

  private react(): void {
    const { window } = this;
    if (window.width === 0 || window.height === 0) {
      window.width = this.width;
      window.height = this.textHeight;
    }
    this.textSettled();
  }
}
