import { GAME_CONF } from '#config/GAME_CONF';
import { getGeneralConfig } from '#config/getGeneralConfig';

declare module '#config/Tables' {
  interface Tables {
    'global/holiday_list': { readonly holiday: readonly string[] };
  }
}

/** The public holidays, read from the server's table on first use. */
export class HolidayChecker {
  private static instance?: HolidayChecker;
  private readonly holidaySet: ReadonlySet<string> = new Set(
    getGeneralConfig(GAME_CONF.HOLIDAY_LIST)?.holiday,
  );

  static getInstance(): HolidayChecker {
    HolidayChecker.instance ??= new HolidayChecker();
    return HolidayChecker.instance;
  }

  /** Takes a date of eight digits, "20200302". */
  isHoliday(date: string): boolean {
    return this.holidaySet.has(date);
  }
}
