/** The frames of the settlement's entry at which the dog appears, its grade starts to climb, and the grade is stamped. */
export const SETTLEMENT_FRAMES = { APPEAR: 110, CLIMB: 134, STAMP: 226 } as const;
