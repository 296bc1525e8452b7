import type { GameServer } from '../GameServer';
import { CALENDAR } from './calendar';
import { DAY, HOUR, startOfWeek, weekOf } from './days';

declare module '../State' {
  interface WorldState {
    /** All phases that ended up to this time have been settled. 0 in a new world. */
    settled_until: number;
  }
}

export type SeasonName = keyof typeof CALENDAR;
export type Phase<N extends SeasonName> = (typeof CALENDAR)[N]['phases'][number][0] | 'OVER';

/** A season of a competition, and the phase that it is in. All times are in milliseconds. */
export interface Season<N extends SeasonName = SeasonName> {
  readonly name: N;
  /** Each season's number is one higher than the last one's. */
  readonly number: number;
  readonly start: number;
  /** When its last phase ends. */
  readonly end: number;
  /** When the next season begins. */
  readonly next: number;
  readonly phase: Phase<N>;
  readonly phaseStart: number;
  readonly phaseEnd: number;
}

/** What a feature does when a phase ends, by competition. `season` is in the phase that is ending. */
export type PhaseEnds = {
  readonly [N in SeasonName]?: (server: GameServer, season: Season<N>) => void;
};

export function seasonAt<N extends SeasonName>(name: N, time: number): Season<N> {
  const { starts } = CALENDAR[name];
  const begun = starts.filter((weekday) => startOfWeek(weekOf(time)) + weekday * DAY <= time).length;
  const number = weekOf(time) * starts.length + begun - 1;
  const phases = phasesOf(name, number);
  return phases.find(({ phaseEnd }) => time < phaseEnd)!;
}

/**
 * The time that competitions go by. It stops just before a phase's end until that is settled: a handler may run a moment
 * after the end that its player's `catchUp` came before, and what settles an end still sees the phase as running.
 */
export function seasonNow({ state, time }: GameServer): number {
  const { settled_until } = state.world;
  return settled_until === 0 ? time.now() : Math.min(time.now(), nextHour(settled_until) - 1);
}

const settling = new WeakSet<GameServer>();

/** Settles each phase that has ended since the last request, in order. */
export function settleSeasons(server: GameServer): void {
  const { world } = server.state;
  const now = server.time.now();
  if (now < nextHour(world.settled_until) || settling.has(server)) return;
  settling.add(server);
  try {
    for (const season of endedPhases(world.settled_until, now)) {
      world.settled_until = season.phaseEnd - 1;
      for (const { phaseEnds } of server.features) {
        const settle = phaseEnds?.[season.name] as ((server: GameServer, season: Season) => void) | undefined;
        // A failure must not stop the others: otherwise every later request would fail.
        if (settle) server.attempt(`the end of ${season.name}/${season.phase}`, () => settle(server, season));
      }
    }
    world.settled_until = now;
  } finally {
    settling.delete(server);
  }
}

/**
 * The phases that ended after `last` and up to `now`, the earliest first. Seasons that passed without any request are left
 * out, since nobody took part in them. The current one makes up its past phases, also in a new world.
 */
function endedPhases(last: number, now: number): Season[] {
  const names = Object.keys(CALENDAR) as SeasonName[];
  const ended = names.flatMap((name) => {
    const numbers = new Set([last || now, now].map((time) => seasonAt(name, time).number));
    return [...numbers].flatMap((number) => phasesOf(name, number));
  });
  return ended
    .filter(({ phase, phaseEnd }) => phase !== 'OVER' && last < phaseEnd && phaseEnd <= now)
    .sort((a, b) => a.phaseEnd - b.phaseEnd);
}

function phasesOf<N extends SeasonName>(name: N, number: number): Season<N>[] {
  const [start, next] = [startOf(name, number), startOf(name, number + 1)];
  const { phases } = CALENDAR[name];
  const end = start + phases.reduce((sum, [, hours]) => sum + hours, 0) * HOUR;
  let phaseStart = start;
  const seasons = phases.map(([phase, hours]) => {
    const season = { name, number, start, end, next, phase, phaseStart, phaseEnd: phaseStart + hours * HOUR };
    phaseStart = season.phaseEnd;
    return season as Season<N>;
  });
  return [...seasons, { name, number, start, end, next, phase: 'OVER', phaseStart: end, phaseEnd: next }];
}

function startOf(name: SeasonName, number: number): number {
  const { starts } = CALENDAR[name];
  const week = Math.floor(number / starts.length);
  return startOfWeek(week) + starts[number - week * starts.length]! * DAY;
}

function nextHour(time: number): number {
  return (Math.floor(time / HOUR) + 1) * HOUR;
}
