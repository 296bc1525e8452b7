/** A sound that has been fetched and decoded. */
export interface SoundData {
  /** Milliseconds. */
  duration: number;
  /** Its size in memory. */
  bytes: number;
  /** What the output plays: decoded samples, or the host's own audio object. */
  samples?: unknown;
}

/** One playing instance of a sound. */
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

/** The host's audio backend. */
export interface AudioOutput {
  /** Opens a sound by URL, on hosts that play files themselves. Elsewhere sounds are downloaded and decoded. */
  open?(url: string, done: (sound: SoundData | null) => void): void;
  /** Decodes a sound file; null on failure. */
  decode(file: ArrayBuffer, done: (sound: SoundData | null) => void): void;
  /** `ended` runs when the sound finishes, not when it is stopped. */
  play(sound: SoundData, options: PlayOptions, ended: () => void): Voice;
  /** Frees the host's resources for a sound. */
  free?(sound: SoundData): void;
}
