import { Label, type Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { fillText, type TextValues } from '#util/text/renderText';
import { getStyleText, type StyledPiece } from './styledText';

/** One piece of a line, in its own style. */
export class RichText {
  readonly content = new Label();
  relativeX = 0;
  readonly relativeY: number;

  constructor(readonly textinfo: StyledPiece) {
    const { size, font, color, y = 0 } = textinfo;
    if (size) this.content.fontSize = size;
    if (font) this.content.font = font;
    if (color) this.content.color = color;
    this.relativeY = y;
  }

  /** Fills in the piece's text and positions it in the line. Returns its width. */
  show(args: TextValues, x: number): number {
    const { text } = this.textinfo;
    this.content.text = fillText(text, args, (key) => {
      GameLogger.LogWarning(`arg: ${key} not exist in ${text}`);
    });
    this.relativeX = x;
    this.setContentPos();
    return this.content.textWidth;
  }

  setContentPos(): void {
    this.content.pos(this.relativeX, this.relativeY);
  }
}

/** A line of differently styled pieces whose values change. */
export class RichTextUtil {
  /** Centres the line in its parent, ignoring its offsets. */
  hmiddle = false;
  readonly textChildren: RichText[] = [];
  private parent: Node | null = null;
  private allXoff = 0;
  private allYoff = 0;

  appendRichText(richText: RichText): void {
    this.textChildren.push(richText);
  }

  renderTexToParent(parent: Node, allXoff: number, allYoff: number, args: TextValues = {}): void {
    Object.assign(this, { parent, allXoff, allYoff });
    for (const { content } of this.textChildren) parent.addChild(content);
    this.arrange(args, allXoff, allYoff);
  }

  removefromParent(): void {
    for (const { content } of this.textChildren) this.parent?.removeChild(content);
  }

  /** Shows new values. */
  updateRichText(args: TextValues): void {
    if (this.parent) this.renderTexToParent(this.parent, this.allXoff, this.allYoff, args);
  }

  /** Shows new values at the position of another table line with the same number of pieces. */
  updateText(richTextId: string, args: TextValues): void {
    const line = getStyleText(richTextId);
    if (!line) return;
    if (line.children.length !== this.textChildren.length)
      return GameLogger.LogWarning('update text cannot match');
    this.arrange(args, line.allXoff, line.allYoff);
  }

  private arrange(args: TextValues, allXoff: number, allYoff: number): void {
    let width = 0;
    for (const piece of this.textChildren) width += piece.show(args, width);
    const x = this.hmiddle ? ((this.parent?.width ?? 0) - width) / 2 : allXoff;
    const y = this.hmiddle ? 0 : allYoff;
    for (const { content } of this.textChildren) content.pos(content.x + x, content.y + y);
  }
}

export class RichTextMaker {
  /** Adds a line from the rich text table to a node; does nothing for an unknown id. */
  static makeRichTextById(
    parent: Node,
    id: string,
    args?: TextValues,
    hmiddle = false,
  ): RichTextUtil | undefined {
    const line = getStyleText(id);
    if (!line) return undefined;
    const richText = new RichTextUtil();
    richText.hmiddle = hmiddle;
    for (const piece of line.children) richText.appendRichText(new RichText(piece));
    richText.renderTexToParent(parent, line.allXoff, line.allYoff, args);
    return richText;
  }
}
