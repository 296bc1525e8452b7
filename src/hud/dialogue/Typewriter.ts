import { type Label, type Timeline, tween } from '#engine';

export const MS_PER_CHARACTER = 50;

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
    this.characters = [...text];
    this.shown = 0;
    label.text = '';
    const { length } = this.characters;
    this.typing = tween<Typewriter>(
      this,
      { contentLength: length },
      length * MS_PER_CHARACTER,
      undefined,
      label,
    );
  }
}
