import { Node } from '../display/Node';
import { registerKind } from '../layout/kinds';
import { type Align, layOut, SHARE, type TextBlock } from './TextBlock';
import { TextPicture, type TextSource } from './TextPicture';
import { TEXT_FONT, type TextStyle } from './TextStyle';

declare module '../layout/kinds' {
  interface Components {
    Label: Label;
  }
}

export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** What happens to a text that is wider than its label: it sticks out, or its letters shrink. */
export type Overflow = 'visible' | 'shrink';

/** A text in one look. Its size is known as soon as it is set. */
export class Label extends Node implements TextSource {
  declare readonly display: TextPicture;
  private shown = '';
  private readonly style: TextStyle = {
    font: TEXT_FONT,
    size: 24,
    color: '#000000',
    bold: false,
    stroke: 0,
    strokeColor: '#000000',
  };
  private alignment: Align = 'left';
  private verticalAlignment: VerticalAlign = 'top';
  private wraps = false;
  private lineGap = 0;
  private tooWide: Overflow = 'visible';
  private laidOut: TextBlock | null = null;
  private innerX = 0;
  private innerY = 0;

  constructor(text: string | number = '') {
    super(new TextPicture());
    this.display.source = this;
    if (text !== '') this.text = text;
  }

  get text(): string {
    return this.shown;
  }
  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.shown) return;
    this.shown = text;
    this.changed();
    this.event('change');
  }

  /** Sets the text; for texts that change often. */
  changeText(text: string | number): void {
    this.text = text;
  }

  /** Family, or the name of a registered picture font. */
  get font(): string {
    return this.style.font;
  }
  set font(value: string) {
    this.style.font = value;
    this.changed();
  }

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(value: number) {
    this.style.size = value;
    this.changed();
  }

  get color(): string {
    return this.style.color;
  }
  set color(value: string) {
    this.style.color = value;
    this.changed();
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.style.bold = value;
    this.changed();
  }

  /** Width of the outline, of which half lies outside the letters. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(value: number) {
    this.style.stroke = value;
    this.changed();
  }

  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(value: string) {
    this.style.strokeColor = value;
    this.changed();
  }

  get align(): Align {
    return this.alignment;
  }
  set align(value: Align) {
    this.alignment = value;
    this.changed();
  }

  get valign(): VerticalAlign {
    return this.verticalAlignment;
  }
  set valign(value: VerticalAlign) {
    this.verticalAlignment = value;
    this.changed();
  }

  /** Whether lines are broken at the label's width. */
  get wrap(): boolean {
    return this.wraps;
  }
  set wrap(value: boolean) {
    this.wraps = value;
    this.changed();
  }

  /** Room between lines. */
  get leading(): number {
    return this.lineGap;
  }
  set leading(value: number) {
    this.lineGap = value;
    this.changed();
  }

  get overflow(): Overflow {
    return this.tooWide;
  }
  set overflow(value: Overflow) {
    this.tooWide = value;
    this.changed();
  }

  get textWidth(): number {
    return this.block.width;
  }

  get textHeight(): number {
    return this.block.height;
  }

  /** The text's place in its label, which scrolling texts move. */
  get textX(): number {
    return this.innerX;
  }
  set textX(value: number) {
    this.innerX = value;
    this.display.textMoved();
  }

  get textY(): number {
    return this.innerY;
  }
  set textY(value: number) {
    this.innerY = value;
    this.display.textMoved();
  }

  // For the picture of the text

  get block(): TextBlock {
    this.laidOut ??= this.layOut();
    return this.laidOut;
  }

  get blockX(): number {
    const room = (this.layoutWidth ?? this.block.width) - this.block.width;
    return this.innerX + room * SHARE[this.alignment];
  }

  get blockY(): number {
    const room = (this.layoutHeight ?? this.block.height) - this.block.height;
    return this.innerY + room * SHARE[this.verticalAlignment];
  }

  protected override measureWidth(): number {
    return this.block.width;
  }

  protected override measureHeight(): number {
    return this.block.height;
  }

  protected override sizeChanged(): void {
    this.laidOut = null;
    this.display.textChanged();
    super.sizeChanged();
  }

  private changed(): void {
    if (this.hasOwnSize) {
      this.laidOut = null;
      this.display.textChanged();
    } else this.sizeChanged();
  }

  private layOut(): TextBlock {
    const { layoutWidth: width, style, lineGap: leading, alignment: align } = this;
    const options = { leading, align, width: this.wraps ? width : undefined };
    const block = layOut([{ text: this.shown, style }], options);
    if (this.tooWide === 'visible' || !width || block.width <= width) return block;
    const size = Math.floor((style.size * width) / block.width);
    return layOut([{ text: this.shown, style: { ...style, size } }], options);
  }
}

registerKind('Label', Label);
