import { Image } from '../display/Image';
import { registerKind } from '../layout/kinds';
import type { BitmapFont } from '../load/bitmapFonts';
import { readHtml } from './html';
import { StyledText } from './StyledText';
import { layOut, type TextBlock, type TextRun } from './TextBlock';

declare module '../layout/kinds' {
  interface Components {
    HTMLDivElement: RichText;
  }
}

/** A text in many looks with pictures between its letters, written in a little HTML and broken at its width. */
export class RichText extends StyledText {
  private markup = '';
  private minLineHeight = 0;
  /** The pictures in the order of the markup. */
  private pictures: Image[] = [];

  get html(): string {
    return this.markup;
  }
  set html(value: string) {
    const markup = String(value ?? '');
    if (markup === this.markup) return;
    this.markup = markup;
    for (const picture of this.pictures.splice(0)) picture.destroy();
    for (const { picture } of readHtml(markup, this.style)) if (picture) this.addPicture(picture);
    this.textChanged();
    this.event('change');
  }

  /** Least height of a line. */
  get lineHeight(): number {
    return this.minLineHeight;
  }
  set lineHeight(value: number) {
    this.minLineHeight = value;
    this.textChanged();
  }

  /** Its runs have fonts of their own, none of them made of pictures. */
  override get pictureFont(): BitmapFont | undefined {
    return undefined;
  }

  protected override layOut(): TextBlock {
    let next = 0;
    const runs: TextRun[] = readHtml(this.markup, this.style).map(({ text, style, picture }) => {
      if (!picture) return { text, style };
      const { width, height } = this.pictures[next++]!;
      return { text, style, picture: { width, height } };
    });
    const { leading, align, layoutWidth: width, minLineHeight: lineHeight } = this;
    return layOut(runs, { leading, align, width, lineHeight });
  }

  override textChanged(): void {
    super.textChanged();
    this.placePictures();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.placePictures();
  }

  private addPicture({ skin, width, height }: { skin: string; width?: number; height?: number }): void {
    const picture = new Image(skin);
    picture.width = width;
    picture.height = height;
    this.pictures.push(picture);
    this.addChild(picture);
    // One without a size gets its own once it is there.
    if (!picture.hasOwnSize) picture.on('resize', this, this.textChanged);
  }

  private placePictures(): void {
    if (this.pictures.length === 0) return;
    let next = 0;
    for (const line of this.block.lines) {
      for (const piece of line.pieces) {
        if (!piece.picture) continue;
        const top = (line.height - piece.picture.height) / 2;
        this.pictures[next++]?.pos(this.blockX + line.x + piece.x, this.blockY + line.y + top);
      }
    }
  }
}

registerKind('HTMLDivElement', RichText);
