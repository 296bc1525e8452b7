import { band, mix, noise, RATE, reed, type Sound, saw, sine, struck, swell, tone } from './synth';

/** Plays a note with a pitch in hertz and a length in seconds. Its decay may last longer. */
export type Instrument = (pitch: number, seconds: number) => Sound;

/** Wooden bars: round, short and friendly. Used for buttons and most tunes. */
export const marimba: Instrument = (pitch) =>
  mix(
    [struck(tone(0.7, pitch), 0.16)],
    [struck(tone(0.2, pitch * 3.98), 0.035), 0, 0.3],
    [struck(noise(0.02, 2500), 0.004), 0, 0.25],
  );

/** A thumb piano: small metal tines, plucked softly. */
export const kalimba: Instrument = (pitch) =>
  mix(
    [struck(tone(1.1, pitch), 0.3, 0.004)],
    [struck(tone(0.4, pitch * 2), 0.12, 0.004), 0, 0.2],
    [struck(tone(0.12, pitch * 5.8), 0.025), 0, 0.12],
  );

/** A glockenspiel: light and sparkling, for everything that is won. */
export const bells: Instrument = (pitch) =>
  mix(
    [struck(tone(1, pitch), 0.28)],
    [struck(tone(0.6, pitch * 2.76), 0.11), 0, 0.35],
    [struck(tone(0.3, pitch * 5.4), 0.05), 0, 0.15],
  );

/** A plucked nylon string: noise in a delay loop, smoothed on each pass. */
export const ukulele: Instrument = (pitch, seconds) => {
  // Subtract the half sample of delay that the smoothing adds.
  const period = RATE / pitch - 0.5;
  const whole = Math.floor(period);
  const part = period - whole;
  const string = new Float32Array(Math.ceil(Math.min(1.2, seconds + 0.5) * RATE));
  string.set(band(noise(whole / RATE, 2200, 0.8), 1500, 0.7));
  let last = 0;
  for (let index = whole + 1; index < string.length; index++) {
    const back = string[index - whole]! * (1 - part) + string[index - whole - 1]! * part;
    string[index] = string[index]! + 0.996 * 0.5 * (back + last);
    last = back;
  }
  return struck(string, 0.4, 0.003).map((value) => value * 3);
};

export const bass: Instrument = (pitch, seconds) =>
  mix([struck(tone(seconds + 0.15, pitch), 0.45, 0.008)], [struck(tone(0.3, pitch * 2), 0.12), 0, 0.25]);

/** A soft pad that fades in and out. */
export const pad: Instrument = (pitch, seconds) =>
  swell(
    mix(
      [tone(seconds * 1.25, pitch * 1.003)],
      [tone(seconds * 1.25, pitch * 0.997, reed), 0, 0.6],
      [tone(seconds * 1.25, pitch * 2.002), 0, 0.15],
    ),
    0.35,
  );

/** A small flute or a whistling mouth. */
export const whistle: Instrument = (pitch, seconds) => {
  const wobble = (progress: number) => pitch * (1 + 0.006 * Math.sin(progress * seconds * 34));
  return swell(mix([tone(seconds, wobble)], [noise(seconds, pitch, 12), 0, 0.12]), 0.25);
};

/** A small, distant brass band, for battles and fanfares. */
export const horn: Instrument = (pitch, seconds) => {
  const brass = mix([tone(seconds, pitch, saw)], [tone(seconds, pitch * 1.004, saw), 0, 0.7]);
  return struck(
    band(brass, (progress) => pitch * (4 - 2.5 * progress), 0.9),
    seconds * 0.7,
    0.02,
  );
};

export const kick = (): Sound =>
  struck(
    tone(0.22, (progress) => 48 + 90 * Math.exp(-9 * progress)),
    0.07,
  );
export const snare = (): Sound =>
  mix([struck(noise(0.14, 2400, 0.8), 0.04)], [struck(tone(0.1, 190, sine), 0.03), 0, 0.5]);
export const shaker = (): Sound => swell(noise(0.07, 4400, 1.2), 0.3);
export const woodblock = (): Sound =>
  mix([struck(tone(0.08, 880), 0.014)], [struck(tone(0.05, 1420), 0.008), 0, 0.5]);
