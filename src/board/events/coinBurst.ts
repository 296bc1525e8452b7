/** A wide burst of coins from where the wheel is. */
export const COIN_BURST = { from: { x: 360, y: 400 }, spread: [1.5, 1.7] } as const;
