/*
 * Shares one AudioContext, created by the first `decode` or `play`. A sound played through it gets
 * its own source and gain node, wrapped in a voice that counts in milliseconds while the context
 * counts in seconds. While the context isn't running, effects go to the silent player, but a loop
 * is started anyway and becomes audible once the context resumes.
 */
import type { AudioOutput, PlayOptions, SoundData, Voice } from '../AudioOutput';
import { playSilently } from '../silentAudio';

/** The user gestures that unlock audio. */
const GESTURES = ['pointerup', 'touchend', 'keydown'] as const;

/** Plays decoded samples through Web Audio. Silent until the first user gesture, and while the page is hidden. */
export function webAudio(): AudioOutput {
  let context: AudioContext | null = null;

  const wake = () => {
    if (context && context.state !== 'running' && !document.hidden) void context.resume();
  };
  const open = () => {
    if (context) return context;
    context = new AudioContext({ latencyHint: 'interactive' });
    for (const type of GESTURES) addEventListener(type, wake, { passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void context?.suspend();
      else wake();
    });
    return context;
  };

  return {
    decode(file, done) {
      const decoded = (samples: AudioBuffer) => {
        const { duration, length, numberOfChannels } = samples;
        // Samples are 32-bit floats, hence the 4: two seconds of stereo at 48,000 Hz take 96,000 *
        // 2 * 4 = 768,000 bytes.
        done({ duration: duration * 1000, bytes: length * numberOfChannels * 4, samples });
      };
      open()
        .decodeAudioData(file)
        .then(decoded, () => done(null));
    },

    play(sound: SoundData, options: PlayOptions, ended: () => void): Voice {
      const audio = open();
      // While audio is locked, effects would queue up and all start at the first touch.
      if (audio.state !== 'running' && !options.loop) return playSilently(sound, options, ended);
      return playSamples(audio, sound, options, ended);
    },
  };
}

function playSamples(
  context: AudioContext,
  { samples, duration }: SoundData,
  { start, loop, volume }: PlayOptions,
  ended: () => void,
): Voice {
  const source = new AudioBufferSourceNode(context, { buffer: samples as AudioBuffer, loop });
  const gain = new GainNode(context, { gain: volume });
  source.connect(gain).connect(context.destination);
  source.onended = ended;
  source.start(0, start / 1000);
  // The context time at which position 0 would have played: starting 500 ms in at context time 10
  // gives 9.5, so at 12 the position is 2500 ms.
  const from = context.currentTime - start / 1000;
  return {
    get volume() {
      return gain.gain.value;
    },
    set volume(value) {
      gain.gain.value = value;
    },
    get position() {
      const played = (context.currentTime - from) * 1000;
      return loop ? played % duration : Math.min(played, duration);
    },
    stop() {
      // Stopping a source also fires its `ended` event, so the handler goes first to keep `ended`
      // for sounds that finish by themselves.
      source.onended = null;
      source.stop();
      gain.disconnect();
    },
  };
}
