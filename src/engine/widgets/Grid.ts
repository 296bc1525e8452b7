/** The positions of a list's cells: consecutive lines along the scroll axis, each of one or more cells. */
export class Grid {
  /** Size of a cell, and the gaps between cells; a gap may be negative. */
  cellWidth = 0;
  cellHeight = 0;
  gapX = 0;
  gapY = 0;
  vertical = true;
  /** Cells in a line. */
  perLine = 1;

  /** The distance from one line to the next. */
  private get pitch(): number {
    return Math.max(1, this.vertical ? this.cellHeight + this.gapY : this.cellWidth + this.gapX);
  }

  private get thickness(): number {
    return this.vertical ? this.cellHeight : this.cellWidth;
  }

  /** How many cells fit side by side across the scroll axis. */
  fitting(across: number): number {
    const [size, gap] = this.vertical ? [this.cellWidth, this.gapX] : [this.cellHeight, this.gapY];
    return Math.max(1, Math.floor((across + gap + 0.5) / Math.max(1, size + gap)));
  }

  x(index: number): number {
    const column = this.vertical ? index % this.perLine : Math.floor(index / this.perLine);
    return column * (this.cellWidth + this.gapX);
  }

  y(index: number): number {
    const row = this.vertical ? Math.floor(index / this.perLine) : index % this.perLine;
    return row * (this.cellHeight + this.gapY);
  }

  /** Length of `count` cells along the scroll axis. */
  length(count: number): number {
    const lines = Math.ceil(count / this.perLine);
    return lines > 0 ? (lines - 1) * this.pitch + this.thickness : 0;
  }

  /** The first cell that reaches beyond `start`, and the first one that begins at `end` or later. */
  range(start: number, end: number, count: number): [from: number, to: number] {
    const first = Math.max(0, Math.floor((start - this.thickness) / this.pitch) + 1);
    const last = Math.max(first, Math.ceil(end / this.pitch));
    return [Math.min(count, first * this.perLine), Math.min(count, last * this.perLine)];
  }
}
