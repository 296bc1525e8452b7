import { type Label, type Timeline, tween } from '#engine';

export const MS_PER_CHARACTER = 50;
/** A sentence takes about three times as many Latin letters as Chinese characters. */
const MS_PER_LETTER = MS_PER_CHARACTER / 3;

const typingTime = (character: string) => (character < '\u2e80' ? MS_PER_LETTER : MS_PER_CHARACTER);

/** Types a text into a label, character by character. */
export class Typewriter {
  private label: Label | null = null;
  private characters: string[] = [];
  private shown = 0;
  private typing: Timeline | null = null;

  get isFinished(): boolean {
    return this.shown >= this.characters.length;
  }

  get contentLength(): number {
    return this.shown;
  }
  set contentLength(length: number) {
    if (!this.label || Math.floor(length) === this.shown) return;
    this.shown = Math.floor(length);
    this.label.text = this.characters.slice(0, this.shown).join('');
  }

  setContent(label: Label, text: string): void {
    this.typing?.destroy();
    this.label = label;
    label.text = text;
    this.characters = [...linesOf(label).join('\n')];
    this.shown = 0;
    label.text = '';
    const ms = this.characters.reduce((sum, character) => sum + typingTime(character), 0);
    this.typing = tween<Typewriter>(this, { contentLength: this.characters.length }, ms, undefined, label);
  }
}

/** The finished text's lines. Broken here from the start, no word jumps to the next line while it is typed. */
const linesOf = ({ block }: Label): string[] =>
  block.lines.map(({ pieces }) => pieces.map(({ text }) => text).join(''));
