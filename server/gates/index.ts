import type { ViewData } from '#player/Views';
import type { Actor, Feature } from '../Feature';
import type { Session } from '../Session';
import type { PlayerState } from '../State';
import { CLIENT_DECIDES, type Flag, LADDER } from './ladder';

/** What each connection was last sent, as JSON. */
const lastSent = new WeakMap<Session, string>();

/** Pushes the view flags and the guide's steps whenever a request finds them changed. */
export const gates: Feature = {
  afterRequest: (session) => {
    if (!session.streams.has('common')) return;
    const update = { view: viewOf(session), guide_task: session.player.guide_task };
    const json = JSON.stringify(update);
    if (lastSent.get(session) === json) return;
    session.push('common', 'user/sync_view', update);
    session.server.state.afterSave(() => lastSent.set(session, json));
  },
};

/** The most stars that a player has ever had. What they have opened stays open when a dog takes its stars along. */
export function starsReached({ star, highest_star }: PlayerState): number {
  return Math.max(star, highest_star);
}

/** Whether a feature has declared the flag, and the player has its stars and meets its conditions. */
export function isOpen(actor: Actor, flag: Flag): boolean {
  const { server, player } = actor;
  const forced = player.view[flag];
  if (forced) return forced.visible !== 0;
  if (starsReached(player) < LADDER[flag]) return false;
  let isDeclared = false;
  for (const { gates } of server.features) {
    const condition = gates?.[flag];
    if (!condition) continue;
    if (condition !== true && !condition(actor)) return false;
    isDeclared = true;
  }
  return isDeclared;
}

/** A player's view flags. `player.view` holds only those that a test has forced. */
export function viewOf(actor: Actor): ViewData {
  const view: Record<string, { visible: number }> = {};
  for (const flag of Object.keys(LADDER) as Flag[]) {
    if (!isOpen(actor, flag)) view[flag] = { visible: 0 };
    else if (!CLIENT_DECIDES.has(flag)) view[flag] = { visible: 1 };
  }
  return { ...view, ...actor.player.view };
}
