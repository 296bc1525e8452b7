import type { Instrument } from '../instruments';
import { notes } from '../score';
import { addRoom, addTo, RATE, type Sound } from '../synth';

export interface Track {
  play: Instrument;
  volume: number;
  /** Notes in the format of `notes`. A shorter track repeats until the piece ends. */
  text: string;
}

export interface Piece {
  beatsPerMinute: number;
  beats: number;
  tracks: Track[];
}

/** Renders a piece as a seamless loop: sound that decays past the end wraps around to the start. */
export function perform({ beatsPerMinute, beats, tracks }: Piece): Sound {
  const beat = 60 / beatsPerMinute;
  const loop = new Float32Array(Math.round(beats * beat * RATE));
  for (const { play, volume, text } of tracks) {
    const part = notes(text);
    const known = new Map<string, Sound>();
    for (let start = 0; start < beats; start += part.beats) {
      for (const { at, beats: length, pitch } of part.notes) {
        const key = `${pitch} ${length}`;
        const sound = known.get(key) ?? play(pitch, length * beat);
        known.set(key, sound);
        addTo(loop, sound, (start + at) * beat + late(start + at), volume * accent(at));
      }
    }
  }
  return addRoom(loop, 0.3, true);
}

/** Vary timing and volume slightly, like a human player. */
const late = (at: number): number => 0.004 * (1 + Math.sin(at * 12.9898));
const accent = (at: number): number => (at % 1 === 0 ? 1 : 0.82) * (0.95 + 0.05 * Math.sin(at * 7.3));

/**
 * Arpeggiates each chord (notes from low to high) by a pattern of note indexes: "0 2 12 2" plays the lowest, the third,
 * the second and third together, and the third. "-" is a rest.
 */
export function broken(chords: string[], pattern: string, beatsPerStep: number): string {
  const steps = pattern.split(' ');
  return chords
    .flatMap((chord) => {
      const tones = chord.split(' ');
      const sound = (step: string) => [...step].map((digit) => tones[Number(digit)]!).join('+');
      return steps.map((step) => `${step === '-' ? '-' : sound(step)}:${beatsPerStep}`);
    })
    .join(' ');
}

/** The lowest note of each chord, where a bass plays it. */
export function roots(chords: string[]): string[] {
  return chords.map((chord) => chord.split(' ')[0]!.replace(/\d/, /^[CD]/.test(chord) ? '3' : '2'));
}

/** A drum has no pitch; its part is written with any note. */
export const drum =
  (hit: () => Sound): Instrument =>
  () =>
    hit();
