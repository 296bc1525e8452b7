const MOST_REPORTS = 200;
const MOST_BYTES = 1_000_000;

/** The latest reports of one kind. They are stored as JSON, because a parsed report can be many times larger. */
export class RecentReports {
  private readonly texts: string[] = [];
  private bytes = 0;

  add(report: unknown): void {
    const text = JSON.stringify(report);
    const size = Buffer.byteLength(text);
    if (size > MOST_BYTES) return;
    this.texts.push(text);
    this.bytes += size;
    while (this.texts.length > MOST_REPORTS || this.bytes > MOST_BYTES) {
      this.bytes -= Buffer.byteLength(this.texts.shift()!);
    }
  }

  toJSON(): unknown[] {
    return this.texts.map((text) => JSON.parse(text));
  }
}
