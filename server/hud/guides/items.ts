/*
 * Leads a player through per-item guides, whose step lists come from `guide/item`, keyed by item
 * type. `pushItemGuides` offers step 0 while it is unfinished; the start handler looks up a step
 * by its index, and the finish handler marks it in `guide_task`, which `isStepDone` reads so that
 * the step isn't offered again.
 */
import { GuideTaskStatus, ItemGuideState } from '#hud/guide/enums';
import { whole } from '#server/check';
import type { Handlers } from '#server/Feature';
import { amountOf } from '#server/player/inventory';
import type { Session } from '#server/Session';
import { guideTable, isStepDone } from './steps';

/** The item types whose guide each connection has been sent. */
const pushed = new WeakMap<Session, Set<number>>();

/** Pushes the first step for each item that the player has but doesn't know yet. */
export function pushItemGuides(session: Session): void {
  const { server, player } = session;
  if (!session.streams.has('common')) return;
  const sent = pushed.get(session) ?? new Set();
  pushed.set(session, sent);
  for (const [type, steps] of Object.entries(guideTable(server, 'guide/item'))) {
    const [item_type, guide_id] = [Number(type), steps![0]!];
    if (sent.has(item_type) || isStepDone(session, guide_id) || amountOf(server, player, item_type) === 0)
      continue;
    session.push('common', 'guide/first_obtain_item', { guide_id, guide_index: 0, item_type });
    // The type is recorded in the callback given to `afterSave`, not right after the push. Until
    // that callback runs, another call can push the same item again.
    server.state.afterSave(() => sent.add(item_type));
  }
}

export const itemGuideHandlers: Handlers = {
  'guide/start_item_guide': ({ guide_index, item_type }, session) => {
    const guide_id = guideTable(session.server, 'guide/item')[whole(item_type)]?.[whole(guide_index)];
    if (guide_id === undefined || isStepDone(session, guide_id)) return { state: ItemGuideState.NOTHING };
    return { state: ItemGuideState.SHOW, guide_id, guide_index, item_type };
  },

  'guide/finish_item_guide': ({ guide_id }, { server, player }) => {
    // An id in no item's list changes nothing, though the reply is the same.
    const isItemStep = Object.values(guideTable(server, 'guide/item')).flat().includes(whole(guide_id));
    if (isItemStep) player.guide_task[guide_id] = { status: GuideTaskStatus.FINISH };
    return {};
  },
};
