/** Days of the week. */
const [MON, TUE, WED, THU, FRI, SAT, SUN] = [0, 1, 2, 3, 4, 5, 6] as const;
const DAY = 24;
const WEEK = 7 * DAY;

interface Cycle {
  /** The weekdays on which a season begins, at midnight. */
  readonly starts: readonly number[];
  /** The phases of a season in order, each with its length in hours. */
  readonly phases: readonly (readonly [name: string, hours: number])[];
}

/**
 * When each competition takes place, in UTC+8. From the end of a season's last phase until the next season begins, it is
 * `OVER`.
 */
export const CALENDAR = {
  day: { starts: [MON, TUE, WED, THU, FRI, SAT, SUN], phases: [['RUNNING', DAY]] },
  week: { starts: [MON], phases: [['RUNNING', WEEK]] },
  walks: { starts: [MON], phases: [['RUNNING', WEEK]] },

  family_welfare: { starts: [MON, TUE, WED, THU, FRI, SAT, SUN], phases: [['RUNNING', DAY]] },
  family_gifts: { starts: [MON], phases: [['RUNNING', WEEK]] },
  family_battle: {
    starts: [MON, WED, FRI],
    phases: [
      ['PREPARE', DAY],
      ['FIGHTING', 22],
      ['FIGHTING_END', 2],
    ],
  },
  peak_family_battle: {
    starts: [SUN],
    phases: [
      ['PREPARE', 10],
      ['FIGHTING', 12],
      ['FIGHTING_END', 2],
    ],
  },
  star_tournament: { starts: [MON], phases: [['RUNNING', 2 * DAY + 22]] },
  family_tournament: { starts: [THU], phases: [['RUNNING', 3 * DAY + 22]] },

  /** A phase for each day, since each midnight adds to the scores. */
  arena: {
    starts: [FRI],
    phases: [
      ['RUNNING', DAY],
      ['RUNNING', DAY],
      ['RUNNING', DAY],
      ['RUNNING', DAY],
      ['RUNNING', DAY],
      ['RUNNING', DAY],
      ['RUNNING', 22],
    ],
  },
  peak_championship: {
    starts: [MON],
    phases: [
      ['INIT', 10],
      ['GROUP', 14],
      ['TOP64', DAY],
      ['TOP32', DAY],
      ['TOP16', DAY],
      ['TOP8', DAY],
      ['TOP4', DAY],
      ['TOP2', 22],
      ['FINISH', 1],
      ['NONE', 1],
    ],
  },
  hall_of_fame: { starts: [SAT], phases: [['RUNNING', WEEK]] },
  gold_tournament: { starts: [WED], phases: [['RUNNING', WEEK]] },

  cat_adventure: { starts: [TUE], phases: [['RUNNING', WEEK]] },
  adoption: { starts: [WED], phases: [['RUNNING', WEEK]] },
  family_photo: { starts: [FRI], phases: [['RUNNING', WEEK]] },
  marbles: { starts: [SAT], phases: [['RUNNING', WEEK]] },
  dog_adventure: { starts: [SUN], phases: [['RUNNING', WEEK]] },
} as const satisfies Record<string, Cycle>;
