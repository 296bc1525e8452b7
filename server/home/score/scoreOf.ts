import { houseOfArea } from '#home/data/rules';
import { maxScore } from '#home/score/rules';
import type { Actor } from '#server/Feature';
import { changesOf } from '../building/positions';
import { lastHouse, stepsOf, tasksOf } from '../building/progress';

/** The percentage of an area's score that its steps bring. The rest is for further colours. */
const STEPS_PERCENT = 60;
const FURTHER_COLORS = ['_a', '_b'];

/** An area's furniture score. A piece of a set counts as much as a colour, so there is more than one way to the top. */
export function scoreOf({ server, player }: Actor, areaId: number): number {
  const steps = tasksOf(server, areaId).flatMap((taskId) => stepsOf(server, taskId));
  const built = steps.filter((step) => player.home.steps.includes(step)).length / steps.length;
  let [offered, owned] = [0, 0];
  for (const [prefix, { level }] of steps.flatMap((step) => changesOf(server, step))) {
    const look = player.home.looks[prefix];
    offered += FURTHER_COLORS.filter(
      (suffix) => server.table('home/task_pos')[`${prefix}_${level}${suffix}`],
    ).length;
    if (look) owned += Math.max(0, look.paid_color.length - 1) + look.paid_set.length;
  }
  const dressed = offered > 0 ? Math.min(1, owned / offered) : built;
  const max = maxScore(houseOfArea(areaId), lastHouse(server));
  return Math.floor((max * (STEPS_PERCENT * built + (100 - STEPS_PERCENT) * dressed)) / 100);
}
