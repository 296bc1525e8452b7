import { Image } from '../display/Image';
import { registerKind } from '../layout/kinds';

declare module '../layout/kinds' {
  interface Components {
    ProgressBar: ProgressBar;
  }
}

/** The filling of a bar, as wide as its value; the empty bar behind it is an image of its own. */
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

  /** The right edge keeps its size, so a little more than the value shows; nothing at all for 0. */
  private fill(): void {
    const { width, part } = this;
    const edge = Math.min(width, Number.parseInt(this.sizeGrid.split(',')[1] ?? '', 10) || 0);
    this.display.stretch(part > 0 ? edge + (width - edge) * part : 0, this.layoutHeight);
  }
}

registerKind('ProgressBar', ProgressBar);
