/*
 * Draws a rarity's badge and the glass bell that goes over a donut. Both take their colours from
 * `tones` and their letters from `word`, so a rarity looks alike in either place. Parts are drawn
 * around the origin, and `centred` gives them their frame.
 */
import {
  area,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  solid,
  spot,
  type Tone,
} from '../kit';

/** The strokes of the rarities' letters. */
const LETTERS: Readonly<Record<string, string>> = {
  S: 'M6 -6Q2 -10 -2 -9Q-7 -8 -6 -4Q-5 -1 0 0Q6 1 6 5Q6 9 0 9Q-4 10 -7 6',
  R: 'M-6 9V-9H0Q7 -9 7 -4Q7 1 0 1H-6M0 1L7 9',
};

/**
 * A new rarity needs a tone here, and strokes in `LETTERS` for letters other than S and R.
 */
const tones: Readonly<Record<Rarity, Tone>> = { r: P.green, sr: P.blue, ssr: P.orange };
export type Rarity = 'r' | 'sr' | 'ssr';

const word = (rarity: Rarity, scale: number): string =>
  [...rarity.toUpperCase()]
    .map((letter, i) => {
      // Spreads the letters evenly around x 0. At scale 1.6 the three of `ssr` stand at -27.2, 0
      // and 27.2, the two of `sr` at -13.6 and 13.6.
      const x = (i - (rarity.length - 1) / 2) * 17 * scale;
      return put(x, 0, line(LETTERS[letter]!, 9.5) + line(LETTERS[letter]!, 4.8, '#ffffff'), { scale });
    })
    .join('');

/** A rarity as a badge. */
export const rarityIcon = (rarity: Rarity): Picture => {
  const { light, base, dark } = tones[rarity];
  return centred(
    132,
    72,
    solid(box(-60, -30, 120, 60, 26), down(light, base, dark), { line: 6, depth: 8, light: 0.85 }) +
      gloss('M-46 -8Q-44 -18 -34 -20', 5, 0.9) +
      word(rarity, 1.6),
  );
};

/** The glass bell over a donut, 200 across, on a stand in the colour of its rarity. */
export function glassCover(rarity: Rarity): Picture {
  const { light, base, dark } = tones[rarity];
  // Used for both the glass and its outline. The stand starts at y 56 and covers the dome's lower
  // edge at 62.
  const dome = 'M-84 62V-14Q-84 -92 0 -92Q84 -92 84 -14V62Z';
  return centred(
    200,
    220,
    area(dome, spot([clear('#ffffff', 0.02), 40], [clear('#d9f4ff', 0.3), 100])) +
      line(dome, 5, '#ffffff', 0.85) +
      gloss('M-66 30V-12Q-66 -52 -40 -66', 8, 0.75) +
      gloss('M66 40V20', 6, 0.5) +
      solid(ellipse(0, -98, 10), down(P.gold.light, P.gold.dark), { line: 4, depth: 4 }) +
      solid(box(-96, 56, 192, 22, 11), down('#ffffff', P.sand.base), { line: 5, depth: 6 }) +
      solid(box(-62, 74, 124, 32, 14), down(light, base, dark), { line: 5, depth: 6, light: 0.8 }) +
      put(0, 90, word(rarity, 0.95)),
  );
}
