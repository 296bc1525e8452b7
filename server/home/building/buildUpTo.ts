import { areaOfTask, houseOfTask, isMansionTask, parseItems, taskOfStep } from '#home/data/rules';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { lookOf } from './looks';
import { changesOf } from './positions';
import { areasOf, startTask, stepsOf, tasksOf } from './progress';
import { finishStep } from './tasks';

/** Every step of every house, in the order of the tables. */
export function allSteps(server: GameServer): number[] {
  return Object.keys(server.table('home/house'))
    .flatMap((houseId) => areasOf(server, Number(houseId)))
    .flatMap((areaId) => tasksOf(server, areaId))
    .flatMap((taskId) => stepsOf(server, taskId));
}

/**
 * Builds a new home free of charge until `nextStep` is the one to do next; without it, to the very end. Gifts count as
 * claimed and first colours as chosen. Returns the stars that the steps are worth, without giving them.
 */
export function buildUpTo(actor: Actor, nextStep?: number): number {
  const { server, player } = actor;
  let stars = 0;
  for (const step of allSteps(server)) {
    const taskId = taskOfStep(step);
    moveTo(actor, taskId);
    if (step === nextStep) break;
    finishStep(actor, step);
    stars += starsOf(server, step);
    for (const [prefix] of changesOf(server, step)) {
      if (server.table('home/color_pos')[prefix]) lookOf(player, prefix).paid_color = [0];
    }
    if (step === stepsOf(server, taskId).at(-1)) player.home.claimed.push(taskId);
  }
  return stars;
}

export function starsOf(server: GameServer, step: number): number {
  return parseItems(server.table('home/sub_task')[step]!.cReward)[0]?.amount ?? 0;
}

function moveTo({ player }: Actor, taskId: number): void {
  const { houses, areas, seen } = player.home;
  const [houseId, areaId] = [houseOfTask(taskId), areaOfTask(taskId)];
  if (isMansionTask(taskId)) seen.letter = seen.mansion = true;
  else if (!houses.includes(houseId)) houses.push(houseId);
  if (houses.length > 1) seen.second_house = true;
  if (!areas.includes(areaId)) areas.push(areaId);
  startTask(player, taskId);
}
