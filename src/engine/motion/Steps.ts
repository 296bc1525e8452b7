import { EventDispatcher } from '../kernel/EventDispatcher';
import { isEnded } from '../kernel/ownership';
import { raiseError } from '../Stage';
import { type EaseName, easeOf } from './eases';
import { Track } from './Track';

/** The target's properties that a step changes, with their end values. */
export type Changes<T> = { [K in keyof T]?: T[K] };

/** The steps of a timeline: what changes, and when. */
export class Steps extends EventDispatcher {
  protected tracks: Track[] = [];
  protected readonly labels = new Map<string, number>();
  protected length = 0;
  private lastStart = 0;

  /** Where the next step is appended, in milliseconds. It is also where a pass ends. */
  get cursor(): number {
    return this.length;
  }
  set cursor(ms: number) {
    this.length = Math.max(0, ms);
  }

  /** Appends a step, `offset` milliseconds after the cursor. A step of 0 ms sets its values instantly. */
  append<T extends object>(target: T, changes: Changes<T>, ms: number, ease?: EaseName, offset = 0): this {
    const start = Math.max(0, this.length + offset);
    const end = start + Math.max(0, ms);
    for (const property of Object.keys(changes)) {
      this.track(target, property).add(start, end, changes[property as keyof T], easeOf(ease));
    }
    this.lastStart = start;
    this.length = Math.max(this.length, end);
    return this;
  }

  /** Appends a step that starts together with the one before. */
  beside<T extends object>(target: T, changes: Changes<T>, ms: number, ease?: EaseName): this {
    return this.append(target, changes, ms, ease, this.lastStart - this.length);
  }

  wait(ms: number): this {
    this.cursor += ms;
    return this;
  }

  /** Adds a label at the cursor. */
  label(name: string): this {
    this.labels.set(name, this.length);
    return this;
  }

  /** Whether it changes one of these properties of a target. */
  moves(target: object, properties: ReadonlySet<string>): boolean {
    return this.tracks.some((track) => track.target === target && properties.has(track.property));
  }

  private track(target: object, property: string): Track {
    const known = this.tracks.findLast((track) => track.target === target && track.property === property);
    if (known) return known;
    const track = new Track(target, property);
    this.tracks.push(track);
    return track;
  }

  protected show(time: number): void {
    for (const track of this.tracks) {
      if (track.yieldedTo || isEnded(track.target)) continue;
      try {
        track.show(time);
      } catch (error) {
        this.tracks = this.tracks.filter((one) => one !== track);
        raiseError(error, track.target);
      }
    }
  }
}
