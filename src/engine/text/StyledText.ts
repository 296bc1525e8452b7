import { Node } from '../display/Node';
import { type BitmapFont, getBitmapFont } from './bitmapFonts';
import { fontChanges } from './fontChanges';
import { type Align, SHARE, type TextBlock } from './TextBlock';
import { type TextSource, TextSprite } from './TextSprite';
import { TEXT_FONT, type TextStyle } from './TextStyle';
import './TextPipe';

export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** A node that shows text. It is measured as soon as the text is set, and painted when it first becomes visible. */
export abstract class StyledText extends Node implements TextSource {
  declare readonly display: TextSprite;
  /** Whether painting may be deferred to a later frame on a slow device. */
  delayRender = true;

  protected readonly style: TextStyle = {
    font: TEXT_FONT,
    size: 24,
    color: '#000000',
    bold: false,
    stroke: 0,
    strokeColor: '#000000',
  };
  private alignment: Align = 'left';
  private verticalAlignment: VerticalAlign = 'top';
  private lineGap = 0;
  private laidOut: TextBlock | null = null;
  private knownFonts = 0;
  private innerX = 0;

  constructor() {
    super(new TextSprite());
    this.display.source = this;
  }

  /** Lays out the current text. */
  protected abstract layOut(): TextBlock;

  /** A font family, or the name of a registered bitmap font, which has its own size and colours. */
  get font(): string {
    return this.style.font;
  }
  set font(value: string) {
    this.restyle('font', value);
  }

  get fontSize(): number {
    return this.style.size;
  }
  set fontSize(value: number) {
    this.restyle('size', value);
  }

  get color(): string {
    return this.style.color;
  }
  set color(value: string) {
    this.restyle('color', value);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.restyle('bold', value);
  }

  /** Width of the outline, of which half lies outside the letters. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(value: number) {
    this.restyle('stroke', value);
  }

  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(value: string) {
    this.restyle('strokeColor', value);
  }

  get align(): Align {
    return this.alignment;
  }
  set align(value: Align) {
    this.alignment = value;
    this.textChanged();
  }

  get valign(): VerticalAlign {
    return this.verticalAlignment;
  }
  set valign(value: VerticalAlign) {
    this.verticalAlignment = value;
    this.textChanged();
  }

  /** Extra space between lines. */
  get leading(): number {
    return this.lineGap;
  }
  set leading(value: number) {
    this.lineGap = value;
    this.textChanged();
  }

  get textWidth(): number {
    return this.block.width;
  }

  get textHeight(): number {
    return this.block.height;
  }

  /** The text's horizontal offset in its node, used by scrolling labels. */
  get textX(): number {
    return this.innerX;
  }
  set textX(value: number) {
    this.innerX = value;
    this.display.textMoved();
  }

  // TextSource, read by the sprite

  get block(): TextBlock {
    if (!this.laidOut || this.knownFonts !== fontChanges.count) {
      this.knownFonts = fontChanges.count;
      this.laidOut = this.layOut();
    }
    return this.laidOut;
  }

  get blockX(): number {
    const room = (this.layoutWidth ?? this.block.width) - this.block.width;
    return this.innerX + room * SHARE[this.alignment];
  }

  get blockY(): number {
    const room = (this.layoutHeight ?? this.block.height) - this.block.height;
    return room * SHARE[this.verticalAlignment];
  }

  get bitmapFont(): BitmapFont | undefined {
    return getBitmapFont(this.style.font);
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

  /** Called after every change of the text or its style. */
  textChanged(): void {
    if (this.hasOwnSize) {
      this.laidOut = null;
      this.display.textChanged();
    } else this.sizeChanged();
  }

  private restyle<K extends keyof TextStyle>(key: K, value: TextStyle[K]): void {
    if (this.style[key] === value) return;
    this.style[key] = value;
    this.textChanged();
  }
}
