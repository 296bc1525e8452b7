import type { Tables } from '#config/Tables';

const DAY_MS = 86_400_000;
const FRIDAY_TO_SUNDAY = [5, 6, 0];

/** The festivals that move from year to year: Spring Festival, Tomb-Sweeping Day, Dragon Boat and Mid-Autumn. */
const FESTIVALS = {
  2026: ['02-17', '04-05', '06-19', '09-25'],
  2027: ['02-06', '04-05', '06-09', '09-15'],
  2028: ['01-26', '04-04', '05-28', '10-03'],
  2029: ['02-13', '04-04', '06-16', '09-22'],
  2030: ['02-03', '04-05', '06-05', '09-12'],
} as const;

const dates = Object.entries(FESTIVALS).flatMap(([year, [spring, ...singleDays]]) => {
  const days = (first: string, count: number) =>
    Array.from({ length: count }, (_, i) => new Date(Date.parse(`${year}-${first}`) + i * DAY_MS));
  return [
    ...days('01-01', 366).filter((date) => FRIDAY_TO_SUNDAY.includes(date.getUTCDay())),
    ...days('01-01', 1), // New Year
    ...days(spring, 7),
    ...days('05-01', 5), // Labour Day
    ...days('10-01', 7), // National Day
    ...singleDays.flatMap((day) => days(day, 1)),
  ];
});

/** The days on which minors may play, as YYYYMMDD: Friday to Sunday, and public holidays. */
export default {
  holiday: [...new Set(dates.map((date) => date.toISOString().slice(0, 10).replaceAll('-', '')))].sort(),
} satisfies Tables['global/holiday_list'];
