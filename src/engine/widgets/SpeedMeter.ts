/** Longer ago than this says nothing about a flick. */
const WINDOW = 100;
/** A finger that has rested this long before it lets go flings nothing. */
const REST = 60;
/** Faster is a slip of the device. */
const FASTEST = 8;

/** Tells how fast a finger was when it let go, from where it was in the last moments. */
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

  /** Units a millisecond, as of `time`. */
  speed(time: number): number {
    const last = this.times.length - 1;
    const passed = this.times[last]! - this.times[0]!;
    if (last < 1 || passed <= 0 || time - this.times[last]! > REST) return 0;
    const speed = (this.places[last]! - this.places[0]!) / passed;
    return Math.max(-FASTEST, Math.min(FASTEST, speed));
  }
}
