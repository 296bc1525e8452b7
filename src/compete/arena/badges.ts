import { RedPointType } from '#hud/badges/enums';

/** What the arena's buttons remind the player of. */
export const ARENA_BADGES = [
  RedPointType.ARENA_RECORD,
  RedPointType.ARENA_DEFENSE,
  RedPointType.ARENA_SEED_USER,
  RedPointType.ARENA_DAY_REWARD,
];

/** They count only while the player can enter the championship. */
export const PEAK_BADGES = [RedPointType.PEAK_ARENA, RedPointType.PEAK_ARENA_DEFENSE];
