import { clock } from '../kernel/Clock';
import type { AudioOutput, PlayOptions, SoundData, Voice } from './AudioOutput';

/** Lets a sound take its time unheard: in Node.js, and where the player hasn't yet allowed any. */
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

/** Every file is a second long. */
export const silentAudio: AudioOutput = {
  decode: (file, done) => done({ duration: 1000, bytes: file.byteLength }),
  play: playSilently,
};
