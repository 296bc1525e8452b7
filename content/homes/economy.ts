import type { ItemName } from '../items';
import type { Area, House, Step } from '.';
import { colourSteps } from './pieces';

/** What building costs and what it brings. */

export type Amounts = { readonly [I in ItemName]?: number };

interface Terms {
  /** Coins for opening the house. */
  readonly price: number;
  readonly starsPerStep: number;
  /** The price of the house's nth step, counted from 1. */
  readonly cost: (n: number) => Amounts;
  /** The gifts for a task and for the last task of an area: two or three items each. */
  readonly gift: Amounts;
  readonly areaGift: Amounts;
  /** An area's full furniture score. */
  readonly score: number;
}

export const MANSION = 4;
/** The areas of house 3 that must be finished before each area of the mansion. The first needs none. */
export const MANSION_NEEDS = [0, 302, 304, 305] as const;

export const terms: Readonly<Record<number, Terms>> = {
  1: {
    price: 0,
    starsPerStep: 1,
    // A new player's coins pay for three steps. Each later one takes two or three wheels.
    cost: (n) => ({ coin: n <= 3 ? 100 + 80 * n : 1180 + 40 * n }),
    gift: { strength: 3, dog_food: 50 },
    // The diamonds buy the two dog bags that open the handbook.
    areaGift: { coin: 500, diamond: 30, dog_food: 60 },
    score: 100,
  },
  2: {
    price: 50_000,
    starsPerStep: 2,
    cost: (n) => ({ coin: 5000 + 4500 * n }),
    gift: { strength: 5, dog_food: 80 },
    areaGift: { coin: 8000, diamond: 20, furniture_ticket: 1 },
    score: 200,
  },
  3: {
    price: 300_000,
    starsPerStep: 3,
    cost: (n) => ({ coin: 200_000 + 5000 * n }),
    gift: { strength: 10, dog_food: 150, mansion_ticket: 1 },
    areaGift: { diamond: 40, furniture_ticket: 2, mansion_ticket: 2 },
    score: 300,
  },
  [MANSION]: {
    price: 0,
    starsPerStep: 5,
    cost: (n) => (n % 5 ? { mansion_ticket: 4 + 2 * Math.floor(n / 5) } : { adv_mansion_ticket: 1 }),
    gift: { strength: 20, mansion_ticket: 1, adv_mansion_ticket: 1 },
    areaGift: { diamond: 100, dog_ticket: 1, mansion_ticket: 2 },
    score: 500,
  },
};

/** The rewards for reaching a share of an area's full score. */
export const grades = ({ id }: House): { share: number; reward: Amounts }[] => [
  { share: 0.3, reward: { coin: 500 * id ** 3 } },
  { share: 0.6, reward: { furniture_ticket: 1 } },
  { share: 1, reward: id < 3 ? { diamond: 10 * id } : { mansion_ticket: 2 } },
];

/** The first area that a player reaches with furniture tickets unlocked. */
const FIRST_TICKET_AREA = 204;

/** The tickets that a further colour costs; undefined where it costs coins. */
export function colourTickets(house: House, area: Area, step: Step): Amounts | undefined {
  if (house.id === MANSION) return { furniture_ticket: 5, mansion_ticket: 1 };
  return area.id >= FIRST_TICKET_AREA && step === colourSteps(area)[1] ? { furniture_ticket: house.id } : undefined;
}

export const setTerms = ({ id }: House) => ({ tickets: 1 + id, stars: 2 });
