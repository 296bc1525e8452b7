import { Image } from '../display/Image';
import { registerKind } from '../layout/kinds';

declare module '../layout/kinds' {
  interface Components {
    ProgressBar: ProgressBar;
  }
}

/** The fill of a progress bar, as wide as its value. The track behind it is a separate image. */
export class ProgressBar extends Image {
  private part = 1;

  /** From 0, which shows nothing, to 1. */
  get value(): number {
    return this.part;
  }
  set value(value: number) {
    const part = Math.max(0, Math.min(1, value || 0));
    if (part === this.part) return;
    this.part = part;
    this.fill();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.fill();
  }

  /** The right border keeps its size, so the fill is slightly wider than the value; 0 shows nothing. */
  private fill(): void {
    const { width, part } = this;
    const edge = Math.min(width, Number.parseInt(this.sizeGrid.split(',')[1] ?? '', 10) || 0);
    this.display.stretch(part > 0 ? edge + (width - edge) * part : 0, this.layoutHeight);
  }
}

registerKind('ProgressBar', ProgressBar);
