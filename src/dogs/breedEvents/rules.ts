import type { Rows, Tables } from '#config/Tables';
import { PetQualificationScoreType as Grade } from '../model/enums';
import { isSameKind } from '../model/rules';
import type { Kind } from '../model/wire';
import { BreedEventType, type RunningEvent, type S2CSuperBreedInfo } from './wire';

interface EventArgs {
  /** How long an event runs, and the time from its start to the next one. */
  STILL_HOURS: number;
  INTERVAL_HOURS: number;
  /** The dog food for one try, by target grade. */
  COST_BY_TARGET: Readonly<Record<number, number>>;
}

/** By the event's level: the chance of any of its grades, in ten-thousandths. */
type Levels = Rows<{ iTotalPr: number }>;
/** By the lower parent's grade: each grade's share of that chance, in ten-thousandths. The digit counts its letters S. */
type Shares = Rows<{ [column: `iPrScaleS${number}`]: number }>;

declare module '#config/Tables' {
  interface Tables {
    'super_breed_pet/args': EventArgs;
    'super_breed_pet/probability': Levels;
    'super_breed_pet/probability_show': Shares;
    /** `FINAL_BREED_OPEN` dogs of grade SSSSS or better open the final breed. */
    'final_breed_pet/args': EventArgs & { FINAL_BREED_OPEN: number };
    'final_breed_pet/probability': Levels;
    'final_breed_pet/probability_show': Shares;
  }
}

/** Each event's folder of tables, and the grades whose odds it shows. */
export const BREED_EVENTS = {
  [BreedEventType.SUPER]: {
    tables: 'super_breed_pet',
    grades: [Grade.SS, Grade.SSS, Grade.SSSS, Grade.SSSSS],
  },
  [BreedEventType.FINAL]: {
    tables: 'final_breed_pet',
    grades: [Grade.SSS, Grade.SSSS, Grade.SSSSS, Grade.SSSSSS],
  },
} as const;

type EventTable = `${'super' | 'final'}_breed_pet/${'args' | 'probability' | 'probability_show'}`;
/** Reads a table of the client or of the server. */
export type ReadTable = <N extends EventTable>(name: N) => Tables[N] | null | undefined;

export interface Offspring {
  evaluate: number;
  /** From 0 to 1. */
  probability: number;
  /** -1 if the parents' kinds differ. */
  dogType: Kind;
}

/** When an event ends, in milliseconds. */
export function deadlineOf(read: ReadTable, { cur_type, t_cur_trigger }: S2CSuperBreedInfo): number {
  return (t_cur_trigger + 3600 * (read(`${BREED_EVENTS[cur_type].tables}/args`)?.STILL_HOURS ?? 0)) * 1000;
}

export function isRunning(
  read: ReadTable,
  event: S2CSuperBreedInfo | undefined,
  now: number,
): event is RunningEvent {
  return !!event?.cur_breed_info && deadlineOf(read, event) > now;
}

/** The odds of the event's four grades, to a tenth of a percent: rounded down at level 1, and up above it. */
export function calcChildrenProbability(
  read: ReadTable,
  event: RunningEvent,
  level = event.cur_level,
): Offspring[] {
  const { tables, grades } = BREED_EVENTS[event.cur_type];
  const [left, right] = event.cur_breed_info.parent_info;
  const total = read(`${tables}/probability`)?.[level]?.iTotalPr ?? 0;
  const shares = read(`${tables}/probability_show`)?.[Math.min(left.evaluate, right.evaluate)];
  const round = level === 1 ? Math.floor : Math.ceil;
  return grades.map((evaluate) => {
    const exact = (total * (shares?.[`iPrScaleS${evaluate - Grade.A}`] ?? 0)) / 10_000 / 10_000;
    const probability = round(Math.max(0, exact) * 1000) / 1000;
    return { evaluate, probability, dogType: isSameKind(left.type, right.type) ? left.type : -1 };
  });
}

/** The target to which the final breed can be switched. */
export function getCanChangeEvaluate(target: number): number {
  return target === Grade.SSSS ? Grade.SSS : Grade.SSSS;
}
