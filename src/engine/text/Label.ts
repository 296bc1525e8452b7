import { registerKind } from '../layout/kinds';
import { StyledText } from './StyledText';
import { layOut, type TextBlock } from './TextBlock';

declare module '../layout/kinds' {
  interface Components {
    Label: Label;
  }
}

/** What happens to a text wider than its label: it sticks out, shrinks to fit, or is cut off. */
export type Overflow = 'visible' | 'shrink' | 'cut';

/** A text in a single style. */
export class Label extends StyledText {
  private shown = '';
  private wraps = false;
  private tooWide: Overflow = 'visible';

  constructor(text: string | number = '') {
    super();
    if (text !== '') this.text = text;
  }

  get text(): string {
    return this.shown;
  }
  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.shown) return;
    this.shown = text;
    this.textChanged();
    this.event('change');
  }

  /** Sets the text; for texts that change often. */
  changeText(text: string | number): void {
    this.text = text;
  }

  /** Whether lines are broken at the label's width. */
  get wrap(): boolean {
    return this.wraps;
  }
  set wrap(value: boolean) {
    this.wraps = value;
    this.textChanged();
  }

  get overflow(): Overflow {
    return this.tooWide;
  }
  set overflow(value: Overflow) {
    this.tooWide = value;
    this.textChanged();
  }

  protected override layOut(): TextBlock {
    const { layoutWidth: width, style, leading, align } = this;
    const options = { leading, align, width: this.wraps ? width : undefined };
    const block = layOut([{ text: this.shown, style }], options);
    if (this.tooWide === 'visible' || !width || block.width <= width) return block;
    if (this.tooWide === 'cut')
      return longest(this.shown, width, (text) => layOut([{ text, style }], options));
    const size = Math.floor((style.size * width) / block.width);
    return layOut([{ text: this.shown, style: { ...style, size } }], options);
  }
}

/** The longest prefix of a text that fits the width. */
function longest(text: string, width: number, layOutPart: (text: string) => TextBlock): TextBlock {
  const letters = Array.from(text);
  let fits = layOutPart('');
  for (let from = 0, to = letters.length; to - from > 1; ) {
    const middle = (from + to) >> 1;
    const block = layOutPart(letters.slice(0, middle).join(''));
    if (block.width > width) to = middle;
    else [from, fits] = [middle, block];
  }
  return fits;
}

registerKind('Label', Label);
