/** Samples per second. */
export const RATE = 32_000;

/** Mono samples around -1 to 1. */
export type Sound = Float32Array;

/** A constant, or a function of the sound's progress from 0 to 1. */
export type Curve = number | ((progress: number) => number);

/** A waveform over a phase that rises by 1 for each period. */
export type Wave = (phase: number) => number;

const valueAt = (curve: Curve, progress: number): number =>
  typeof curve === 'number' ? curve : curve(progress);

export const sine: Wave = (phase) => Math.sin(phase * 2 * Math.PI);
/** A sine with some edge, like a small whistle or a soft reed. */
export const reed: Wave = (phase) => (sine(phase) + 0.35 * sine(phase * 2) + 0.2 * sine(phase * 3)) / 1.3;
export const saw: Wave = (phase) => 2 * (phase % 1) - 1;

/** Glides from one value to another at a rate that sounds even. */
export const glide =
  (from: number, to: number) =>
  (progress: number): number =>
    from * (to / from) ** progress;

export function render(seconds: number, sample: (time: number, progress: number) => number): Sound {
  const length = Math.ceil(seconds * RATE);
  return Float32Array.from({ length }, (_, index) => sample(index / RATE, index / length));
}

export function tone(seconds: number, pitch: Curve, wave: Wave = sine): Sound {
  let phase = 0;
  return render(seconds, (_, progress) => {
    phase += valueAt(pitch, progress) / RATE;
    return wave(phase);
  });
}

/** Noise around a pitch. Deterministic, so that builds produce identical files. */
export function noise(seconds: number, pitch: Curve, sharpness = 1.5): Sound {
  let seed = 1;
  const white = render(seconds, () => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed / 1_073_741_823.5 - 1;
  });
  return band(white, pitch, sharpness);
}

/** A band-pass filter around a pitch. */
export function band(sound: Sound, pitch: Curve, sharpness: number): Sound {
  let low = 0;
  let middle = 0;
  return sound.map((input, index) => {
    const cutoff = Math.min(valueAt(pitch, index / sound.length), RATE / 7);
    const step = 2 * Math.sin((Math.PI * cutoff) / RATE);
    low += step * middle;
    middle += step * (input - low - middle / sharpness);
    return middle / Math.sqrt(sharpness);
  });
}

/** A percussive envelope. `life` is the time it takes to decay to a third. */
export function struck(sound: Sound, life: number, attack = 0.002): Sound {
  const fade = 0.01 * RATE;
  return sound.map((value, index) => {
    const time = index / RATE;
    const end = Math.min(1, (sound.length - index) / fade);
    return value * Math.min(1, time / attack) * Math.exp(-time / life) * end;
  });
}

/** An envelope that rises to its peak at a fraction of the length, then fades. */
export function swell(sound: Sound, peak = 0.4): Sound {
  return sound.map((value, index) => {
    const progress = index / sound.length;
    const height = progress < peak ? progress / peak : (1 - progress) / (1 - peak);
    return value * height * height * (3 - 2 * height);
  });
}

/** Mixes sounds, each with its own start time and volume. */
export function mix(...parts: [sound: Sound, at?: number, volume?: number][]): Sound {
  const length = Math.max(...parts.map(([sound, at = 0]) => Math.ceil(at * RATE) + sound.length));
  const result = new Float32Array(length);
  for (const [sound, at = 0, volume = 1] of parts) addTo(result, sound, at, volume);
  return result;
}

/** Adds a sound into another, wrapping around at the end so that loops are seamless. */
export function addTo(target: Sound, sound: Sound, at: number, volume: number): void {
  let position = Math.round(at * RATE) % target.length;
  for (const value of sound) {
    target[position]! += value * volume;
    position = position + 1 === target.length ? 0 : position + 1;
  }
}

/** Adds the reverb of a small, warm room. */
export function room(sound: Sound, amount = 0.25, tail = 0.35): Sound {
  const length = sound.length + Math.ceil(tail * RATE);
  const dry = new Float32Array(length);
  dry.set(sound);
  return addRoom(dry, amount, false);
}

/** Adds reverb without lengthening the sound. In a loop, the tail wraps around to the start. */
export function addRoom(dry: Sound, amount: number, loop: boolean): Sound {
  const wet = new Float32Array(dry.length);
  for (const delay of [0.0297, 0.0371, 0.0411, 0.0437]) {
    const echo = new Float32Array(Math.round(delay * RATE));
    let position = 0;
    let damped = 0;
    for (let pass = loop ? 0 : 1; pass < 2; pass++) {
      for (let index = 0; index < dry.length; index++) {
        const heard = echo[position]!;
        damped += 0.45 * (heard - damped);
        echo[position] = dry[index]! + 0.72 * damped;
        position = (position + 1) % echo.length;
        if (pass === 1) wet[index]! += heard;
      }
    }
  }
  return dry.map((value, index) => value + (wet[index]! * amount) / 4);
}

/** Normalises perceived loudness, and soft-clips peaks. */
export function level(sound: Sound, loudness: number): Sound {
  const volume = loudness / loudest(sound);
  return sound.map((value) => Math.tanh(value * volume * 1.1) / 1.1);
}

/** Trims the inaudible tail. */
export function trimmed(sound: Sound): Sound {
  const end = sound.findLastIndex((value) => Math.abs(value) > 0.002);
  return sound.slice(0, end + 1);
}

/** The energy of the loudest 80 ms, with low notes counting less, as they do for the ear and small speakers. */
export function loudest(sound: Sound): number {
  const window = Math.round(0.08 * RATE);
  const energy = new Float64Array(sound.length + 1);
  let low = 0;
  sound.forEach((value, index) => {
    low += 0.045 * (value - low);
    energy[index + 1] = energy[index]! + (value - 0.8 * low) ** 2;
  });
  let most = 0;
  for (let end = 1; end <= sound.length; end++) {
    most = Math.max(most, energy[end]! - energy[Math.max(0, end - window)]!);
  }
  return Math.sqrt(most / window) || 1;
}
