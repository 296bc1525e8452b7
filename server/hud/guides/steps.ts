import type { Tables } from '#config/Tables';
import { GuideTaskStatus } from '#hud/guide/enums';
import type { GuideTaskRow } from '#hud/guide/guideTasks';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';

/** When the server leads a player through a guide. */
export interface GuideRule {
  isDue(actor: Actor): boolean;
  /** The player has outgrown the guide: its remaining steps count as done, so that nothing stays locked behind them. */
  isOver(actor: Actor): boolean;
}

/** A server without these tables has no tutorial. */
export function guideTable<N extends 'guide/task' | 'guide/item'>(server: GameServer, name: N): Tables[N] {
  return (server.tables.get(name)?.content ?? {}) as Tables[N];
}

export const isStepDone = ({ player }: Actor, guideId: number): boolean =>
  player.guide_task[guideId]?.status === GuideTaskStatus.FINISH;

/** Opens the next step of every guide that is due. */
export function openSteps(actor: Actor): void {
  const { server, player } = actor;
  const left = (Object.values(guideTable(server, 'guide/task')) as GuideTaskRow[]).filter(
    ({ iGuideId }) => !isStepDone(actor, iGuideId),
  );
  for (const [mainId, rule] of server.features.flatMap(({ guides }) => Object.entries(guides ?? {}))) {
    const steps = left.filter(({ iMainId }) => iMainId === Number(mainId)).map(({ iGuideId }) => iGuideId);
    const [next] = steps;
    if (next === undefined) continue;
    if (rule.isOver(actor))
      for (const id of steps) player.guide_task[id] = { status: GuideTaskStatus.FINISH };
    else if (!player.guide_task[next] && rule.isDue(actor))
      player.guide_task[next] = { status: GuideTaskStatus.START };
  }
}
