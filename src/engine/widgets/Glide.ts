/** The fraction of a fling's speed that remains after each millisecond. */
const FRICTION = 0.998;
/** A fling stops below this speed, in units per millisecond. */
const STILL = 0.02;

/** Momentum scrolling along one axis after a release: it slows down, and springs back at the ends. */
export class Glide {
  /** Units per millisecond. */
  speed = 0;
  /** The maximum overscroll, and the milliseconds it takes to spring back. */
  elasticDistance = 50;
  elasticBackTime = 150;

  /** Advances by `ms` and returns the new position; `speed` is 0 once it has stopped. */
  step(value: number, max: number, ms: number): number {
    const edge = value < 0 ? 0 : max;
    if (value < 0 || value > max) return edge + this.spring(value - edge, ms);

    const kept = FRICTION ** ms;
    const next = value + (this.speed * (kept - 1)) / Math.log(FRICTION);
    this.speed *= kept;
    if (next < 0 || next > max) {
      // Just past the edge: the spring takes over at the current speed.
      if (this.elasticDistance > 0) return next < 0 ? -0.01 : max + 0.01;
      this.speed = 0;
      return next < 0 ? 0 : max;
    }
    if (Math.abs(this.speed) < STILL) this.speed = 0;
    return next;
  }

  /** The visible overscroll for a drag of `beyond` past the end; the resistance grows with the distance. */
  stretch(beyond: number): number {
    const { elasticDistance } = this;
    return elasticDistance > 0 ? (beyond * elasticDistance) / (Math.abs(beyond) + elasticDistance) : 0;
  }

  /** The inverse of `stretch`: the drag distance that gives an overscroll of `offset`. */
  unstretch(offset: number): number {
    const { elasticDistance } = this;
    const left = elasticDistance - Math.abs(offset);
    return left > 0 ? (offset * elasticDistance) / left : 0;
  }

  /** A critically damped spring: the fastest return without overshooting. */
  private spring(offset: number, ms: number): number {
    const stiffness = 6.6 / Math.max(1, this.elasticBackTime);
    const limit = stiffness * Math.E * this.elasticDistance;
    const speed = Math.max(-limit, Math.min(limit, this.speed));
    const pull = speed + stiffness * offset;
    const kept = Math.exp(-stiffness * ms);
    const next = (offset + pull * ms) * kept;
    this.speed = (speed - stiffness * pull * ms) * kept;
    if (next * offset > 0 && Math.abs(next) > 0.5) return next;
    this.speed = 0;
    return 0;
  }
}
