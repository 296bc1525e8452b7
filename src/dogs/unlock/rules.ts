/** Every kind of the game. */
export const ALL_KINDS = Array.from({ length: 10 }, (_, i) => String(1001 + i));

/** The kinds that every player has unlocked. */
export const STARTING_KINDS = ['1001', '1002', '1003', '1004'] as const;

/** What a player needs for their n-th kind. */
export interface UnlockCondition {
  iTimeOfUnlock: number;
  iPlayDays: number;
  /** The worth of all adults, in units of 10,000. */
  iPetPrice: number;
}

export const worthNeeded = ({ iPetPrice }: UnlockCondition): number => iPetPrice * 10_000;

export function meetsCondition(condition: UnlockCondition, playDays: number, worth: number): boolean {
  return playDays >= condition.iPlayDays && worth >= worthNeeded(condition);
}
