/** The sale of a holiday pack. */
export interface HolidayPackRow {
  /** The pack's goods id in the market. */
  iPackId: number;
  /** When the sale starts, in UTC+8: "2027-02-05 00:00:00". */
  cPopDate: string;
  /** How long it lasts, in seconds. */
  iDurationTime: number;
  /** The text id of the caption. */
  iImgTitle: number;
}

/** The start of a sale, in seconds. */
export function startOf({ cPopDate }: HolidayPackRow): number {
  return Date.parse(`${cPopDate.replace(' ', 'T')}+08:00`) / 1000;
}

/** A sale excludes its first and its last second. */
export function isOnSale(row: HolidayPackRow, seconds: number): boolean {
  return seconds > startOf(row) && seconds < startOf(row) + row.iDurationTime;
}
