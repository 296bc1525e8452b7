import { registerKind } from '../layout/kinds';
import { ScrollBox } from './ScrollBox';

declare module '../layout/kinds' {
  interface Components {
    Panel: Panel;
  }
}

/** Scrolls whatever is added to it. */
export class Panel extends ScrollBox {
  /** The current extent of the children. */
  get contentWidth(): number {
    return this.measureWidth();
  }

  get contentHeight(): number {
    return this.measureHeight();
  }

  protected get contentLength(): number {
    return this.isVertical ? this.contentHeight : this.contentWidth;
  }
}

registerKind('Panel', Panel);
