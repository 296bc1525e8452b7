/*
 * Defines the texts of the strength counter and their two styles. The brackets name the styles, so
 * renaming count or limit means changing all three texts.
 */
import type { RichStyleRow, RichTextRow } from '#config/text/styledText';

/**
 * The texts are identical; only the offset iX differs.
 */
export default {
  // The strength counter, by the digits of the count.
  'rich_text/text': {
    strth_001: { cTEXT: '[count,{data.curStrength}][limit,/{data.topStrength}]', iX: 14 },
    strth_002: { cTEXT: '[count,{data.curStrength}][limit,/{data.topStrength}]', iX: 7 },
    strth_003: { cTEXT: '[count,{data.curStrength}][limit,/{data.topStrength}]' },
  } satisfies Record<string, RichTextRow>,
  'rich_text/style': {
    count: { iSIZE: 36, cFONT: 'Game Display', cCOLOR: '#ffffff' },
    limit: { iSIZE: 26, cFONT: 'Game Display', cCOLOR: '#ffe9a8', iY: 8 },
  } satisfies Record<string, RichStyleRow>,
};
