import { HolidayChecker } from './HolidayChecker';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const UNITS: Readonly<Record<string, number>> = { second: SECOND, minite: MINUTE, hour: HOUR, day: DAY };

/** UTC minus the time of the zone, in hours: UTC+8. */
const HOME_ZONE = -8;
const DATE_AND_TIME = /(\d{4})-(\d{1,2})-(\d{1,2})\s+(\d{1,2}):(\d{1,2}):(\d{1,2})/;

/**
 * A point in time in a fixed time zone, independent of the device's; used for daily schedules. Immutable: every
 * operation returns a new instance in the same zone.
 */
export class SpaceTime {
  /** UTC minus the time of the zone, in hours. */
  readonly tz: number;
  /** The wall clock of the zone as if it were UTC. */
  private readonly wall: Date;

  constructor(
    /** Unix milliseconds. */
    readonly epoch: number,
    zone: number | 'asia/shanghai' = HOME_ZONE,
  ) {
    this.tz = typeof zone === 'number' && zone !== 0 ? zone : HOME_ZONE;
    this.wall = new Date(epoch - this.tz * HOUR);
  }

  /** Parses the first "2020-3-2 1:2:3" in a text as local time of the zone; null if there is none. */
  static fromTimeString(text: string, zone = HOME_ZONE): SpaceTime | null {
    const found = DATE_AND_TIME.exec(text);
    if (!found) return null;
    const [year, month, day, hour, minute, second] = found.slice(1).map(Number) as [number, ...number[]];
    return new SpaceTime(Date.UTC(year, month! - 1, day, hour! + zone, minute, second), zone);
  }

  /** "2020-3-2 1:2:3" */
  toTimeString(): string {
    return `${this.year}-${this.month}-${this.day} ${this.hour}:${this.min}:${this.second}`;
  }

  get year(): number {
    return this.wall.getUTCFullYear();
  }
  /** 1 to 12. */
  get month(): number {
    return this.wall.getUTCMonth() + 1;
  }
  /** The day of the month. */
  get day(): number {
    return this.wall.getUTCDate();
  }
  /** 0 for Sunday to 6. */
  get weekday(): number {
    return this.wall.getUTCDay();
  }
  get hour(): number {
    return this.wall.getUTCHours();
  }
  get min(): number {
    return this.wall.getUTCMinutes();
  }
  get second(): number {
    return this.wall.getUTCSeconds();
  }
  get milliseconds(): number {
    return this.wall.getUTCMilliseconds();
  }

  /** Moves by "second", "minite", "hour" or "day"; another unit changes nothing. */
  add(amount: number, unit: string): SpaceTime {
    const length = UNITS[unit];
    return length === undefined ? this : this.moved(amount * length);
  }

  /** The start of this day. */
  startofDay(): SpaceTime {
    return this.moved(-(((this.wall.getTime() % DAY) + DAY) % DAY));
  }

  /** The start of the next day. */
  nextDay(): SpaceTime {
    return this.startofDay().moved(DAY);
  }

  // An out-of-range value carries over into the neighbouring day, hour or minute.

  setHour(hour: number): SpaceTime {
    return this.moved((hour - this.hour) * HOUR);
  }
  setMinute(minute: number): SpaceTime {
    return this.moved((minute - this.min) * MINUTE);
  }
  setSecond(second: number): SpaceTime {
    return this.moved((second - this.second) * SECOND);
  }
  setMillisecond(milliseconds: number): SpaceTime {
    return this.moved(milliseconds - this.milliseconds);
  }

  isHoliday(): boolean {
    const { year, month, day } = this;
    return HolidayChecker.getInstance().isHoliday(String(year * 10000 + month * 100 + day));
  }

  private moved(by: number): SpaceTime {
    return new SpaceTime(this.epoch + by, this.tz);
  }
}
