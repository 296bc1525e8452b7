import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';

/** A temporary buff, such as the perk of a high leaderboard rank. */
export interface TimedBuff {
  /** Eight digits. */
  sub_id: number;
  /** Server seconds. */
  expire_date: number;
}

/** The player's timed buffs. Those of the monthly card are kept with the card. */
export class UserBuffMgr {
  static readonly getInstance = perPlayer(() => new UserBuffMgr());

  buff_data: TimedBuff[] = [];

  has_buff(id: string | number): boolean {
    const now = Now() / 1000;
    return this.buff_data.some(({ sub_id, expire_date }) => sub_id === Number(id) && expire_date > now);
  }
}
