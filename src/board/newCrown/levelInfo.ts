import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is a copy of the record. */
    UPDATE_NCROWN_LEVEL_INFO: NCrownLevelInfo;
    /** The main level has risen to this one. Sent before the record that contains it. */
    NCROWN_MAIN_LEVEL_UP: number;
    /** An event has won this many main levels. The record includes them. */
    EVENT_SUPER_DAMAGE_SKIP_LEVEL: number;
  }
}

/** Where the player is on the level board. */
export interface NCrownLevelInfo {
  /** 0 until the first turn has loaded. */
  main_level_id: number;
  sub_level_count: number;
  cur_sub_level: number;
  rule: string;
  version: string;
  /** Main levels won in the lottery that the HUD hasn't shown yet. */
  pass_lottery_level: number;
}

export const ncrownLevelInfo = perPlayer<NCrownLevelInfo>(() => ({
  main_level_id: 0,
  sub_level_count: 0,
  cur_sub_level: 0,
  rule: '',
  version: '00',
  pass_lottery_level: 0,
}));

export function setNCrownLevelInfo(level: Omit<NCrownLevelInfo, 'pass_lottery_level'>): void {
  const info = ncrownLevelInfo();
  const hasRisen = info.main_level_id > 0 && level.main_level_id > info.main_level_id;
  Object.assign(info, level);
  if (hasRisen) notify('NCROWN_MAIN_LEVEL_UP', level.main_level_id);
  notify('UPDATE_NCROWN_LEVEL_INFO', { ...info });
}

export function skipMainLevels(levels: number): void {
  ncrownLevelInfo().main_level_id += levels;
  notify('EVENT_SUPER_DAMAGE_SKIP_LEVEL', levels);
}

export function setNCrownLevelInfoLotteryLevel(levels: number): void {
  ncrownLevelInfo().pass_lottery_level = levels;
}
