/** What is left of a fling's speed after each millisecond. */
const FRICTION = 0.998;
/** Below this speed (units a millisecond) nobody sees a fling move. */
const STILL = 0.02;

/** Moves a scroll position along one axis after the finger has let go: it glides, and springs back at the ends. */
export class Glide {
  /** Units a millisecond. */
  speed = 0;
  /** How far content may be drawn beyond its ends, and the milliseconds in which it springs back. */
  elasticDistance = 50;
  elasticBackTime = 150;

  /** The position after `ms` more; `speed` is 0 once it has come to rest. */
  step(value: number, max: number, ms: number): number {
    const edge = value < 0 ? 0 : max;
    if (value < 0 || value > max) return edge + this.spring(value - edge, ms);

    const kept = FRICTION ** ms;
    const next = value + (this.speed * (kept - 1)) / Math.log(FRICTION);
    this.speed *= kept;
    if (next < 0 || next > max) {
      // Over the edge: the spring takes it from here, with the speed that it has.
      if (this.elasticDistance > 0) return next < 0 ? -0.01 : max + 0.01;
      this.speed = 0;
      return next < 0 ? 0 : max;
    }
    if (Math.abs(this.speed) < STILL) this.speed = 0;
    return next;
  }

  /** Where content is shown that a finger has drawn `beyond` its end: it follows ever less. */
  stretch(beyond: number): number {
    const { elasticDistance } = this;
    return elasticDistance > 0 ? (beyond * elasticDistance) / (Math.abs(beyond) + elasticDistance) : 0;
  }

  /** The way that a finger must have gone for content to show `offset` beyond its end. */
  unstretch(offset: number): number {
    const { elasticDistance } = this;
    const left = elasticDistance - Math.abs(offset);
    return left > 0 ? (offset * elasticDistance) / left : 0;
  }

  /** A critically damped spring: back as fast as it goes without swinging over. */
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
