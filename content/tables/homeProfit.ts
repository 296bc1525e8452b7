import { rewards } from '../rewards';

export default {
  /** The reward that each finished house pays once a day. */
  'home/day_reward': { 1: 61491, 2: 61492, 3: 61493, 4: 61494 },
  /** The gift for opening each mansion. */
  'home/mansion_gift': { 4: 61499 },
  ...rewards({
    61491: { coin: 5000, furniture_ticket: 1 },
    61492: { coin: 15_000, furniture_ticket: 1, mansion_ticket: 1 },
    61493: { coin: 30_000, furniture_ticket: 1, mansion_ticket: 2 },
    61494: { coin: 50_000, diamond: 10, adv_mansion_ticket: 1 },
    61499: { coin: 50_000, mansion_ticket: 5, adv_mansion_ticket: 1 },
  }),
};
