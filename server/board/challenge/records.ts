import { milestonesOf } from '#board/crown/wire';
import type { Actor } from '#server/Feature';
import { give } from '#server/player/inventory';
import { dayOf, weekOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The highest levels passed in the crown challenge. */
    challenge_best: {
      ever: number;
      day: number;
      today: number;
      week: number;
      this_week: number;
      /** The record at the start of the day. */
      before_today: number;
    };
  }
}

export const noRecords = () => ({ ever: 0, day: 0, today: 0, week: 0, this_week: 0, before_today: 0 });

/** Starts a new day's and a new week's records. */
export function expireRecords({ server, player }: Actor): void {
  const best = player.challenge_best;
  const now = server.time.now();
  if (best.day !== dayOf(now)) Object.assign(best, { day: dayOf(now), today: 0, before_today: best.ever });
  if (best.week !== weekOf(now)) Object.assign(best, { week: weekOf(now), this_week: 0 });
}

/** The week's best level, also of a player who hasn't been online this week. */
export function weekBest({ server, player: { challenge_best: best } }: Actor): number {
  return best.week === weekOf(server.time.now()) ? best.this_week : 0;
}

/** The level that earns today's record reward: the player's earlier record, but beyond the last milestone. */
export function awardLevel({ server, player }: Actor): number {
  return Math.max(
    player.challenge_best.before_today,
    ...milestonesOf(server.table('crown/reward_info')).map((level) => level + 1),
  );
}

/** Records a passed level, and gives each reward that the day's best level has reached with it. */
export function recordLevel(actor: Actor, level: number): void {
  const { server, player } = actor;
  const best = player.challenge_best;
  const rewards = server.table('crown/reward_info');
  const reached = (at: number) => at > best.today && at <= level;
  for (const milestone of milestonesOf(rewards).filter(reached)) give(server, player, rewards[milestone]!);
  if (reached(awardLevel(actor))) give(server, player, rewards[0]!);
  for (const span of ['ever', 'today', 'this_week'] as const) best[span] = Math.max(best[span], level);
}
