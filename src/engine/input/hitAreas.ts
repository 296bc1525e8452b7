import type { HitArea } from '../display/Node';

/** A rectangular hit area. */
export class HitRect implements HitArea {
  constructor(
    public x: number,
    public y: number,
    public width: number,
    public height: number,
  ) {}

  contains(x: number, y: number): boolean {
    return x >= this.x && y >= this.y && x < this.x + this.width && y < this.y + this.height;
  }
}

/** One hit area minus another, such as a dark overlay with a hole over the control to press. */
export class HitAreaWithHole implements HitArea {
  constructor(
    readonly area: HitArea,
    readonly hole: HitArea,
  ) {}

  contains(x: number, y: number): boolean {
    return this.area.contains(x, y) && !this.hole.contains(x, y);
  }
}
