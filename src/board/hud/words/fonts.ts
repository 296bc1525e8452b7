import { RegisterGameBitmapFont } from '#res/bitmapFonts';

/** The bitmap fonts for gains and combos. */
export const WORD_FONTS = ['Font_gold_small', 'Font_gold_big', 'font_combo'] as const;

export function loadWordFonts(): void {
  for (const font of WORD_FONTS) RegisterGameBitmapFont(font);
}
