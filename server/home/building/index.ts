import type { Actor, Feature, Handlers } from '#server/Feature';
import { mergeUnique } from '#server/mergeUnique';
import { allSteps, buildUpTo, starsOf } from './buildUpTo';
import { repairHandlers } from './damage';
import { houseHandlers } from './houses';
import { lookHandlers } from './looks';
import { newHome } from './state';
import { taskHandlers } from './tasks';

/** The part of an ordinary player's stars that comes from steps; the rest is from colours, dogs and travel. */
const STARS_FROM_STEPS = 0.77;

/** The players' homes: their tasks, furniture and houses. */
export const building: Feature = {
  newPlayer: () => ({ home: newHome() }),

  gates: { home: true, dotask: true, suite: true },

  handlers: mergeUnique<Handlers>('request', [houseHandlers, taskHandlers, lookHandlers, repairHandlers]),

  neighbours: { home: furnishNeighbour },
};

/** Builds a neighbour's home as far as their stars suggest, in colours of their own. */
function furnishNeighbour(neighbour: Actor): void {
  const { server, player } = neighbour;
  let stars = Math.ceil(player.star * STARS_FROM_STEPS);
  const nextStep = allSteps(server).find((step) => {
    stars -= starsOf(server, step);
    return stars < 0;
  });
  buildUpTo(neighbour, nextStep);
  for (const look of Object.values(player.home.looks)) {
    const color = server.random.int(0, 2);
    Object.assign(look!, { color, paid_color: [color] });
  }
}
