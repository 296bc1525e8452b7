import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';
import { CHINESE, type FontFace, families } from '#content/fonts/families';
import { cached, digest } from './cached';
import { listFiles } from './sources';

/** What players and numbers need whatever the texts say: Latin letters with accents, and common signs. */
const ALWAYS = `${range(0x20, 0x7e)}${range(0xa0, 0x17f)}–—‘’“”…•←↑→↓×÷★☆♥、。《》「」【】！（），：；？￥％`;

/** The code whose texts show before anything else: they have files of their own, so that nobody waits for all letters. */
const FIRST = ['src/login', 'src/config/builtInTexts.ts'];

/** Cuts the typefaces down to the characters of the given texts and of the code; the files by their names. */
export async function buildFonts(texts: string[]): Promise<Record<string, string | Uint8Array>> {
  const glyphs = await usedCharacters(texts, ['src']);
  const first = await usedCharacters([], FIRST);
  const ideographs = [...first].filter((letter) => letter >= '\u2190').join('');
  const files: Record<string, string | Uint8Array> = {};
  const rules: string[] = [];
  for (const [family, faces] of Object.entries(families)) {
    for (const face of faces) {
      const add = async (letters: string, range: string, tail = '') => {
        const data = await subset(face, letters, tail);
        const name = `${face.source.match(/files\/(.*)-normal/)![1]}${tail}-${digest(data).slice(0, 8)}.woff2`;
        files[`fonts/${name}`] = data;
        rules.push(
          `@font-face{font-family:"${family}";font-weight:${face.weight};font-display:swap;` +
            `src:url(${name}) format("woff2");unicode-range:${range}}`,
        );
      };
      if (face.range === CHINESE) {
        await add(ideographs, rangeOf(ideographs), '-first');
        await add(glyphs, gapsOf(ideographs));
      } else await add(glyphs, face.range);
    }
  }
  files['fonts/fonts.css'] = `${rules.join('\n')}\n`;
  return files;
}

function subset({ source }: FontFace, glyphs: string, tail: string): Promise<Uint8Array> {
  return cached(source + tail, glyphs, async () =>
    subsetFont(await readFile(`node_modules/${source}`), glyphs, { targetFormat: 'woff2' }),
  );
}

/** Every character once, in order, so that the same set of characters is the same text. */
async function usedCharacters(texts: string[], sources: string[]): Promise<string> {
  const files = sources.flatMap((source) => (source.endsWith('.ts') ? source : listFiles(source, '.ts')));
  const code = await Promise.all(files.map((file) => readFile(file, 'utf8')));
  const all = new Set([ALWAYS, ...texts, ...code].join(''));
  return [...all]
    .filter((character) => character >= ' ')
    .sort()
    .join('');
}

const rangeOf = (letters: string): string =>
  Array.from(letters, (letter) => `U+${hex(letter.codePointAt(0)!)}`).join();

/** All that `CHINESE` has beside the given letters, which are in order. */
function gapsOf(letters: string): string {
  const [first, last] = CHINESE.slice(2)
    .split('-')
    .map((code) => Number.parseInt(code, 16)) as [number, number];
  const taken = [first - 1, ...Array.from(letters, (letter) => letter.codePointAt(0)!), last + 1];
  return taken
    .slice(1)
    .flatMap((code, i) => (code - taken[i]! > 1 ? [`U+${hex(taken[i]! + 1)}-${hex(code - 1)}`] : []))
    .join();
}

const hex = (code: number): string => code.toString(16);

function range(first: number, last: number): string {
  return String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));
}
