import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';
import { CHINESE, type FontFace, families, hostFonts, typed } from '#content/fonts/families';
import { cached, digest } from './cached';
import { listFiles } from './sources';

/** Characters that are always included, for player names and numbers: accented Latin letters and common symbols. */
const ALWAYS = `${range(0x20, 0x7e)}${range(0xa0, 0x17f)}–—‘’“”…•←↑→↓×÷★☆♥、。《》「」【】！（），：；？￥％`;

/**
 * The code whose texts show first. They get small font files of their own, so start-up doesn't wait for the full
 * ones.
 */
const FIRST = ['src/login', 'src/config/builtInTexts.ts'];

/** The code that shows texts, and the neighbours' names. */
const SHOWN = ['src', 'server/neighbours'];

/** Subsets the fonts to the characters used in the given texts and in the code. Returns the files by name. */
export async function buildFonts(texts: string[]): Promise<Record<string, string | Uint8Array>> {
  const glyphs = await usedCharacters(texts, SHOWN);
  const first = await usedCharacters([], FIRST);
  const ideographs = [...first].filter((letter) => letter >= '\u2190').join('');
  const files: Record<string, string | Uint8Array> = {};
  const rules: string[] = [];
  const add = async (family: string, face: FontFace, letters: string, range = face.range, tail = '') => {
    const data = await subset(face, letters, tail);
    const name = `${face.source.match(/files\/(.*)-normal/)![1]}${tail}-${digest(data).slice(0, 8)}.woff2`;
    files[`fonts/${name}`] = data;
    rules.push(
      `@font-face{font-family:"${family}";font-weight:${face.weight};font-display:swap;` +
        `src:url(${name}) format("woff2");unicode-range:${range}}`,
    );
  };
  for (const [family, faces] of Object.entries(families)) {
    for (const face of faces) {
      if (face.range === CHINESE) {
        await add(family, face, ideographs, rangeOf(ideographs), '-first');
        await add(family, face, glyphs, gapsOf(ideographs));
      } else await add(family, face, glyphs);
    }
  }
  const common = without(commonIdeographs(), glyphs);
  await add('Game Common', typed, common, typed.range, '-common');
  await add('Game Rare', typed, without(range(0x4e00, 0x9fff), glyphs + common), typed.range, '-rare');
  files['fonts/fonts.css'] = `${rules.join('\n')}\n`;
  return files;
}

/** The fonts that apps and some channels load as files, subset like the web fonts. */
export async function buildHostFonts(texts: string[]): Promise<Record<string, Uint8Array>> {
  const glyphs = await usedCharacters(texts, SHOWN);
  const files = Object.entries(hostFonts).map(async ([path, face]) => [
    path,
    await subset(face, glyphs, '.ttf', 'truetype'),
  ]);
  return Object.fromEntries(await Promise.all(files));
}

function subset(
  { source }: FontFace,
  glyphs: string,
  tail: string,
  targetFormat: 'woff2' | 'truetype' = 'woff2',
): Promise<Uint8Array> {
  return cached(source + tail, glyphs, async () =>
    subsetFont(await readFile(`node_modules/${source}`), glyphs, { targetFormat }),
  );
}

/** The distinct characters, sorted, so that the same set always gives the same string. */
async function usedCharacters(texts: string[], sources: string[]): Promise<string> {
  const files = sources.flatMap((source) => (source.endsWith('.ts') ? source : listFiles(source, '.ts')));
  const code = await Promise.all(files.map((file) => readFile(file, 'utf8')));
  const all = new Set([ALWAYS, ...texts, ...code].join(''));
  return [...all]
    .filter((character) => character >= ' ')
    .sort()
    .join('');
}

/** The 3,755 most common Chinese characters: the first level of GB 2312. */
function commonIdeographs(): string {
  const codes = Array.from({ length: 0xd8 - 0xb0 }, (_, row) =>
    Array.from({ length: 94 }, (_, cell) => [0xb0 + row, 0xa1 + cell]),
  );
  return new TextDecoder('gb2312').decode(Uint8Array.from(codes.flat(2))).replaceAll(/[^\u4e00-\u9fff]/g, '');
}

function without(letters: string, taken: string): string {
  const left = new Set(letters);
  for (const letter of taken) left.delete(letter);
  return [...left].join('');
}

const rangeOf = (letters: string): string =>
  Array.from(letters, (letter) => `U+${hex(letter.codePointAt(0)!)}`).join();

/** The parts of the `CHINESE` range that the given sorted characters leave out. */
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
