import type { SoundData } from '../host/AudioOutput';
import { device } from '../host/device';
import { host } from '../host/Host';
import { clock } from '../kernel/Clock';
import type { Handler } from '../kernel/Handler';
import { type Claim, disown, own } from '../kernel/ownership';
import { formatUrl } from '../load/formatUrl';
import { parsers } from '../load/Loader';
import { loadOne, loadUntilDone } from '../load/load';
import { clearRes, getRes } from '../load/resources';
import { SoundChannel } from './SoundChannel';

/** How long an unused sound stays cached. */
const KEEP_MS = 2500;
/** Sounds of this size or more, such as decoded music, are freed when unused on every host. */
const LARGE = 4 * 1024 * 1024;

/** Plays any number of sound effects at once, and one music track. */
export class SoundManager {
  private readonly channels = new Set<SoundChannel>();
  private music: SoundChannel | null = null;
  private readonly silences = new Set<Claim>();
  private mute = false;
  private volumes = { sound: 1, music: 1 };

  /** The channels that are playing, loading or paused. */
  get playing(): readonly SoundChannel[] {
    return [...this.channels];
  }

  /** The channel of the current music. */
  get musicChannel(): SoundChannel | null {
    return this.music;
  }

  get muted(): boolean {
    return this.mute;
  }
  set muted(value: boolean) {
    this.mute = value;
    this.refresh();
  }

  get soundVolume(): number {
    return this.volumes.sound;
  }
  set soundVolume(value: number) {
    this.volumes.sound = value;
    this.refresh();
  }

  get musicVolume(): number {
    return this.volumes.music;
  }
  set musicVolume(value: number) {
    this.volumes.music = value;
    this.refresh();
  }

  /** Mutes everything, regardless of settings, until the claim ends or its owner is released: for a video or a call. */
  silence(owner: object): Claim {
    const claim: Claim = {
      end: () => {
        disown(owner, claim);
        if (this.silences.delete(claim)) this.refresh();
      },
    };
    own(owner, claim);
    this.silences.add(claim);
    this.refresh();
    return claim;
  }

  /**
   * Plays an effect `loops` times; 0 loops forever. `complete` runs when it finishes or fails to play, but not when
   * it is stopped.
   */
  playSound(url: string, loops = 1, complete: Handler | null = null, startTime = 0): SoundChannel {
    return this.open(url, loops, complete, startTime, 'sound');
  }

  /** Plays a music track, replacing the current one. */
  playMusic(url: string, loops = 0, complete: Handler | null = null, startTime = 0): SoundChannel {
    this.stopMusic();
    this.music = this.open(url, loops, complete, startTime, 'music');
    return this.music;
  }

  stopMusic(): void {
    this.music?.stop();
    this.music = null;
  }

  stopAll(): void {
    for (const channel of this.channels) channel.stop();
    this.music = null;
  }

  /** Frees a sound unless it is playing. */
  disposeSound(url: string): void {
    if (this.playing.some((channel) => channel.url === url)) return;
    const sound = getRes(url) as SoundData | undefined;
    if (!sound) return;
    host.audio?.free?.(sound);
    clearRes(url);
  }

  private open(
    url: string,
    loops: number,
    complete: Handler | null,
    startTime: number,
    kind: 'sound' | 'music',
  ): SoundChannel {
    const loudness = () => (this.mute || this.silences.size > 0 ? 0 : this.volumes[kind]);
    const channel = new SoundChannel(url, loops, startTime * 1000, complete, loudness, (ended) => {
      this.channels.delete(ended);
      if (this.music === ended) this.music = null;
      this.freeLater(ended);
    });
    this.channels.add(channel);
    const loaded = (sound: unknown) => {
      if (this.channels.has(channel)) channel.load(sound as SoundData | null);
      else this.freeLater(channel);
    };
    // A single effect whose load is cancelled would come too late.
    const load = kind === 'music' || loops === 0 ? loadUntilDone : loadOne;
    load(url, channel, loaded, { type: 'sound' });
    return channel;
  }

  private freeLater({ url }: SoundChannel): void {
    const sound = getRes(url) as SoundData | undefined;
    if (!sound || (!device.miniGame && sound.bytes < LARGE)) return;
    clock.once(KEEP_MS, {}, () => this.disposeSound(url));
  }

  private refresh(): void {
    for (const channel of this.channels) channel.refreshVolume();
  }
}

export const soundManager = new SoundManager();

parsers.set('sound', (file, done, path) => {
  if (!host.audio) return done(null, 'This host has no sound.');
  host.audio.decode(file as ArrayBuffer, (sound) => done(sound, `${formatUrl(path)} holds no sound.`));
});
