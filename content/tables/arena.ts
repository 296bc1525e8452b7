/*
 * Derives three ladder tables from one list of divisions: the look of each division, its daily
 * food and its scores. They share the same place ranges, so moving a division's first place shifts
 * all three together.
 */
import type { ArenaArgs, ArenaDivisionRow } from '#compete/arena/tables';

/**
 * The divisions of the ladder, and what their places earn: food, and a score that is either the same for all or one for each
 * place. A server has about 55 competitors.
 */
const DIVISIONS = [
  { from: 1, food: 22, score: [100, 90, 80], name: 62500021, color: '#fff3c4', border: '#b3261e' },
  { from: 4, food: 18, score: [70], name: 62500022, color: '#ffe784', border: '#a8531a' },
  { from: 11, food: 14, score: [50], name: 62500023, color: '#f0dcff', border: '#5f39a4' },
  { from: 21, food: 11, score: [30], name: 62500024, color: '#d8f5ff', border: '#2163ad' },
  { from: 36, food: 8, score: [15], name: 62500025, color: '#eaffd0', border: '#348433' },
] as const;

/**
 * A division ends just before the next begins, giving 1–3, 4–10, 11–20, 21–35 and 36 up to
 * 999,999,999. The list must therefore stay sorted by `from`, without gaps to fill by hand.
 */
const ranges = DIVISIONS.map(({ from }, i) => [from, (DIVISIONS[i + 1]?.from ?? 1e9) - 1] as const);

/**
 * The last ticket price band ends at 21, the same as `ARENA_TICKET_DAY_NUM`; change the two
 * together.
 */
export default {
  'pet_arena/args': {
    ARENA_TICKET_PRICE: [
      [1, 6, 10],
      [7, 12, 20],
      [13, 21, 30],
    ],
    ARENA_TICKET_DAY_NUM: 21,
    ARENA_FREE_CHALLENGES: 5,
    ARENA_REWARD_LIMIT: 300,
    ARENA_REWARD_REDDOT: 60,
    ARENA_WIN_FOOD: 20,
    ARENA_LOSE_FOOD: 5,
    GROUP_WIN_SCORE: 3,
    GROUP_LOSE_SCORE: 1,
  } satisfies ArenaArgs,
  'pet_arena/division': DIVISIONS.map(
    ({ name, color, border }, i): ArenaDivisionRow => ({
      iRank: ranges[i]!,
      cDivisionIcon: `dogBattle/icon_duanwei_${i + 1}.png`,
      iDivisionIndex: i === 0 ? 1 : 0,
      iDivisionName: name,
      cDivisionColor: color,
      cDivisionBorder: border,
    }),
  ),
  'pet_arena/day_reward': DIVISIONS.map(({ food }, i) => ({ iRank: ranges[i]!, iAmount1: food })),
  'pet_arena/score': DIVISIONS.flatMap(({ from, score }) =>
    score.map((iScoreSpeed, i) => ({ iRank: from + i, iScoreSpeed })),
  ),
};
