/**
 * Limits the time that one frame spends on painting new texts. Rasterising glyphs is the main cost of opening a page, so
 * on a slow device its texts appear over the first frames of the opening animation instead of stalling it.
 */
class PaintBudget {
  ms = 8;
  /** True while a frame is drawn. */
  isLimited = false;
  private firstPaint: number | null = null;

  /** Applies the limit while a frame is drawn. Anything else that renders, such as a screenshot, gets all its texts. */
  limit(draw: () => void): void {
    this.isLimited = true;
    this.firstPaint = null;
    try {
      draw();
    } finally {
      this.isLimited = false;
    }
  }

  /** Whether there is time to paint a text that could wait. There always is for the first of a frame. */
  hasTime(): boolean {
    if (!this.isLimited) return true;
    const now = Date.now();
    this.firstPaint ??= now;
    return now - this.firstPaint < this.ms;
  }
}

export const paintBudget = new PaintBudget();
