import type { TraceEvent } from '../trace';

/** A page can't read its own CPU time, so the stopwatch leaves marks in the trace, which has it. */
export const stopwatch = {
  isRunning: false,

  start(): void {
    if (!this.isRunning) mark('start');
    this.isRunning = true;
  },

  stop(): void {
    if (this.isRunning) mark('stop');
    this.isRunning = false;
  },

  /** Stops, and books the time since the last lap under a name. */
  lap(name: string): void {
    this.stop();
    mark(name);
  },
};

const PREFIX = 'stopwatch ';

function mark(name: string): void {
  performance.mark(PREFIX + name);
  // The page's own list of marks would count as a leak.
  performance.clearMarks();
}

/** The longest lap of each name in a trace, in milliseconds. */
export function longestLaps(events: TraceEvent[]): Map<string, number> {
  const laps = new Map<string, number>();
  let microseconds = 0;
  for (const event of events.filter(({ name }) => name.startsWith(PREFIX)).sort((a, b) => a.tts - b.tts)) {
    const [name, tts] = [event.name.slice(PREFIX.length), event.tts];
    if (name === 'start') microseconds -= tts;
    else if (name === 'stop') microseconds += tts;
    else {
      laps.set(name, Math.max(laps.get(name) ?? 0, microseconds / 1000));
      microseconds = 0;
    }
  }
  return laps;
}
