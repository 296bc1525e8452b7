/** A sound that has been fetched and decoded. */
export interface SoundData {
  /** Milliseconds. */
  duration: number;
  /** What it holds in memory. */
  bytes: number;
  /** What the output plays: decoded samples, or the host's own audio object. */
  samples?: unknown;
}

/** One sound as it is heard. */
export interface Voice {
  volume: number;
  /** Milliseconds from the start of the sound. */
  readonly position: number;
  stop(): void;
}

export interface PlayOptions {
  /** Milliseconds into the sound. */
  start: number;
  loop: boolean;
  volume: number;
}

/** Where sounds are heard. */
export interface AudioOutput {
  /** Takes a sound by its address, where the host plays files by itself; elsewhere they are fetched and decoded. */
  open?(url: string, done: (sound: SoundData | null) => void): void;
  /** Decodes a sound file; null when it can't. */
  decode(file: ArrayBuffer, done: (sound: SoundData | null) => void): void;
  /** `ended` runs when the sound is over, not when it is stopped. */
  play(sound: SoundData, options: PlayOptions, ended: () => void): Voice;
  /** Gives back what the host holds for a sound. */
  free?(sound: SoundData): void;
}
