import { Image, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    ItemIcon: ItemIcon;
  }
}

/** An image of any shape, scaled to fit a square. */
export class ItemIcon extends Image {
  private length = 96;

  constructor(skin = '') {
    super(skin);
    this.on('loaded', this, this.fit);
  }

  /** The side length of the square. */
  get side(): number {
    return this.length;
  }
  set side(value: number) {
    this.length = value;
    this.fit();
  }

  private fit(): void {
    const { sourceWidth: width, sourceHeight: height, length } = this;
    const scale = length / Math.max(width, height, 1);
    if (width > 0) this.size(width * scale, height * scale);
    else this.size(length, length);
  }
}

registerKind('ItemIcon', ItemIcon);
