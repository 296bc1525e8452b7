import { conditionId, houses, stepsOf, tipId } from '../homes';
import { MANSION } from '../homes/economy';
import type { Texts } from '../Words';

const tips = houses.flatMap(({ areas }) => areas.flatMap(stepsOf)).map((step) => [tipId(step), step.tip]);
const conditions = houses[MANSION - 1]!.areas.map(({ id, name }) => [
  conditionId(id),
  { cn: `完成${name.cn}的装修`, en: `Finish the ${name.en.toLowerCase()}` },
]);

/** What each building step does, and which area of the mansion must be finished before the next. */
export default Object.fromEntries([...tips, ...conditions]) as Texts;
