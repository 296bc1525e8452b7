import { area, clear, down, line, type Picture, picture, put, solid, type Tone } from '../kit';

const SHAPE = 'M38 10H112Q138 10 138 36V68Q138 94 112 94H38Q14 94 16 66Q14 52 4 46Q16 43 16 35Q18 10 38 10Z';

/** A chat bubble with a 96-wide ornament on its top right corner. */
export const bubble = (tone: Tone, ornament: string): Picture =>
  picture(
    156,
    106,
    area(SHAPE, clear(tone.deep, 0.3)).replace('<path', '<path transform="translate(0 5)"') +
      solid(SHAPE, down('#ffffff', tone.light), { line: 0, depth: 8, shade: 0.1, light: 0.9 }) +
      line(SHAPE, 5, tone.dark) +
      put(131, 20, ornament, { scale: 0.42, turn: 12 }),
    '46,52,42,40',
  );

/** The same bubble for the player's own messages, with its tail on the right. */
export const mirrored = ({ w, h, svg }: Picture): Picture =>
  picture(w, h, `<g transform="translate(${w} 0) scale(-1 1)">${svg}</g>`, '46,40,42,52');
