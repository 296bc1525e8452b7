import { notify } from '#core/GameFacade';
import type { Entry } from '#scene/entries';
import { getHourMinuteSecondText } from '#util/time/durations';
import { endOf, livePages } from './pages';

declare module '#core/Notifications' {
  interface Notifications {
    /** The triggered gifts on offer have changed. */
    UPDATE_POPOUT_MARKET_ICON: void;
    /** The last triggered gift has ended, so its page closes. */
    HIDE_POPOUT_MARKET_VIEW: void;
  }
}

/** When the first of the running gifts ends, in server seconds. Undefined if none is running. */
function nextEnd(): number | undefined {
  const running = livePages().map(endOf);
  return running.length > 0 ? Math.min(...running) : undefined;
}

/** The button of the triggered gifts, but for `open`. */
export const newGiftEntry: Omit<Entry, 'open'> = {
  isShown: () => nextEnd() !== undefined,
  countdown: nextEnd,
  formatTime: getHourMinuteSecondText,
  isLively: () => true,
  onHide() {
    if (nextEnd() === undefined) notify('HIDE_POPOUT_MARKET_VIEW');
  },
  refreshOn: ['UPDATE_POPOUT_MARKET_ICON'],
};
