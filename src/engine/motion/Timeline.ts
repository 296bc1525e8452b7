import { clock } from '../kernel/Clock';
import { EventDispatcher } from '../kernel/EventDispatcher';
import { type Claim, disown, isEnded, own } from '../kernel/ownership';
import { raiseError } from '../Stage';
import { type EaseName, easeOf } from './eases';
import { NEAR, Track } from './Track';

/** The length of a frame of animations, the unit in which much of the game counts its delays. */
export const ANI_FRAME_INTERVAL = 1000 / 30;

/** `alternate` runs forward and back again in each pass. */
export type Direction = 'forward' | 'backward' | 'alternate';

/** What a step changes: properties of the target, reached through its setters, and their new values. */
export type Changes<T> = { [K in keyof T]?: T[K] };

const running = new Set<Timeline>();

/**
 * Moves properties of nodes and other objects along steps in time, and sends 'complete' at the end of every pass.
 * When one of its targets ends it stops for all of them.
 */
export class Timeline extends EventDispatcher implements Claim {
  /** How many times faster than written it plays. */
  rate = 1;
  destroyed = false;

  protected tracks: Track[] = [];
  protected readonly labels = new Map<string, number>();
  private length = 0;
  private lastStart = 0;

  private playing = false;
  private loop = false;
  private direction: Direction = 'forward';
  /** Milliseconds into the pass. */
  private passed = 0;
  private startedIn = -1;
  private hasMoved = false;
  /** Those whose end stops it, while it plays. */
  private holders: Set<object> | null = null;

  /** The end of an owner stops it as well. */
  constructor(
    protected readonly owner: object | null = null,
    readonly frameMs = ANI_FRAME_INTERVAL,
  ) {
    super();
  }

  // Steps

  /** Where the next step is appended, in milliseconds. It is also where a pass ends. */
  get cursor(): number {
    return this.length;
  }
  set cursor(ms: number) {
    this.length = Math.max(0, ms);
  }

  /** Appends a step, `offset` milliseconds after the cursor. One of 0 ms sets its values at once. */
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

  /** Names the moment at the cursor. */
  label(name: string): this {
    this.labels.set(name, this.length);
    return this;
  }

  private track(target: object, property: string): Track {
    const { tracks } = this;
    for (let i = tracks.length - 1; i >= 0; i--) {
      if (tracks[i].target === target && tracks[i].property === property) return tracks[i];
    }
    const track = new Track(target, property);
    tracks.push(track);
    return track;
  }

  // Playing

  get isPlaying(): boolean {
    return this.playing;
  }

  /** Whether it has moved anything since it was last played. */
  get hasBegun(): boolean {
    return this.hasMoved;
  }

  /** Whether it runs backwards, or did so last. */
  get isReversed(): boolean {
    return this.direction === 'backward' || (this.direction === 'alternate' && this.passed > this.length);
  }

  /** The length in whole frames. */
  get frames(): number {
    return Math.floor(this.length / this.frameMs + NEAR);
  }

  /** The whole frame that is shown. */
  get frame(): number {
    return Math.floor(this.time / this.frameMs + NEAR);
  }

  private get time(): number {
    if (this.direction === 'backward') return this.length - this.passed;
    return this.passed <= this.length ? this.passed : 2 * this.length - this.passed;
  }

  /** Plays from a frame or a label, which shows at once. A run that is under way starts anew. */
  play(from: number | string = 0, loop = false, direction: Direction = 'forward'): this {
    if (this.destroyed || isEnded(this.owner)) return this;
    this.stop();
    this.direction = direction;
    this.loop = loop;
    this.hasMoved = false;
    for (const track of this.tracks) track.yieldedTo = null;
    this.goto(from);
    this.start();
    return this;
  }

  /** Plays backwards, from the end or an earlier frame, down to frame 0. */
  playBack(from: number | string = this.frames, loop = false): this {
    return this.play(from, loop, 'backward');
  }

  /** Shows a frame or label, and goes on from there if it plays. */
  goto(position: number | string): this {
    const ms = typeof position === 'number' ? position * this.frameMs : (this.labels.get(position) ?? 0);
    const time = Math.max(0, Math.min(ms, this.length));
    this.passed = this.direction === 'backward' ? this.length - time : time;
    for (const track of this.tracks) track.restart();
    this.show();
    return this;
  }

  /** Holds it where it is. */
  stop(): this {
    this.playing = false;
    running.delete(this);
    for (const holder of this.holders ?? []) disown(holder, this);
    this.holders = null;
    return this;
  }

  /** Goes on after a stop, in the same way. */
  resume(): this {
    if (this.playing || this.destroyed) return this;
    if (this.passed === 0) return this.play(this.frame, this.loop, this.direction);
    this.start();
    return this;
  }

  /** Stops it and shows frame 0. */
  reset(): this {
    this.stop();
    this.direction = 'forward';
    return this.goto(0);
  }

  /** Jumps to the end of the run; 'complete' follows as usual. */
  finish(): void {
    if (this.playing) this.endPass(false);
  }

  destroy(): void {
    if (this.destroyed) return;
    this.stop();
    this.destroyed = true;
    this.tracks = [];
    this.offAll();
  }

  /** One of its targets, or its owner, has ended. */
  end(): void {
    this.stop();
    this.passed = 0;
  }

  /** Called by the clock. */
  move(delta: number): void {
    if (this.startedIn === clock.frame) return;
    this.hasMoved = true;
    this.passed += delta * this.rate;
    if (this.passed < this.passLength - NEAR) this.show();
    else this.endPass(this.loop);
  }

  private start(): void {
    this.tracks = this.tracks.filter((track) => !isEnded(track.target));
    this.playing = true;
    this.startedIn = clock.frame;
    running.add(this);
    this.holders = new Set(this.tracks.map((track) => track.target));
    if (this.owner) this.holders.add(this.owner);
    for (const holder of this.holders) own(holder, this);
  }

  private get passLength(): number {
    return this.direction === 'alternate' ? 2 * this.length : this.length;
  }

  private endPass(again: boolean): void {
    const { passLength } = this;
    if (again) {
      this.passed = passLength > 0 ? Math.max(0, this.passed - passLength) % passLength : 0;
      for (const track of this.tracks) track.restart();
    } else {
      this.stop();
      this.passed = passLength;
    }
    this.show();
    this.event('complete');
  }

  private show(): void {
    const { time } = this;
    for (const track of this.tracks) {
      if (track.yieldedTo) continue;
      try {
        track.show(time);
      } catch (error) {
        this.tracks = this.tracks.filter((one) => one !== track);
        raiseError(error, this.owner ?? track.target);
      }
    }
  }
}

clock.each('tween', (delta) => {
  for (const timeline of running) {
    try {
      timeline.move(delta);
    } catch (error) {
      raiseError(error, timeline);
    }
  }
});
