/*
 * Walks each line with a pen that starts at the line's left edge, adds a textured quad for each
 * glyph found and moves on by its advance.
 */
import { Quads } from '../display/Quads';
import type { TextSource } from './TextSprite';

/** Builds the glyph quads of a text in a bitmap font. */
export function layLetters({ block, blockX, blockY, bitmapFont: font }: TextSource): Quads {
  const quads = new Quads();
  if (!font) return quads;
  for (const line of block.lines) {
    let x = blockX + line.x;
    const y = blockY + line.y;
    // Spreading splits by code point, as the font's glyph keys are built.
    for (const letter of line.pieces.flatMap((piece) => [...piece.text])) {
      const glyph = font.glyphs.get(letter);
      // Takes no width, just as in `measureText`.
      if (!glyph) continue;
      const { width, height } = glyph;
      const left = x + glyph.xOffset;
      const top = y + glyph.yOffset;
      quads.add(
        font.texture,
        { x0: glyph.x, y0: glyph.y, x1: glyph.x + width, y1: glyph.y + height },
        { x0: left, y0: top, x1: left + width, y1: top + height },
      );
      x += glyph.xAdvance;
    }
  }
  return quads;
}
