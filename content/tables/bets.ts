import type { QuizRow } from '#compete/bets/wire';

/** The highest stake by the number of players that are left, in steps of the base amount. */
const LEVELS = { 64: 2, 32: 3, 16: 4, 8: 5, 4: 6, 2: 8 };

export default {
  'pet_arena/quiz_args': { PEAK_ARENA_QUIZ_BASE_AMOUNT: 2000 },
  'pet_arena/peak_arena_quiz': Object.fromEntries(
    Object.entries(LEVELS).map(([left, iMaxLevel]) => [left, { iMaxLevel } satisfies QuizRow]),
  ),
};
