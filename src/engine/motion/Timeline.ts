import { clock } from '../kernel/Clock';
import { type Claim, disown, isEnded, own } from '../kernel/ownership';
import { raiseError } from '../Stage';
import { Steps } from './Steps';
import { NEAR } from './Track';

/** The duration of an animation frame; much of the game counts its delays in this unit. */
export const ANI_FRAME_INTERVAL = 1000 / 30;

/** `alternate` runs forward and back again in each pass. */
export type Direction = 'forward' | 'backward' | 'alternate';

const running = new Set<Timeline>();

/**
 * Animates properties of nodes and other objects in timed steps, and emits 'complete' after every pass. Destroying
 * any one target stops the whole timeline.
 */
export class Timeline extends Steps implements Claim {
  /** Playback speed; 1 is normal. */
  rate = 1;
  destroyed = false;

  private playing = false;
  private loop = false;
  private direction: Direction = 'forward';
  /** Milliseconds into the pass. */
  private passed = 0;
  private startedIn = -1;
  private hasMoved = false;
  /** While playing: the objects whose release stops the timeline. */
  private holders: Set<object> | null = null;

  /** Releasing `owner` also stops the timeline. */
  constructor(
    protected readonly owner: object | null = null,
    readonly frameMs = ANI_FRAME_INTERVAL,
  ) {
    super();
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  /** Whether it has advanced since the last `play`. */
  get hasBegun(): boolean {
    return this.hasMoved;
  }

  /** Whether it is running backwards, or was when it stopped. */
  get isReversed(): boolean {
    return this.direction === 'backward' || (this.direction === 'alternate' && this.passed > this.length);
  }

  /** The length in whole frames. */
  get frames(): number {
    return Math.floor(this.length / this.frameMs + NEAR);
  }

  /** The current frame, rounded down. */
  get frame(): number {
    return Math.floor(this.time / this.frameMs + NEAR);
  }

  private get time(): number {
    if (this.direction === 'backward') return this.length - this.passed;
    return this.passed <= this.length ? this.passed : 2 * this.length - this.passed;
  }

  /** Plays from a frame or label, which is applied immediately. Restarts if it is already playing. */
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
  playBack(from: number | string = this.length / this.frameMs, loop = false): this {
    return this.play(from, loop, 'backward');
  }

  /** Jumps to a frame or label, and continues from there if it is playing. */
  goto(position: number | string): this {
    const ms = typeof position === 'number' ? position * this.frameMs : (this.labels.get(position) ?? 0);
    const time = Math.max(0, Math.min(ms, this.length));
    this.passed = this.direction === 'backward' ? this.length - time : time;
    for (const track of this.tracks) track.restart();
    this.show(this.time);
    return this;
  }

  /** Stops at the current position. */
  stop(): this {
    this.playing = false;
    running.delete(this);
    for (const holder of this.holders ?? []) disown(holder, this);
    this.holders = null;
    return this;
  }

  /** Continues after `stop`, with the same direction and looping. */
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

  /** Called when one of its targets, or its owner, is released. */
  end(): void {
    this.stop();
    this.passed = 0;
  }

  /** Called by the clock. */
  move(delta: number): void {
    if (this.startedIn === clock.frame) return;
    this.hasMoved = true;
    this.passed += delta * this.rate;
    if (this.passed < this.passLength - NEAR) this.show(this.time);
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

  protected endPass(again: boolean): void {
    const { passLength } = this;
    if (again) {
      this.passed = passLength > 0 ? Math.max(0, this.passed - passLength) % passLength : 0;
      for (const track of this.tracks) track.restart();
    } else {
      this.stop();
      this.passed = passLength;
    }
    this.show(this.time);
    this.event('complete');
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
