import type { SoundData, Voice } from '../host/AudioOutput';
import { host } from '../host/Host';
import type { Handler } from '../kernel/Handler';

/** One playing of a sound, from the request on: it starts when the file has come. */
export class SoundChannel {
  /** Paused, stopped or over. */
  isStopped = false;

  private sound: SoundData | null = null;
  private voice: Voice | null = null;
  private at: number;
  private own = 1;
  private over = false;

  constructor(
    readonly url: string,
    /** How often it is still to be played; 0 is endless. */
    private loops: number,
    private readonly startTime: number,
    private readonly complete: Handler | null,
    /** The volume of its kind, with everything that mutes it. */
    private readonly loudness: () => number,
    private readonly ended: (channel: SoundChannel) => void,
  ) {
    this.at = startTime;
  }

  /** Milliseconds of the sound that have been heard. */
  get position(): number {
    return this.voice?.position ?? this.at;
  }

  /** Milliseconds; 0 until the file has come. */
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

  /** Takes over what changed for all sounds of its kind. */
  refreshVolume(): void {
    if (this.voice) this.voice.volume = this.own * this.loudness();
  }

  /** Gives the channel its sound; null when there is none, which ends it. */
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

  /** Ends it for good; its completion doesn't run. */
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

  /** One playing is over. */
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
