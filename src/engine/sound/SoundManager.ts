import type { SoundData } from '../host/AudioOutput';
import { device } from '../host/device';
import { host } from '../host/Host';
import { clock } from '../kernel/Clock';
import type { Handler } from '../kernel/Handler';
import { type Claim, disown, own } from '../kernel/ownership';
import { formatUrl } from '../load/formatUrl';
import { parsers } from '../load/Loader';
import { loadOne } from '../load/load';
import { clearRes, getRes } from '../load/resources';
import { SoundChannel } from './SoundChannel';

/** How long a sound that nothing plays any more is kept for the next time. */
const KEEP_MS = 2500;
/** Decoded music takes this much and more; no host keeps it unused. */
const LARGE = 4 * 1024 * 1024;

/** Plays effects side by side, and one piece of music. */
export class SoundManager {
  private readonly channels = new Set<SoundChannel>();
  private music: SoundChannel | null = null;
  private readonly silences = new Set<Claim>();
  private mute = false;
  private volumes = { sound: 1, music: 1 };

  /** What plays, waits for its file, or is paused. */
  get playing(): readonly SoundChannel[] {
    return [...this.channels];
  }

  /** The channel of the present music. */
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

  /** Mutes everything until the claim or its owner ends, whatever the settings say: for a film, or a call. */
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
   * Plays an effect so many times, 0 without end. `complete` runs when it is over, also when it couldn't be played, but
   * not when it is stopped.
   */
  playSound(url: string, loops = 1, complete: Handler | null = null, startTime = 0): SoundChannel {
    return this.open(url, loops, complete, startTime, () => this.volumes.sound);
  }

  /** Plays a piece of music in place of the present one. */
  playMusic(url: string, loops = 0, complete: Handler | null = null, startTime = 0): SoundChannel {
    this.stopMusic();
    this.music = this.open(url, loops, complete, startTime, () => this.volumes.music);
    return this.music;
  }

  stopMusic(): void {
    this.music?.stop();
    this.music = null;
  }

  /** Stops every playing of a sound. */
  stopSound(url: string): void {
    for (const channel of this.channels) if (channel.url === url) channel.stop();
  }

  stopAll(): void {
    for (const channel of this.channels) channel.stop();
    this.music = null;
  }

  /** Frees a sound unless something plays it. */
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
    volume: () => number,
  ): SoundChannel {
    const loudness = () => (this.mute || this.silences.size > 0 ? 0 : volume());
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
    loadOne(url, channel, loaded, { type: 'sound' });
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
