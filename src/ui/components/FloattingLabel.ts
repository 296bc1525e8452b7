import { ANI_FRAME_INTERVAL, registerKind } from '#engine';
import { ScrollingLabel } from './ScrollingLabel';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.FloattingLabel': FloattingLabel;
  }
}

/** The pauses at the start and end, and the time to scroll back, in animation frames. */
const [AT_START, AT_END, BACK] = [55, 60, 5];

/** Scrolls its text in a loop if the text is wider than the label. */
export class FloattingLabel extends ScrollingLabel {
  /** The label's geometry before scrolling began. */
  private still: Pick<this, 'x' | 'y' | 'anchorX' | 'anchorY' | 'width'> | null = null;

  /** The visible width. */
  get maskWidth(): number {
    const { width } = this.window;
    return this.textWidth > width ? width : this.width;
  }

  protected override textSettled(): void {
    const { width } = this.window;
    if (this.textWidth <= width) return this.rest();
    const { x, y, anchorX, anchorY } = this;
    this.still ??= { x, y, anchorX, anchorY, width: this.width };
    this.spread();
    this.cutToWindow(1);
    const end = width / 2 - this.textWidth;
    this.restart()
      .append(this as FloattingLabel, { textX: 0 }, 0)
      .wait(AT_START * ANI_FRAME_INTERVAL)
      .append(this as FloattingLabel, { textX: end }, this.timeFor(end))
      .wait(AT_END * ANI_FRAME_INTERVAL)
      .append(this as FloattingLabel, { textX: 0 }, BACK * ANI_FRAME_INTERVAL)
      .play(0, true);
  }

  private rest(): void {
    this.stop();
    this.mask = null;
    this.textX = 0;
    if (this.still) Object.assign(this, this.still);
    this.still = null;
  }
}

registerKind('uibehavior.FloattingLabel', FloattingLabel);
