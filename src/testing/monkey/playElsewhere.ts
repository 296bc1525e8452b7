import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import type { TestGame } from '../testConnection';

/** What takes more patience than the monkey has. */
const FEATS: readonly ((player: PlayerState, today: number) => void)[] = [
  // The boss of the dogs' adventure has won twice: another fight takes a ticket.
  ({ dog_adventure }) => Object.assign(dog_adventure, { explored: 10, fights: 2, isBeaten: true }),
  // Ten refreshes of the shop have earned a free marble.
  ({ marble_shop }) => Object.assign(marble_shop, { counted: 10 }),
  // With seven marbles, the shop will sell a new donut.
  (player) => {
    const six = [10_001, 10_002, 10_003, 10_006, 10_007, 10_008];
    player.marble_handbook = [...new Set([...player.marble_handbook, ...six])];
  },
  // Five walks in a day have earned a gift.
  ({ walking_dog: walks }, day) =>
    Object.assign(walks, { day, day_cnt: 5, total: walks.total + 5, claimed: [] }),
];

/** Lets the player get on in some of the games, as if on another phone. */
export function playElsewhere({ server, player }: TestGame): void {
  const { random, time } = server!;
  for (const achieve of FEATS) if (random.chance(0.5)) achieve(player, dayOf(time.now()));
}
