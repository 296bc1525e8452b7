import type { TraceEvent } from '../trace';

/** A page can't read its own CPU time, so the stopwatch leaves time stamps in the trace, which has it. */
export const stopwatch = {
  isRunning: false,

  start(): void {
    if (!this.isRunning) console.timeStamp('start');
    this.isRunning = true;
  },

  stop(): void {
    if (this.isRunning) console.timeStamp('stop');
    this.isRunning = false;
  },

  /** Stops, and books the time since the last lap under a name. */
  lap(name: string): void {
    this.stop();
    console.timeStamp(name);
  },
};

/** The longest lap of each name in a trace, in milliseconds. */
export function longestLaps(events: TraceEvent[]): Map<string, number> {
  const laps = new Map<string, number>();
  let microseconds = 0;
  for (const { args, tts } of events
    .filter(({ name }) => name === 'TimeStamp')
    .sort((a, b) => a.tts - b.tts)) {
    const name = args.data!.message!;
    if (name === 'start') microseconds -= tts;
    else if (name === 'stop') microseconds += tts;
    else {
      laps.set(name, Math.max(laps.get(name) ?? 0, microseconds / 1000));
      microseconds = 0;
    }
  }
  return laps;
}
