import { P, type Tone } from '#content/art/kit/palette';

/** A font whose glyphs are images, for effects that plain text lacks, such as gloss and a double outline. */
export interface BitmapFont {
  /** In design units. Labels show the font only at this size. */
  size: number;
  fill: Tone;
  outline: string;
  /** The characters that it has besides digits. */
  letters?: string;
  /** Characters whose glyph is a whole word. */
  words?: Readonly<Record<string, string>>;
  /** Characters drawn as a fainter version of another, for leading zeros. */
  faint?: Readonly<Record<string, string>>;
}

const white: Tone = { ...P.sand, light: '#ffffff', base: '#fff3d8' };
const AMOUNT = '+-x.,%/KMB';
const worth = { faint: { a: '0', b: ',' }, letters: AMOUNT };

/** By the path of the file without its extension. */
export const bitmapFonts: Readonly<Record<string, BitmapFont>> = {
  'game/bitmap_font/Font_gold_big': { size: 84, fill: P.gold, outline: P.ink, letters: AMOUNT },
  'game/bitmap_font/Font_gold_small': { size: 44, fill: P.gold, outline: P.ink, letters: AMOUNT },
  'game/bitmap_font/font_goldjc': { size: 64, fill: P.gold, outline: P.red.deep, letters: AMOUNT },
  'game/bitmap_font/font_starup': { size: 64, fill: P.sky, outline: P.purple.deep, letters: AMOUNT },
  'game/bitmap_font/font_combo': {
    size: 64,
    fill: P.orange,
    outline: P.ink,
    letters: 'x',
    words: { l: 'COMBO' },
  },
  'game/bitmap_font/font_crown': { size: 72, fill: P.gold, outline: P.purple.deep, letters: AMOUNT },
  'game/bitmap_font/font_crown_2': { size: 72, fill: P.pink, outline: P.purple.deep, letters: AMOUNT },
  'game/bitmap_font/font_crown3': { size: 72, fill: P.sky, outline: P.purple.deep, letters: AMOUNT },
  'game/bitmap_font/font_gq1': { size: 72, fill: white, outline: P.teal.deep, letters: AMOUNT },
  'game/bitmap_font/font_pet_1': { size: 40, fill: white, outline: P.ink, ...worth },
  'game/bitmap_font/font_pet_2': { size: 40, fill: P.gold, outline: P.ink, ...worth },
  'game/bitmap_font/font_touxiang': { size: 90, fill: white, outline: P.ink },
  'wxlocal/login/bitmap/font_loading': { size: 40, fill: white, outline: P.orange.deep, letters: '%./' },
};
