import type { Actor } from '#server/Feature';
import { dayOf, startOfDay } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which the player was last online. */
    seen_day: number;
    /** Their last return. */
    returning: {
      /** The day on which they came back, or 0; and how many days they had been away. */
      day: number;
      away: number;
      /** Whether they have had the welcome reward, and whether their home has been swept. */
      greeted: boolean;
      swept: boolean;
      /** The recharge activity, or 0; the yuan paid since, the claimed tasks, and the day on which its page was last shown. */
      activity: number;
      paid: number;
      claimed: number[];
      shown_day: number;
      /** The last offer of a recommended gift: its goods, when it began and ends, in milliseconds, and whether it was bought. */
      gift_id: number;
      gift_start: number;
      gift_end: number;
      gift_bought: boolean;
    };
  }
}

/** An absence of this many days is welcomed. A shorter one only lets a launch link start an activity. */
const LONG_AWAY = 7;
const SHORT_AWAY = 3;
/** For how many days a return counts. */
const LENGTH = 7;
/** The activity that begins with a long absence. */
const WELCOME_ACTIVITY = 1;

export const newReturn = (day = 0, away = 0) => ({
  day,
  away,
  greeted: false,
  swept: false,
  activity: away >= LONG_AWAY ? WELCOME_ACTIVITY : 0,
  paid: 0,
  claimed: [],
  shown_day: 0,
  gift_id: 0,
  gift_start: 0,
  gift_end: 0,
  gift_bought: false,
});

/** When the current return stops counting, in milliseconds; 0 without one. */
export function endOfReturn({ server, player }: Actor): number {
  const { day } = player.returning;
  const end = startOfDay(day + LENGTH);
  return day > 0 && server.time.now() < end ? end : 0;
}

/** Whether the player has recently come back after a long time. */
export const isWelcome = (actor: Actor): boolean =>
  actor.player.returning.away >= LONG_AWAY && endOfReturn(actor) > 0;

/** Notes at a login how long the player has been away. */
export function noteReturn(actor: Actor): void {
  const { server, player } = actor;
  const today = dayOf(server.time.now());
  const away = today - player.seen_day;
  if (away >= LONG_AWAY || (away >= SHORT_AWAY && endOfReturn(actor) === 0))
    player.returning = newReturn(today, away);
  player.seen_day = today;
}
