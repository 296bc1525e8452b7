import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';
import { type FontFace, families } from '#content/fonts/families';
import { digest, remembered } from './remembered';
import { listFiles } from './sources';

/** What players and numbers need whatever the texts say: Latin letters with accents, and common signs. */
const ALWAYS = `${range(0x20, 0x7e)}${range(0xa0, 0x17f)}–—‘’“”…•←↑→↓×÷★☆♥、。《》「」【】！（），：；？￥％`;

/** Cuts the typefaces down to the characters of the given texts and of the code; the files by their names. */
export async function buildFonts(texts: string[]): Promise<Record<string, string | Uint8Array>> {
  const glyphs = await usedCharacters(texts);
  const files: Record<string, string | Uint8Array> = {};
  const rules: string[] = [];
  for (const [family, faces] of Object.entries(families)) {
    for (const face of faces) {
      const data = await subset(face, glyphs);
      const name = `${face.source.match(/files\/(.*)-normal/)![1]}-${digest(data).slice(0, 8)}.woff2`;
      files[`fonts/${name}`] = data;
      rules.push(
        `@font-face{font-family:"${family}";font-weight:${face.weight};font-display:swap;` +
          `src:url(${name}) format("woff2");unicode-range:${face.range}}`,
      );
    }
  }
  files['fonts/fonts.css'] = `${rules.join('\n')}\n`;
  return files;
}

function subset({ source }: FontFace, glyphs: string): Promise<Uint8Array> {
  return remembered(source, glyphs, async () =>
    subsetFont(await readFile(`node_modules/${source}`), glyphs, { targetFormat: 'woff2' }),
  );
}

/** Every character once, in order, so that the same set of characters is the same text. */
async function usedCharacters(texts: string[]): Promise<string> {
  const code = await Promise.all(listFiles('src', '.ts').map((file) => readFile(file, 'utf8')));
  const all = new Set([ALWAYS, ...texts, ...code].join(''));
  return [...all]
    .filter((character) => character >= ' ')
    .sort()
    .join('');
}

function range(first: number, last: number): string {
  return String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));
}
