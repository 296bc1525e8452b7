/** The texts of the home's diary: by login day for special days, otherwise by weekday. */
export default {
  'home_diary/day': {
    2: { iTextID: 61500002 },
    3: { iTextID: 61500003 },
    7: { iTextID: 61500007 },
    30: { iTextID: 61500030 },
    100: { iTextID: 61500100 },
  },
  'home_diary/period': Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7].map((weekday) => [weekday, { iTextID: 61510000 + weekday }]),
  ),
};
