import { clock } from '#engine';

const TRAIL_LENGTH = Number(process.env.TRAIL ?? 15);
/** How long a refusal takes to reach the client. */
const REFUSAL_MS = 200;

/** What a run did and what went wrong. */
export class Journal {
  taps = 0;
  /** When a refusal was last injected. */
  lastRefusal = Number.NEGATIVE_INFINITY;
  /** The pages that opened or were touched. */
  readonly pages = new Set<string>();
  /** Each problem, with the actions that led to its first occurrence. */
  private readonly problems = new Map<string, string>();
  private readonly trail: string[] = [];

  constructor(private readonly seed: number) {}

  get findings(): string[] {
    return [...this.problems].map(([problem, context]) => `${problem}\n${context}`);
  }

  note(action: string): void {
    if (this.trail.push(`${(clock.now / 1000).toFixed(1)} s ${action}`) > TRAIL_LENGTH) this.trail.shift();
  }

  /** Reports a logged error, unless it follows an injected refusal, which the client is right to log. */
  logged(message: unknown): void {
    if (clock.now > this.lastRefusal + REFUSAL_MS) this.report(`Logged: ${message}`);
  }

  report(problem: string): void {
    if (this.problems.has(problem)) return;
    this.problems.set(problem, [`SEED=${this.seed} TAPS=${this.taps}, after:`, ...this.trail].join('\n  '));
  }
}
