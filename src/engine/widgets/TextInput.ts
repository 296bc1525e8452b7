import { host } from '../host/Host';
import type { TextArea, TextEditor } from '../host/TextEditor';
import type { Touch } from '../input/Touch';
import { clock } from '../kernel/Clock';
import type { Events } from '../kernel/Events';
import { registerKind } from '../layout/kinds';
import { stage } from '../Stage';
import { Label } from '../text/Label';
import { cssFont } from '../text/TextStyle';

declare module '../layout/kinds' {
  interface Components {
    TextInput: TextInput;
  }
}

declare module '../kernel/Events' {
  interface Events {
    /** The player has changed the text; a listener may correct it. */
    input: [];
    focus: [];
    blur: [];
    /** The player has pressed the enter key. */
    enter: [];
  }
}

/** An editable text. Editing happens in a native text field laid over it. */
export class TextInput extends Label {
  /** The characters that may be typed, as in a regular expression's brackets: "a-zA-Z0-9 "; empty allows all. */
  restrict = '';
  /** The maximum number of characters; 0 for no limit. */
  maxChars = 0;
  /** False makes it read-only. */
  editable = true;

  private hint: Label | null = null;
  private editor: TextEditor | null = null;
  private focused = false;

  constructor(text = '') {
    super(text);
    this.multiline = false;
    this.overflow = 'cut';
  }

  override get text(): string {
    return super.text;
  }
  override set text(value: string | number) {
    super.text = value;
    this.showText();
  }

  /** Multiline text is aligned to the top; a single line is centred vertically. */
  get multiline(): boolean {
    return this.wrap;
  }
  set multiline(value: boolean) {
    this.wrap = value;
    this.valign = value ? 'top' : 'middle';
  }

  /** Shown while the text is empty. */
  get prompt(): string {
    return this.hint?.text ?? '';
  }
  set prompt(text: string) {
    this.promptNode.text = text;
  }

  get hasFocus(): boolean {
    return this.focused;
  }

  /** Opens the native text field. */
  focus(): void {
    if (this.focused || !this.editable) return;
    this.focused = true;
    stage.on('anyPress', this, this.pressedElsewhere);
    // The page may still be opening.
    clock.frameLoop(1, this, this.placeEditor);
    const { text, color, align, multiline, font, fontSize, bold, stroke, strokeColor } = this;
    this.editor =
      host.editText?.({
        ...this.area,
        text,
        color,
        align,
        multiline,
        font: cssFont({ font, size: fontSize, color, bold, stroke, strokeColor }),
        onInput: (typed) => this.typed(typed),
        onConfirm: () => this.event('enter'),
        onClose: () => this.closed(),
      }) ?? null;
    this.showText();
    this.event('focus');
  }

  blur(): void {
    if (this.editor) this.editor.close();
    else this.closed();
  }

  /** Handles the player's input, and returns the text after filtering and corrections. */
  typed(text: string): string {
    const allowed = this.allowed(text);
    if (allowed !== this.text) {
      this.text = allowed;
      this.event('input');
    }
    return this.text;
  }

  override get opensKeyboard(): boolean {
    return this.editable;
  }

  override get takesTouches(): boolean {
    return this.mouseEnabled ?? (this.editable || super.takesTouches);
  }

  override touched(type: keyof Events, _touch: Touch): void {
    if (type === 'click') this.focus();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.editor?.close();
  }

  private allowed(text: string): string {
    const { restrict, maxChars } = this;
    const foreign = restrict && new RegExp(`[^${restrict}]`, 'gu');
    const letters = Array.from(foreign ? text.replace(foreign, '') : text);
    return (maxChars > 0 ? letters.slice(0, maxChars) : letters).join('');
  }

  private pressedElsewhere({ target }: Touch): void {
    if (!this.contains(target)) this.blur();
  }

  private closed(): void {
    if (!this.focused || this.destroyed) return;
    this.focused = false;
    this.editor = null;
    stage.off('anyPress', this, this.pressedElsewhere);
    clock.clear(this, this.placeEditor);
    this.showText();
    this.event('blur');
  }

  private get area(): TextArea {
    const from = stage.globalToLocal(this.localToGlobal({ x: 0, y: 0 }));
    const to = stage.globalToLocal(this.localToGlobal({ x: this.width, y: this.height }));
    return { ...from, width: this.width, height: this.height, scale: (to.y - from.y) / this.height };
  }

  private placeEditor(): void {
    this.editor?.place(this.area);
  }

  /** While the native field is open, it shows the text. The prompt stays until something is typed. */
  private showText(): void {
    this.display.renderable = !this.editor || this.text === '';
    if (this.hint) this.hint.visible = this.text === '';
    if (this.editor && this.editor.text !== this.text) this.editor.text = this.text;
  }

  private get promptNode(): Label {
    if (!this.hint) {
      this.hint = Object.assign(new Label(), { color: '#9a8f86', left: 0, right: 0, top: 0, bottom: 0 });
      this.addChild(this.hint);
      clock.callLater(this, this.stylePrompt);
    }
    return this.hint;
  }

  /**
   * Copies the text's style, except its colour, to the prompt. Runs at the end of the frame, when the style is
   * final.
   */
  private stylePrompt(): void {
    const { font, fontSize, bold, align, valign, wrap } = this;
    if (this.hint) Object.assign(this.hint, { font, fontSize, bold, align, valign, wrap });
  }
}

registerKind('TextInput', TextInput);
