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
  const conditions = conditionsOf(server.features)[flag];
  return conditions?.every((condition) => condition === true || condition(actor)) ?? false;
}

type Conditions = Partial<Record<Flag, NonNullable<NonNullable<Feature['gates']>[Flag]>[]>>;

const collected = new WeakMap<readonly Feature[], Conditions>();

/** What the features have declared, by flag. It is collected once, because every request asks about every flag. */
function conditionsOf(features: readonly Feature[]): Conditions {
  const known = collected.get(features);
  if (known) return known;
  const conditions: Conditions = {};
  for (const { gates = {} } of features) {
    for (const flag of Object.keys(gates) as Flag[]) {
      conditions[flag] ??= [];
      conditions[flag].push(gates[flag]!);
    }
  }
  collected.set(features, conditions);
  return conditions;
}

/** A player's view flags. `player.view` holds only those that a test has forced. */
export function viewOf(actor: Actor): ViewData {
  const view: Record<string, { visible: number; star?: number }> = {};
  for (const flag of Object.keys(LADDER) as Flag[]) {
    const star = LADDER[flag];
    if (starsReached(actor.player) < star) view[flag] = { visible: 0, star };
    else if (!isOpen(actor, flag)) view[flag] = { visible: 0 };
    else if (!CLIENT_DECIDES.has(flag)) view[flag] = { visible: 1 };
  }
  return { ...view, ...actor.player.view };
}
