/** The lotteries with a daily limit, and the constants that hold their limits. */
export const DRAW_LIMITS = {
  SecretGift: 'SOUVENIR_OPEN_DAY',
  DogClothes: 'DOG_CLOTHING_OPEN_DAY',
  GoldenDog: 'DOG_GOLD_OPEN_DAY',
  DogAccessory: 'DOG_ACCESSORIES_OPEN_DAY',
  DogToy: 'DOG_TOYS_OPEN_DAY',
} as const;
export type GambleKind = keyof typeof DRAW_LIMITS;

/** How often each lottery has been played today. */
export type GambleCounts = Readonly<Record<string, { cnt: number }>>;

declare module '#net/Requests' {
  interface Pushes {
    'gamble_auth/counts': GambleCounts;
  }
}
