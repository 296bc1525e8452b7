import type { LevelCommitted } from '#board/newCrown/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';

declare module '#server/State' {
  interface PlayerState {
    levels: {
      main: number;
      /** The sub-level in play, from 1. */
      sub: number;
      /** Main levels that an event has won. The next query announces and applies them. */
      skipped: number;
    };
    /** The reply to the last finished turn, for a repeated commit. */
    level_result: LevelCommitted | null;
  }
}

/** The table row that applies to a main level. */
export function levelRow(server: GameServer, main: number) {
  return server.table('crown/levels').findLast(({ iFromLevel }) => iFromLevel <= main)!;
}

/** Moves on to the next sub-level. After a main level's last one, gives and returns its rewards. */
export function passSubLevel({ server, player }: Actor) {
  const { levels } = player;
  const { iSubLevels, iReward, iLotteryEvery } = levelRow(server, levels.main);
  if (++levels.sub <= iSubLevels) return { lottery: [], pass_reward_list: [] };
  const hasLottery = levels.main % iLotteryEvery === 0;
  levels.main++;
  levels.sub = 1;
  return {
    lottery: hasLottery ? give(server, player, [{ type: T.QUICK_PASSLEVEL_LOTTERY_ITEM, amount: 1 }]) : [],
    pass_reward_list: give(server, player, iReward),
  };
}
