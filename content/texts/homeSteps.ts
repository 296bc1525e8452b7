import { conditionId, houses, stepsOf, tipId } from '../homes';
import { MANSION_NEEDS } from '../homes/economy';
import type { Texts } from '../Words';

const tips = houses.flatMap(({ areas }) => areas.flatMap(stepsOf)).map((step) => [tipId(step), step.tip]);
const needed = houses
  .flatMap(({ areas }) => areas)
  .filter(({ id }) => MANSION_NEEDS.some((need) => need === id));
const conditions = needed.map(({ id, name }) => [
  conditionId(id),
  { cn: `完成${name.cn}的装修`, en: `Finish the ${name.en.toLowerCase()}` },
]);

/** What each building step does, and which areas must be finished before the mansion's next one. */
export default Object.fromEntries([...tips, ...conditions]) as Texts;
