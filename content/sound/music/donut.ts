import { bass, kick, marimba, shaker, ukulele, woodblock } from '../instruments';
import { broken, drum, type Piece } from './piece';

const verse = ['C3 G3 C4 E4', 'A3 C4 E4 A4', 'F3 A3 C4 F4', 'G3 B3 D4 F4'];
const bridge = ['F3 A3 C4 F4', 'E3 G3 B3 E4', 'D3 A3 D4 F4', 'G3 B3 D4 F4'];
const chords = [...verse, ...verse, ...bridge, ...verse, ...bridge, ...verse];

const first = 'G4:.5 C5:.5 E5 -:.5 D5:.5 C5 | A4:.5 C5:.5 E5 -:.5 D5:.5 E5 | F5:1.5 E5:.5 C5 A4 | B4 D5 -:2';
const second = 'G4:.5 C5:.5 E5 -:.5 G5:.5 E5 | A5:1.5 G5:.5 E5 C5 | F5:.5 E5:.5 D5 C5 D5 | C5 -:3';
const middle = 'A5 F5:.5 A5:.5 -:2 | G5 E5:.5 G5:.5 -:2 | F5 D5:.5 F5:.5 A5 F5 | G5:1.5 F5:.5 D5 -';
const quiet = '-:2 A4 C5 | B4:2 -:2 | -:2 D5 F5 | D5:2 -:2';

/** The knife boards: light feet, wooden bars and a strummed ukulele. */
export const donut: Piece = {
  beatsPerMinute: 112,
  beats: 96,
  tracks: [
    { play: marimba, volume: 0.5, text: [first, second, middle, first, quiet, second].join(' ') },
    { play: ukulele, volume: 0.2, text: broken(chords, '- 123 - 123 - 123 321 123', 0.5) },
    {
      play: bass,
      volume: 0.34,
      text: [
        'C3:1.5 G2:.5 C3 G2 | A2:1.5 E3:.5 A2 E3 | F2:1.5 C3:.5 F2 C3 | G2:1.5 D3:.5 G2 B2',
        'C3:1.5 G2:.5 C3 G2 | A2:1.5 E3:.5 A2 E3 | F2:1.5 C3:.5 F2 C3 | G2:1.5 D3:.5 G2 B2',
        'F2:1.5 C3:.5 F2 C3 | E3:1.5 B2:.5 E3 B2 | D3:1.5 A2:.5 D3 A2 | G2:1.5 D3:.5 G2 B2',
      ].join(' '),
    },
    { play: drum(kick), volume: 0.3, text: 'C4:2 C4:2' },
    { play: drum(shaker), volume: 0.09, text: 'C4:.5 C4:.5' },
    { play: drum(woodblock), volume: 0.1, text: '- C4 - C4 - C4:.5 C4:.5 - C4' },
  ],
};
