/** One file of a font family; the browser takes each character from the file whose range holds it. */
export interface FontFace {
  /** File in an installed package. */
  source: string;
  /** The weights that it covers. The browser synthesises bolder ones. */
  weight: string;
  range: string;
}

const LATIN = 'U+0-2FF,U+2000-218F';
export const CHINESE = 'U+2190-FFFF';
const BOLD_TEXT = '@fontsource/nunito/files/nunito-latin-800-normal.woff2';

/** The game's typefaces: a round one for titles, buttons and numbers, and a plain one for everything else. */
export const families: Record<string, FontFace[]> = {
  'Game Display': [
    { source: '@fontsource/baloo-2/files/baloo-2-latin-700-normal.woff2', weight: '100 900', range: LATIN },
    // Its own space is so narrow that outlined words run together.
    { source: BOLD_TEXT, weight: '100 900', range: 'U+20' },
    {
      source: '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2',
      weight: '100 900',
      range: CHINESE,
    },
  ],
  'Game Text': [
    { source: '@fontsource/nunito/files/nunito-latin-600-normal.woff2', weight: '100 600', range: LATIN },
    { source: BOLD_TEXT, weight: '700 900', range: LATIN },
  ],
  // A separate fallback family for `Game Text`. Browsers take all characters from faces of one weight, so within that
  // family bold text would never use this face. On its own, it gets a synthetic bold.
  'Game Chinese': [
    {
      source: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
      weight: '500',
      range: CHINESE,
    },
  ],
};

/**
 * The remaining Chinese characters, which only players write. `Game Common` and `Game Rare` are fallbacks of every text and
 * download when one is first drawn. The range leaves out the character that `load.ts` measures.
 */
export const typed: FontFace = { ...families['Game Chinese']![0]!, range: 'U+4E00-9F97,U+9F99-9FFF' };

/** Single TrueType files for the hosts that can't use web fonts, by the path that the client requests. */
export const hostFonts: Record<string, FontFace> = {
  'game/ttf_font/font_FZLanTYJW_Zhong.ttf': families['Game Chinese']![0]!,
  'wxlocal/font/ens.ttf': families['Game Text']![0]!,
};
