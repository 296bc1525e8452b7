/*
 * Turns markup into styled runs and child images, which the shared layout arranges in lines.
 * Setting the markup creates the images first; laying out reads the markup again and pairs its
 * image runs with those children by order. The images are then moved to the room left for them in
 * the lines.
 */
import { Image } from '../display/Image';
import { registerKind } from '../layout/kinds';
import type { BitmapFont } from './bitmapFonts';
import { readHtml } from './html';
import { StyledText } from './StyledText';
import { layOut, type TextBlock, type TextRun } from './TextBlock';

declare module '../layout/kinds' {
  interface Components {
    HTMLDivElement: RichText;
  }
}

/** Text with mixed styles and inline images, written in a subset of HTML and wrapped at the node's width. */
export class RichText extends StyledText {
  private markup = '';
  private minLineHeight = 0;
  /** The inline images, in markup order. */
  private images: Image[] = [];

  get html(): string {
    return this.markup;
  }
  /**
   * Null and undefined count as empty markup.
   */
  set html(value: string) {
    const markup = String(value ?? '');
    if (markup === this.markup) return;
    this.markup = markup;
    // The list must be emptied before new images are added, since layout finds them by index.
    for (const image of this.images.splice(0)) image.destroy();
    for (const { image } of readHtml(markup, this.style)) if (image) this.addImage(image);
    // Has to follow the loop, because layout reads a size from the child of every image run.
    this.textChanged();
    this.event('change');
  }

  /** The minimum line height. */
  get lineHeight(): number {
    return this.minLineHeight;
  }
  set lineHeight(value: number) {
    this.minLineHeight = value;
    this.textChanged();
  }

  /** Each run has its own font; bitmap fonts aren't supported. */
  override get bitmapFont(): BitmapFont | undefined {
    return undefined;
  }

  protected override layOut(): TextBlock {
    let next = 0;
    const runs: TextRun[] = readHtml(this.markup, this.style).map(({ text, style, image }) => {
      if (!image) return { text, style };
      // Takes the node's current size, so an image that resized on loading gets the right room.
      const { width, height } = this.images[next++]!;
      return { text, style, image: { width, height } };
    });
    const { leading, align, layoutWidth: width, minLineHeight: lineHeight } = this;
    return layOut(runs, { leading, align, width, lineHeight });
  }

  override textChanged(): void {
    super.textChanged();
    this.placeImages();
  }

  /**
   * A new size can change the wrapping and the space that alignment shares out, so the images move
   * too.
   */
  protected override sizeChanged(): void {
    super.sizeChanged();
    this.placeImages();
  }

  private addImage({ skin, width, height }: { skin: string; width?: number; height?: number }): void {
    const image = new Image(skin);
    image.width = width;
    image.height = height;
    this.images.push(image);
    this.addChild(image);
    // An image without an explicit size gets one when it has loaded.
    if (!image.hasOwnSize) image.on('resize', this, this.textChanged);
  }

  private placeImages(): void {
    if (this.images.length === 0) return;
    let next = 0;
    for (const line of this.block.lines) {
      for (const piece of line.pieces) {
        if (!piece.image) continue;
        // Centres the image in its line: one 20 high in a line of 40 starts 10 below the line's
        // top.
        const top = (line.height - piece.image.height) / 2;
        this.images[next++]?.pos(this.blockX + line.x + piece.x, this.blockY + line.y + top);
      }
    }
  }
}

registerKind('HTMLDivElement', RichText);
