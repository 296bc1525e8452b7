/*
 * Full days are open at any hour, while other listed weekdays also need a matching hour range.
 */
import { ConstVal } from '#config/ConstVal';
import { SpaceTime } from '#config/time/SpaceTime';
import { Now } from '#core/serverTime';

/** Whether customer service takes payments now, by the server's clock. */
export function isInPayHours(): boolean {
  const { weekday, hour } = new SpaceTime(Now());
  if (ConstVal('MARKET_CONTROL_IOS_FULL_OPEN_DAY', []).includes(weekday)) return true;
  if (!ConstVal('MARKET_CONTROL_IOS_OPEN_DAY', []).includes(weekday)) return false;
  const hours = ConstVal('MARKET_CONTROL_IOS_OPEN_HOUR', []);
  // Even places open a range and the next place closes it, exclusively; an opening without an end
  // matches no hour.
  return hours.some((from, at) => at % 2 === 0 && from <= hour && hour < (hours[at + 1] ?? 0));
}
