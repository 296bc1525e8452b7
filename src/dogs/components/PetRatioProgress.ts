import { Box, Graphics, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetRatioProgress': PetRatioProgress;
  }
}

/** The angle of twelve o'clock. */
const TOP = -90;

/** A ring that fills like a pie, from the top. */
export class PetRatioProgress extends Box {
  /** The name of the child image that is revealed. */
  progressImg = '';
  /** Below 0 it fills anticlockwise. */
  rotateDir = 1;

  private progressNum = 0;
  private pie: Graphics | null = null;

  /** From 0 to 1. */
  get progress(): number {
    return this.progressNum;
  }
  set progress(value: number) {
    this.setData(value);
  }

  setData(value: number): void {
    this.progressNum = value;
    const angle = 360 * Math.min(value, 1);
    const start = this.rotateDir < 0 ? TOP - angle : TOP;
    this.init()
      ?.clear()
      .pie(0, 0, this.width, start, start + angle);
  }

  /** Returns the image's mask. It is made on first use, and again after a list has reset the cell. */
  private init(): Graphics | null {
    const image = this.getChildByName(this.progressImg);
    if (!image) return null;
    if (!this.pie || this.pie.destroyed) this.pie = new Graphics().pos(image.width / 2, image.height / 2);
    if (image.mask !== this.pie) image.mask = this.pie;
    return this.pie;
  }
}

registerKind('uibehavior.PetRatioProgress', PetRatioProgress);
