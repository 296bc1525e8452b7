/*
 * Describes a looping march of 96 beats as text for its tracks. Six groups of four chords, at four
 * beats a chord, fill the loop, and the horn's six phrases of 16 beats line up with them. Shorter
 * drum patterns repeat until the end, so their lengths must divide 96.
 */
import { bass, horn, kick, marimba, snare, ukulele } from '../instruments';
import { broken, drum, type Piece, roots } from './piece';

const verse = ['D3 A3 D4 F4', 'Bb3 D4 F4 Bb4', 'C3 G3 C4 E4', 'A3 C#4 E4 G4'];
const bridge = ['Bb3 D4 F4 Bb4', 'C3 G3 C4 E4', 'F3 A3 C4 F4', 'A3 C#4 E4 G4'];
const chords = [...verse, ...verse, ...bridge, ...verse, ...bridge, ...bridge];

const call = 'D5:1.5 A4:.5 D5 F5 | D5:2 Bb4:2 | C5:1.5 G4:.5 C5 E5 | C#5:3 -';
const reply = 'F5:1.5 E5:.5 D5 A4 | Bb4 D5 F5:2 | E5:1.5 D5:.5 C5 G4 | A4:3 -';
/**
 * Both times this phrase plays, the chords underneath are the bridge.
 */
const rise = 'F5:2 D5 F5 | G5:2 E5 G5 | A5:2 F5 C5 | E5:2 -:2';
/**
 * Lasts one whole phrase, so the others stay aligned.
 */
const rest = '-:16';

/** The crown challenge: a gentle march for a small brass band. */
export const crown: Piece = {
  beatsPerMinute: 122,
  beats: 96,
  tracks: [
    { play: horn, volume: 0.6, text: [rest, call, rise, reply, rest, rise].join(' ') },
    { play: marimba, volume: 0.2, text: broken(chords, '1 2 3 2 1 2 3 2', 0.5) },
    { play: ukulele, volume: 0.2, text: broken(chords, '- 123 - 123', 1) },
    {
      play: bass,
      volume: 0.36,
      text: broken(roots(chords), '0 0 - 0 0 - 0 -', 0.5),
    },
    { play: drum(kick), volume: 0.5, text: 'C4:1.5 C4:.5 C4:2' },
    { play: drum(snare), volume: 0.3, text: '- C4 - C4:.5 C4:.5' },
  ],
};
