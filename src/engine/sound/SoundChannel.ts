import type { SoundData, Voice } from '../host/AudioOutput';
import { host } from '../host/Host';
import type { Handler } from '../kernel/Handler';

/** One playback of a sound. It exists from the request on, and starts once the file has loaded. */
export class SoundChannel {
  /** Paused, stopped or finished. */
  isStopped = false;

  private sound: SoundData | null = null;
  private voice: Voice | null = null;
  private at: number;
  private own = 1;
  private over = false;

  constructor(
    readonly url: string,
    /** Remaining plays; 0 loops forever. */
    private loops: number,
    private readonly startTime: number,
    private readonly complete: Handler | null,
    /** The current volume of its category (effects or music), including muting. */
    private readonly loudness: () => number,
    private readonly ended: (channel: SoundChannel) => void,
  ) {
    this.at = startTime;
  }

  /** The playback position in milliseconds. */
  get position(): number {
    return this.voice?.position ?? this.at;
  }

  /** Milliseconds; 0 until the file has loaded. */
  get duration(): number {
    return this.sound?.duration ?? 0;
  }

  get volume(): number {
    return this.own;
  }
  set volume(value: number) {
    this.own = value;
    this.refreshVolume();
  }

  /** Applies a change of its category's volume. */
  refreshVolume(): void {
    if (this.voice) this.voice.volume = this.own * this.loudness();
  }

  /** Supplies the loaded sound; null means that loading failed, which ends the channel. */
  load(sound: SoundData | null): void {
    this.sound = sound;
    if (!sound) this.end();
    else if (!this.isStopped) this.start();
  }

  /** Plays from the beginning. */
  play(): void {
    this.pause();
    this.at = this.startTime;
    this.resume();
  }

  pause(): void {
    this.at = this.position;
    this.voice?.stop();
    this.voice = null;
    this.isStopped = true;
  }

  resume(): void {
    if (this.over || !this.isStopped) return;
    this.isStopped = false;
    if (this.sound) this.start();
  }

  /** Stops permanently, without running the completion handler. */
  stop(): void {
    if (this.over) return;
    this.pause();
    this.over = true;
    this.ended(this);
  }

  private start(): void {
    const options = { start: this.at, loop: this.loops === 0, volume: this.own * this.loudness() };
    this.voice = host.audio?.play(this.sound!, options, () => this.passed()) ?? null;
    if (!this.voice) this.end();
  }

  /** Called when one play-through has finished. */
  private passed(): void {
    this.voice = null;
    this.at = this.startTime;
    this.loops--;
    if (this.loops > 0) this.start();
    else this.end();
  }

  private end(): void {
    this.stop();
    this.complete?.run();
  }
}
