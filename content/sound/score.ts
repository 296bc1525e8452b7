import type { Instrument } from './instruments';
import { mix, type Sound } from './synth';

const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The pitch of a note such as "C5", "F#4" or "Bb3", in hertz. */
export function pitchOf(note: string): number {
  const [, letter, accidental, octave] = note.match(/^([A-G])([#b]?)(\d)$/) ?? [];
  if (!letter) throw new Error(`"${note}" is not a note.`);
  const semitone = STEPS[letter]! + (accidental === '#' ? 1 : accidental === 'b' ? -1 : 0);
  return 440 * 2 ** ((semitone - 9) / 12 + Number(octave) - 4);
}

export interface Note {
  /** Beats from the start. */
  at: number;
  beats: number;
  pitch: number;
}

/** Reads notes one after another: "C5 E5:2 - G5+B5" is one beat, two beats, a rest, and two notes at once. */
export function notes(text: string): { notes: Note[]; beats: number } {
  const read: Note[] = [];
  let at = 0;
  for (const word of text.split(/[\s|]+/).filter(Boolean)) {
    const [chord, length = '1'] = word.split(':');
    const beats = Number(length);
    if (chord !== '-') {
      for (const note of chord!.split('+')) read.push({ at, beats, pitch: pitchOf(note) });
    }
    at += beats;
  }
  return { notes: read, beats: at };
}

/** A short tune on one instrument, for effects. */
export function tune(instrument: Instrument, text: string, secondsPerBeat: number): Sound {
  return mix(
    ...notes(text).notes.map(({ at, beats, pitch }): [Sound, number] => [
      instrument(pitch, beats * secondsPerBeat),
      at * secondsPerBeat,
    ]),
  );
}
