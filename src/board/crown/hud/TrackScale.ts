/** The least width of the track per milestone, and the largest share of the track that the milestones take beside a record. */
const MIN_SPACING = 50;
const MAX_SHARE = 0.9;

/** Where levels lie on the milestone track. */
export class TrackScale {
  private readonly top: number;
  /** The part of the track that the milestones take. */
  private readonly length: number;

  /** `record` is the record marker's level. It has a place only beyond the last milestone. */
  constructor(
    private readonly milestones: readonly number[],
    private readonly record: number,
    private readonly width: number,
    private readonly markerWidth: number,
  ) {
    this.top = milestones.at(-1) ?? 1;
    const share = Math.max((width * this.top) / record, MIN_SPACING * milestones.length);
    this.length = this.hasRecord ? Math.min(share, MAX_SHARE * width) : width;
  }

  get hasRecord(): boolean {
    return this.record > this.top;
  }

  /** The centre of a milestone's or the record's marker, from the track's left end. */
  xOf(level: number): number {
    const { top, markerWidth } = this;
    if (level > top) return this.width - markerWidth / 2;
    return markerWidth / 2 + (level === 1 ? 0 : level / top) * (this.length - markerWidth);
  }

  /** How much of a bar a level fills. */
  fractionOf(level: number): number {
    const { top, record, width } = this;
    const span = this.xOf(top) - this.xOf(this.milestones[0] ?? top);
    if (level <= top) return ((level / top) * span) / width;
    return this.hasRecord
      ? Math.min(1, (span + ((level - top) / (record - top)) * (width - span)) / width)
      : 1;
  }
}
