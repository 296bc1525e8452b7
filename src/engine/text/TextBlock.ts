import { measureLine, measureText, type TextStyle } from './TextStyle';

export type Align = 'left' | 'center' | 'right';

/** A run of text in one style, or an inline image. */
export interface TextRun {
  text: string;
  style: TextStyle;
  /** An inline image that takes the place of the text. */
  image?: { width: number; height: number };
}

export interface BlockOptions {
  /** Lines are broken at this width. */
  width?: number;
  /** The alignment of the lines relative to each other. */
  align?: Align;
  /** Extra space between lines. */
  leading?: number;
  /** The minimum line height. */
  lineHeight?: number;
}

/** A run, or the part of it that is on one line. */
export interface TextPiece extends TextRun {
  x: number;
  width: number;
}

export interface TextLine {
  pieces: TextPiece[];
  x: number;
  y: number;
  width: number;
  height: number;
  /** The baseline's distance from the top of the block. */
  baseline: number;
}

/** Text laid out in lines: what a label measures and what is painted. */
export interface TextBlock {
  lines: TextLine[];
  width: number;
  height: number;
}

/** The fraction of the free space that goes before the text. */
export const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

/** Lays out runs synchronously, without drawing them. */
export function layOut(runs: readonly TextRun[], options: BlockOptions = {}): TextBlock {
  const { leading = 0, align = 'left', lineHeight = 0 } = options;
  const limit = options.width || Number.POSITIVE_INFINITY;
  const broken = breakLines(runs, limit);
  const lines =
    breakAtPhrase(runs, broken, limit) ?? (align === 'center' ? balance(runs, broken, limit) : broken);
  const width = Math.max(0, ...lines.map((line) => line.width));
  let y = 0;
  for (const line of lines) {
    line.x = (width - line.width) * SHARE[align];
    line.y = y;
    const extra = Math.max(0, lineHeight - line.height);
    line.height += extra;
    line.baseline += y + extra / 2;
    y += line.height + leading;
  }
  return { lines, width, height: Math.max(0, y - leading) };
}

/** Matches the end of a Chinese phrase or an English sentence ("No. 1" isn't one) that another one follows. */
const PHRASE_END = /(?:[，。！？；：…]+[”’」』）]*|[a-z]{3}[.!?]+[”’)]* +)(?=.)/g;

/** Breaks a text between two phrases, if it fits into two lines that are similar in length. */
function breakAtPhrase(
  runs: readonly TextRun[],
  broken: readonly TextLine[],
  limit: number,
): TextLine[] | undefined {
  const [run] = runs;
  if (!run || runs.length > 1 || broken.length !== 2 || run.text.includes('\n')) return;
  let [best, longest] = ['', limit];
  for (const { 0: end, index } of run.text.matchAll(PHRASE_END)) {
    const next = index + end.length;
    const lines = [run.text.slice(0, next).trimEnd(), run.text.slice(next)];
    const widths = lines.map((line) => measureText(line, run.style));
    const longer = Math.max(...widths);
    if (longer <= longest && Math.min(...widths) > longer / 2) [best, longest] = [lines.join('\n'), longer];
  }
  return best ? breakLines([{ ...run, text: best }], Number.POSITIVE_INFINITY) : undefined;
}

/** Makes centred lines about equally long, so that the last one isn't left with a single letter. */
function balance(runs: readonly TextRun[], lines: TextLine[], limit: number): TextLine[] {
  if (limit === Number.POSITIVE_INFINITY || lines.length < 2) return lines;
  let [balanced, narrow, wide] = [lines, 0, limit];
  for (let step = 0; step < 5; step++) {
    const width = (narrow + wide) / 2;
    const tried = breakLines(runs, width);
    if (tried.length > lines.length) narrow = width;
    else [balanced, wide] = [tried, width];
  }
  return balanced;
}

function breakLines(runs: readonly TextRun[], limit: number): TextLine[] {
  const lines: TextLine[] = [];
  let pieces: TextPiece[] = [];
  let x = 0;

  const endLine = (run: TextRun, wrapped = false) => {
    if (wrapped) dropBlanks(pieces.at(-1));
    lines.push(finish(pieces, run.style));
    pieces = [];
    x = 0;
  };
  const put = (run: TextRun, text: string, width: number) => {
    const last = pieces.at(-1);
    if (last && last.style === run.style && !last.image && !run.image) {
      last.text += text;
      last.width += width;
    } else pieces.push({ ...run, text, x, width });
    x += width;
  };

  for (const run of runs) {
    if (run.image) {
      if (x > 0 && x + run.image.width > limit) endLine(run, true);
      put(run, '', run.image.width);
      continue;
    }
    for (const [index, paragraph] of run.text.split('\n').entries()) {
      if (index > 0) endLine(run);
      if (limit === Number.POSITIVE_INFINITY) {
        if (paragraph) put(run, paragraph, measureText(paragraph, run.style));
        continue;
      }
      for (const word of words(paragraph)) {
        const bare = word.trimEnd();
        const width = measureText(word, run.style);
        if (x + width <= limit || x + measureText(bare, run.style) <= limit) {
          put(run, word, width);
          continue;
        }
        if (x > 0) endLine(run, true);
        if (width <= limit) put(run, word, width);
        else {
          for (const letter of word) {
            const letterWidth = measureText(letter, run.style);
            if (x > 0 && x + letterWidth > limit) endLine(run, true);
            put(run, letter, letterWidth);
          }
        }
      }
    }
  }
  const last = runs.at(-1);
  if (last && (pieces.length > 0 || lines.length > 0)) endLine(last);
  return lines;
}

/** Removes the trailing spaces at a line break. */
function dropBlanks(piece: TextPiece | undefined): void {
  const bare = piece?.text.trimEnd();
  if (!piece || bare === undefined || bare === piece.text) return;
  piece.text = bare;
  piece.width = measureText(bare, piece.style);
}

/** The largest text sets a line's height and baseline, unless an image is taller. */
function finish(pieces: TextPiece[], style: TextStyle): TextLine {
  const first = pieces.find((piece) => !piece.image)?.style ?? style;
  let letters = measureLine(first);
  let height = 0;
  for (const piece of pieces) {
    if (piece.image) height = Math.max(height, piece.image.height);
    else if (piece.style !== first) {
      const own = measureLine(piece.style);
      if (own.height > letters.height) letters = own;
    }
  }
  height = Math.max(height, letters.height);
  const last = pieces.at(-1);
  const width = last ? last.x + last.width : 0;
  return { pieces, x: 0, y: 0, width, height, baseline: letters.baseline + (height - letters.height) / 2 };
}

/** Matches a Latin word with its trailing spaces, or one Chinese character with its trailing punctuation. */
const WORD =
  /[\u2e80-\u9fff\uac00-\ud7a3\uf900-\ufaff\u3000-\u303f\uff00-\uffef][\u3001\u3002\u300b\u300d\u300f\u3011\uff01\uff09\uff0c\uff1a\uff1b\uff1f]*|[^\s\u2e80-\u9fff\uac00-\ud7a3\uf900-\ufaff\uff00-\uffef]+\s*|\s+/g;

function words(text: string): string[] {
  return text.match(WORD) ?? [];
}
