import type { Tables } from '#config/Tables';

/** Consecutive days within a month, as YYYYMMDD. */
function days(first: number, count: number): string[] {
  return Array.from({ length: count }, (_, index) => String(first + index));
}

export default {
  holiday: [
    ...days(20260101, 3), // New Year
    ...days(20260215, 9), // Spring Festival
    ...days(20260404, 3), // Tomb-Sweeping Day
    ...days(20260501, 5), // Labour Day
    ...days(20260619, 3), // Dragon Boat Festival
    ...days(20260925, 3), // Mid-Autumn Festival
    ...days(20261001, 7), // National Day
  ],
} satisfies Tables['global/holiday_list'];
