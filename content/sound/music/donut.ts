/*
 * Describes a looping piece of 96 beats as text for its tracks. The melody's six phrases of 16
 * beats run in step with six groups of four chords, so reordering one list means reordering the
 * other. The drum patterns last 4, 1 and 8 beats and repeat to fill the loop.
 */
import { bass, kick, marimba, shaker, ukulele, woodblock } from '../instruments';
import { broken, drum, type Piece, roots } from './piece';

/**
 * Notes run from low to high, because broken picks them by index and roots takes the first.
 */
const verse = ['C3 G3 C4 E4', 'A3 C4 E4 A4', 'F3 A3 C4 F4', 'G3 B3 D4 F4'];
const bridge = ['F3 A3 C4 F4', 'E3 G3 B3 E4', 'D3 A3 D4 F4', 'G3 B3 D4 F4'];
const chords = [...verse, ...verse, ...bridge, ...verse, ...bridge, ...verse];

const first = 'G4:.5 C5:.5 E5 -:.5 D5:.5 C5 | A4:.5 C5:.5 E5 -:.5 D5:.5 E5 | F5:1.5 E5:.5 C5 A4 | B4 D5 -:2';
const second = 'G4:.5 C5:.5 E5 -:.5 G5:.5 E5 | A5:1.5 G5:.5 E5 C5 | F5:.5 E5:.5 D5 C5 D5 | B4 G4 -:2';
/**
 * Played over the bridge, as is the quiet phrase.
 */
const middle = 'A5 F5:.5 A5:.5 -:2 | G5 E5:.5 G5:.5 -:2 | F5 D5:.5 F5:.5 A5 F5 | G5:1.5 F5:.5 D5 -';
const quiet = '-:2 A4 C5 | B4:2 -:2 | -:2 D5 F5 | D5:2 -:2';

/** The knife boards: a light tune for marimba and strummed ukulele. */
export const donut: Piece = {
  beatsPerMinute: 112,
  beats: 96,
  tracks: [
    { play: marimba, volume: 0.5, text: [first, second, middle, first, quiet, second].join(' ') },
    { play: ukulele, volume: 0.26, text: broken(chords, '- 123 - 123 - 123 321 123', 0.5) },
    { play: bass, volume: 0.34, text: broken(roots(chords), '0 - - 0 0 - 0 -', 0.5) },
    { play: drum(kick), volume: 0.45, text: 'C4:2 C4:2' },
    { play: drum(shaker), volume: 0.18, text: 'C4:.5 C4:.5' },
    { play: drum(woodblock), volume: 0.2, text: '- C4 - C4 - C4:.5 C4:.5 - C4' },
  ],
};
