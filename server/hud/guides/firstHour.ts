import { isCleared } from '#server/board/rotary/reward';
import { adultsOf } from '#server/dogs/kennel/dogs';
import type { Actor } from '#server/Feature';
import { isOpen, starsReached } from '#server/gates/index';
import { type GuideRule, isStepDone } from './steps';

const hasStars = (star: number) => (actor: Actor) => starsReached(actor.player) >= star;
const hasYard = (actor: Actor) => isOpen(actor, 'pet_backyard');
/** By now the player knows the yard, with or without its guides. */
const knowsYard = hasStars(60);
/** The parents are resting now, so the guide would lead to a list from which no dog can be chosen. */
const hasMatedUnaided = (actor: Actor) =>
  !isStepDone(actor, 10022) && actor.player.dogs.some(({ last_mate_time }) => last_mate_time > 0);
const hasJustClearedWheel = ({ server, player: { box } }: Actor) =>
  box?.reward !== undefined && isCleared(server, box);
/** Enough for the fourth building step. */
const COINS_TO_BUILD = 1340;
/** The way home is best shown after a success, but whoever never has one is led there too. */
const hasEarnedEnough = (actor: Actor) =>
  actor.player.coin >= (hasJustClearedWheel(actor) ? COINS_TO_BUILD : 2 * COINS_TO_BUILD);

/** The guides of content/tables/firstGuides.ts, by main id. */
export const firstHour: Readonly<Record<number, GuideRule>> = {
  1: { isDue: () => true, isOver: hasStars(3) },
  2: {
    isDue: (actor) => isOpen(actor, 'rotary') && actor.player.home.claimed.length > 0,
    isOver: (actor) => isStepDone(actor, 10008) || hasStars(8)(actor),
  },
  3: { isDue: () => true, isOver: hasStars(8) },
  4: {
    isDue: (actor) => isStepDone(actor, 10008) && hasStars(3)(actor) && hasEarnedEnough(actor),
    isOver: hasStars(5),
  },
  14: { isDue: hasYard, isOver: (actor) => isStepDone(actor, 10017) || knowsYard(actor) },
  15: { isDue: hasYard, isOver: (actor) => isStepDone(actor, 10020) || knowsYard(actor) },
  16: {
    isDue: (actor) => hasYard(actor) && adultsOf(actor.player).length >= 2,
    isOver: (actor) => isStepDone(actor, 10025) || hasMatedUnaided(actor) || knowsYard(actor),
  },
  17: { isDue: (actor) => isStepDone(actor, 10023), isOver: knowsYard },
};
