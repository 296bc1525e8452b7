/** The texts of the home's diary: on the days that matter, and on the others by weekday. */
export default {
  'home_diary/day': {
    2: { iTextID: 55100002 },
    3: { iTextID: 55100003 },
    7: { iTextID: 55100007 },
    30: { iTextID: 55100030 },
    100: { iTextID: 55100100 },
  },
  'home_diary/period': Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7].map((weekday) => [weekday, { iTextID: 55110000 + weekday }]),
  ),
};
