const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** Meals keep the clock of UTC+8. */
const ZONE = 8 * HOUR;

/** The start and end hours of the day's meals. */
export type MealTimes = readonly (readonly number[])[];

const timeOfDay = (time: number): number => (time + ZONE) % DAY;

/** The meal that is served at a time, from 1; 0 between meals. */
export function mealAt(meals: MealTimes, time: number): number {
  const hour = timeOfDay(time) / HOUR;
  return meals.findIndex(([start, end]) => start! <= hour && hour < end!) + 1;
}

/** When the next meal starts. One that starts in the current hour doesn't count. */
export function nextMealTime(meals: MealTimes, time: number): number {
  const starts = meals.map(([start]) => start! * HOUR);
  const now = timeOfDay(time);
  return time - now + (starts.find((start) => start > now) ?? DAY + (starts[0] ?? 0));
}

/**
 * What is wrong with a pet's name, if anything. The limit counts wide characters; printable ASCII is half as wide. Stored
 * names may be JSON, so "null" would show as an empty name.
 */
export function nameProblem(name: string, limit: number): 'empty' | 'long' | undefined {
  if (['', 'null'].includes(name.trim())) return 'empty';
  return name.replace(/[^ -~]/g, '..').length > 2 * limit ? 'long' : undefined;
}
