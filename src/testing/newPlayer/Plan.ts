import { clock } from '#engine';

export const YARD_ERRANDS = [
  'coins',
  'bank',
  'dogShop',
  'mating',
  'newBreed',
  'goals',
  'handbook',
  'visit',
  'arena',
] as const;
const ERRANDS = [
  ...YARD_ERRANDS,
  'order',
  'donut',
  'bonus',
  'activities',
  'tournament',
  'meal',
  'travel',
  'areaTravel',
  'colour',
  'set',
  'letter',
  'putOff',
] as const;

/** Something that the player does now and then, besides throwing and building. */
type Errand = (typeof ERRANDS)[number];

/** How often the errands come round again during a long visit. */
const ROUND_MS = 12 * 60_000;

/** What the player has in mind. */
export class Plan {
  /** The coins that the next building step or house was seen to cost. */
  price = 0;
  wheelsThrown = 0;
  /** How many more wheels they want to throw on this visit. */
  wheelsLeft = 0;
  /** Whether they are ready to leave. */
  isDone = false;
  /** The task list's rows that lead to other houses, and that have been followed in this round. */
  readonly seen = new Set<string>();
  private errands = new Set<Errand>();
  private nextRound = 0;

  startVisit(wheels: number): void {
    this.wheelsLeft = wheels;
    this.isDone = false;
    this.nextRound = 0;
  }

  renewErrands(): void {
    if (clock.now < this.nextRound || this.wheelsLeft <= 0) return;
    this.nextRound = clock.now + ROUND_MS;
    this.errands = new Set(ERRANDS);
    this.price = 0;
    this.seen.clear();
  }

  isDue(...errands: Errand[]): boolean {
    return errands.some((errand) => this.errands.has(errand));
  }

  /** Whether an errand is due. It then counts as done, whatever comes of it. */
  take(errand: Errand): boolean {
    return this.errands.delete(errand);
  }
}
