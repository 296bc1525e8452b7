/*
 * Describes a slow loop of 96 beats as text for its tracks. Six melody phrases of 16 beats lie
 * over six groups of four chords, with four beats to a chord. The accompaniment is derived from
 * the same chord list, so editing a chord changes ukulele, pad and bass together.
 */
import { bass, kalimba, pad, shaker, ukulele } from '../instruments';
import { broken, drum, type Piece, roots } from './piece';

const verse = ['F3 A3 C4 E4', 'D3 A3 C4 F4', 'Bb3 D4 F4 A4', 'C3 G3 Bb3 E4'];
const bridge = ['A3 C4 E4 G4', 'D3 A3 C4 F4', 'G3 Bb3 D4 F4', 'C3 G3 Bb3 E4'];
const chords = [...verse, ...verse, ...bridge, ...verse, ...bridge, ...verse];

const first = 'A4:1.5 C5:.5 F5 E5 | D5:1.5 C5:.5 A4:2 | Bb4:1.5 D5:.5 F5 D5 | E5 D5 C5:2';
const second = 'A4:1.5 C5:.5 F5 E5 | D5:1.5 E5:.5 F5:2 | G5 F5 D5 Bb4 | C5:3 -';
const middle = 'E5:2 C5 E5 | F5:1.5 E5:.5 D5:2 | D5 F5 Bb5 A5 | G5:2 -:2';
/**
 * Opens with a full bar of rest; the rest must stay, or the later notes would slip against the
 * chords.
 */
const quiet = '-:4 | C5:1 E5:1 G5:2 | -:2 Bb4 D5 | E5:2 -:2';
const last = 'A4:1.5 C5:.5 F5 E5 | D5:1.5 C5:.5 A4:2 | Bb4 C5 D5 F5 | E5:2 -:2';

/** An afternoon at home: a thumb piano over a slow ukulele. */
export const home: Piece = {
  beatsPerMinute: 88,
  beats: 96,
  tracks: [
    { play: kalimba, volume: 0.5, text: [first, second, middle, last, quiet, second].join(' ') },
    { play: ukulele, volume: 0.4, text: broken(chords, '0 2 1 3 2 1 3 2', 0.5) },
    { play: pad, volume: 0.05, text: broken(chords, '123', 4) },
    { play: bass, volume: 0.32, text: broken(roots(chords), '0 - - 0', 1) },
    { play: drum(shaker), volume: 0.12, text: '- C4:.5 C4:.5' },
  ],
};
