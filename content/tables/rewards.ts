import { rewards } from '../rewards';

/** Rewards that belong to no single feature. */
export default rewards({
  807: { strength: 10 },
  2908: { coin: 100_000, dog_food: 100, diamond: 50, dog_ticket: 1 },
  3001: { coin: 10_000, strength: 5 },
  3002: { coin: 10_000, strength: 20, dog_food: 50 },
});
