import { clock } from '../kernel/Clock';
import type { AudioOutput, PlayOptions, SoundData, Voice } from './AudioOutput';

/** Simulates playback without output: in Node.js, and while audio is still locked. */
export function playSilently(
  { duration }: SoundData,
  { start, loop, volume }: PlayOptions,
  ended: () => void,
): Voice {
  const from = clock.now - start;
  const voice = {
    volume,
    get position() {
      return loop ? (clock.now - from) % duration : Math.min(clock.now - from, duration);
    },
    stop: () => clock.clearAll(voice),
  };
  if (!loop) clock.once(duration - start, voice, ended);
  return voice;
}

/** An output that plays nothing; every sound lasts one second. */
export const silentAudio: AudioOutput = {
  decode: (file, done) => done({ duration: 1000, bytes: file.byteLength }),
  play: playSilently,
};
