/** Only the samples of the last this many milliseconds count. */
const WINDOW = 100;
/** A finger that rests this many milliseconds before the release doesn't fling. */
const REST = 60;
/** The speed limit, in units per millisecond; anything faster is a measuring error. */
const FASTEST = 8;

/** Estimates a finger's speed at release from its most recent positions. */
export class SpeedMeter {
  private readonly times: number[] = [];
  private readonly places: number[] = [];

  add(time: number, place: number): void {
    this.times.push(time);
    this.places.push(place);
    while (time - this.times[0]! > WINDOW) {
      this.times.shift();
      this.places.shift();
    }
  }

  /** The speed at `time`, in units per millisecond. */
  speed(time: number): number {
    const last = this.times.length - 1;
    const passed = this.times[last]! - this.times[0]!;
    if (last < 1 || passed <= 0 || time - this.times[last]! > REST) return 0;
    const speed = (this.places[last]! - this.places[0]!) / passed;
    return Math.max(-FASTEST, Math.min(FASTEST, speed));
  }
}
