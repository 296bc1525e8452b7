import type { SoundData, Voice } from '../host/AudioOutput';
import { host } from '../host/Host';

/** One playback of a sound. It exists from the request on, and starts once the file has loaded. */
export class SoundChannel {
  /** Paused, stopped or finished. */
  isStopped = false;

  private sound: SoundData | null = null;
  private voice: Voice | null = null;
  private at = 0;
  private over = false;

  constructor(
    readonly url: string,
    /** Remaining plays; 0 loops forever. */
    private loops: number,
    /** The current volume of its category (effects or music), including muting. */
    private readonly loudness: () => number,
    private readonly ended: (channel: SoundChannel) => void,
  ) {}

  /** The playback position in milliseconds. */
  get position(): number {
    return this.voice?.position ?? this.at;
  }

  /** Applies a change of its category's volume. */
  refreshVolume(): void {
    if (this.voice) this.voice.volume = this.loudness();
  }

  /** Supplies the loaded sound; null means that loading failed, which ends the channel. */
  load(sound: SoundData | null): void {
    this.sound = sound;
    if (!sound) this.stop();
    else if (!this.isStopped) this.start();
  }

  /** Plays from the beginning. */
  play(): void {
    this.pause();
    this.at = 0;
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

  /** Stops permanently. */
  stop(): void {
    if (this.over) return;
    this.pause();
    this.over = true;
    this.ended(this);
  }

  private start(): void {
    const options = { start: this.at, loop: this.loops === 0, volume: this.loudness() };
    this.voice = host.audio?.play(this.sound!, options, () => this.passed()) ?? null;
    if (!this.voice) this.stop();
  }

  /** Called when one play-through has finished. */
  private passed(): void {
    this.voice = null;
    this.at = 0;
    this.loops--;
    if (this.loops > 0) this.start();
    else this.stop();
  }
}
