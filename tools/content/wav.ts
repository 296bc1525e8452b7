/*
 * Writes a mono sound as a 44-byte header and two bytes per sample, all numbers little-endian.
 */
import { RATE, type Sound } from '#content/sound/synth';

const HEAD = 44;

/** Encodes a sound as 16-bit PCM, which native apps can play without decoding. */
export function wav(sound: Sound): Uint8Array {
  const bytes = new Uint8Array(HEAD + sound.length * 2);
  const view = new DataView(bytes.buffer);
  const text = (at: number, letters: string) => bytes.set(new TextEncoder().encode(letters), at);
  text(0, 'RIFF');
  // Leaves out the 8 bytes of the tag and this field.
  view.setUint32(4, bytes.length - 8, true);
  text(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, RATE, true);
  view.setUint32(28, RATE * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  text(36, 'data');
  view.setUint32(40, sound.length * 2, true);
  for (const [at, value] of sound.entries()) {
    // `setInt16` wraps around, so an unclamped 1.5 would turn negative; here it becomes 32767.
    view.setInt16(HEAD + at * 2, Math.max(-1, Math.min(value, 1)) * 0x7fff, true);
  }
  return bytes;
}
