import type { RedPoint } from '#player/Badges';
import { listOf, text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import type { Session } from '#server/Session';

declare module '#server/State' {
  interface PlayerState {
    /** When the player last reported each badge as seen, in milliseconds. */
    badges_seen: Record<string, number>;
  }
}

/** For each connection, the badges that it has requested, and the state that it was last sent. */
const watched = new WeakMap<Session, Map<string, string>>();

/** Computes badges with the rules of their features, and pushes those that change. */
export const badges: Feature = {
  newPlayer: () => ({ badges_seen: {} }),

  handlers: {
    'red_point/multi_get_red_point': ({ type_list }, session) => {
      const red_point_result: Record<string, RedPoint> = {};
      for (const key of listOf(type_list, (key) => text(key))) {
        const record = badgeOf(session, key);
        if (!record) continue;
        red_point_result[key] = record;
        remember(session, key, record);
      }
      return { red_point_result };
    },

    'red_point/cancel_red_point': ({ type }, session) => {
      if (badgeOf(session, text(type))) session.player.badges_seen[type] = session.server.time.now();
      return { type, status: badgeOf(session, type)?.status ?? 0 };
    },
  },

  afterRequest: (session) => {
    if (!session.streams.has('common')) return;
    for (const [type, sent] of watched.get(session) ?? []) {
      const record = badgeOf(session, type)!;
      if (stateOf(record) === sent) continue;
      session.push('common', 'red_point/get_red_point_by_type', { ...record, type });
      remember(session, type, record);
    }
  },
};

/** Undefined for a key that no feature declares. */
export function badgeOf(actor: Actor, key: string): RedPoint | undefined {
  const owner = actor.server.features.find(({ badges = {} }) => Object.hasOwn(badges, key));
  const result = owner?.badges?.[key]?.(actor, actor.player.badges_seen[key] ?? 0);
  return typeof result === 'boolean' ? { status: result ? 1 : 0 } : result;
}

function remember(session: Session, key: string, record: RedPoint): void {
  const states = watched.get(session) ?? new Map<string, string>();
  watched.set(session, states);
  session.server.state.afterSave(() => states.set(key, stateOf(record)));
}

/** Leaves out `recheck_time`, which counts down without anything changing. */
const stateOf = ({ status, cur_data }: RedPoint): string => JSON.stringify([status, cur_data]);
