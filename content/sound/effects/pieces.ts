import { bells, marimba } from '../instruments';
import { tune } from '../score';
import { band, type Curve, glide, mix, noise, room, type Sound, saw, struck, swell, tone } from '../synth';

/** Sound effects by their name in the game. Each is synthesised only when it is built. */
export type Effects = Record<string, () => Sound>;

/** Something light that flies past or opens. */
export const whoosh = (from: number, to: number, seconds: number): Sound =>
  swell(noise(seconds, glide(from, to), 2), 0.35);

/** A bubble: the soft click of the whole game. */
export const pop = (from: number, to: number, seconds = 0.09): Sound =>
  struck(tone(seconds, glide(from, to)), seconds / 3, 0.003);

/** A blade in soft dough: a thump, a tick, and a few crumbs. */
export const stab = (pitch: number, crumbs = 0.5): Sound =>
  mix(
    [struck(tone(0.16, glide(pitch * 2.4, pitch)), 0.045)],
    [struck(noise(0.03, 3200), 0.008), 0, 0.7],
    [struck(noise(0.12, glide(1800, 700), 1), 0.035), 0.01, crumbs],
  );

/** Blade on blade. */
export const clash = (pitch: number): Sound =>
  mix(
    [struck(tone(0.24, pitch), 0.05)],
    [struck(tone(0.2, pitch * 1.51), 0.04), 0, 0.6],
    [struck(tone(0.12, pitch * 2.27), 0.02), 0, 0.4],
    [struck(noise(0.03, 5200), 0.006), 0, 0.6],
  );

/** Two coins that touch. */
export const coin = (pitch: number): Sound =>
  mix(
    [bells(pitch, 0.1), 0, 0.7],
    [bells(pitch * 1.335, 0.2), 0.055],
    [struck(noise(0.02, 4500), 0.005), 0, 0.3],
  );

/** A dog's voice: a rough tone that jumps up, through an opening mouth. */
export const bark = (pitch: number, seconds = 0.13): Sound => {
  const throat: Curve = (progress) => pitch * (1 + 0.5 * Math.sin(progress * Math.PI) - 0.15 * progress);
  const voice = mix([tone(seconds, throat, saw)], [noise(seconds, 1200, 0.7), 0, 0.35]);
  const mouth = (progress: number) => pitch * (1.6 + 1.2 * Math.sin(progress * Math.PI));
  return swell(mix([band(voice, mouth, 4)], [band(voice, pitch * 4.2, 5), 0, 0.5]), 0.3);
};

/** A cat's voice: a long tone that rises and sinks, through a mouth that opens from "mi" to "aow". */
export const meow = (pitch: number, seconds = 0.42): Sound => {
  const throat: Curve = (progress) =>
    pitch * (1 + 0.28 * Math.sin(progress ** 0.7 * Math.PI) - 0.2 * progress);
  const voice = tone(seconds, throat, saw);
  const mouth = glide(pitch * 4.6, pitch * 1.5);
  return swell(mix([band(voice, mouth, 3)], [band(voice, pitch * 1.2, 2), 0, 0.5]), 0.3);
};

/** A small fanfare on bells over wood. */
export const jingle = (text: string, secondsPerBeat = 0.09): Sound =>
  room(
    mix([tune(bells, text, secondsPerBeat), 0, 0.7], [tune(marimba, text, secondsPerBeat), 0, 0.6]),
    0.35,
    0.4,
  );

/** Many light notes in a fast run, for glitter. */
export const sparkle = (text: string): Sound => room(tune(bells, text, 0.045), 0.4, 0.4);
