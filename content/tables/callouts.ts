/**
 * Announcements about players who don't exist. They are switched off: a type runs only once `callout/variates` has its
 * row, such as `CALLOUT_INTERVAL_1: { cValue: [60, 180] }`.
 */
export default {
  'callout/variates': {},
  'callout/textset': {
    1: { iKind: 1, iWeight: 1_000_000, iTextID: 62200030 },
    2: { iKind: 2, iWeight: 1_000_000, iTextID: 62200031 },
  },
  'name/random_name': {
    300001: { cCN: '糯米', cEng: 'Mochi', cTraCN: '糯米' },
    300002: { cCN: '小云', cEng: 'Cloud', cTraCN: '小雲' },
    300003: { cCN: '布丁', cEng: 'Pudding', cTraCN: '布丁' },
    300004: { cCN: '阿乐', cEng: 'Sunny', cTraCN: '阿樂' },
  },
  'dog/quality': { SS: { iFrequency: 800_000 }, SSS: { iFrequency: 200_000 } },
  'dog/kind': {
    1: { iFrequency: 500_000, iKindTextID: 62200032 },
    2: { iFrequency: 500_000, iKindTextID: 62200033 },
  },
};
