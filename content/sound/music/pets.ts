/*
 * Describes a looping waltz of 96 beats as text for its tracks. Eight phrases of 12 beats match
 * eight groups of four chords, at three beats a chord. Bells and kalimba take turns: the kalimba
 * plays in the fifth and eighth phrases, where the bells rest.
 */
import { bass, bells, kalimba, pad, ukulele } from '../instruments';
import { broken, type Piece, roots } from './piece';

const verse = ['G3 B3 D4 F#4', 'E3 G3 B3 D4', 'C3 G3 C4 E4', 'D3 A3 C4 F#4'];
const bridge = ['C3 G3 B3 E4', 'B3 D4 F#4 A4', 'A3 C4 E4 G4', 'D3 A3 C4 F#4'];
const chords = [...verse, ...verse, ...bridge, ...verse, ...verse, ...bridge, ...bridge, ...verse];

const first = 'D5:2 B4 | G4:2 B4 | E5 D5 C5 | A4:3';
const second = 'D5:2 G5 | F#5 E5 D5 | E5:2 C5 | D5:3';
const middle = 'G5:2 E5 | F#5:2 D5 | E5 C5 A4 | D5:2 -';
const answer = 'E5:2 G5 | A5 F#5 D5 | C5 E5 G5 | F#5:3';
const ending = 'D5:2 B4 | G4 B4 D5 | E5 D5 A4 | A4:2 -';
/**
 * Spans one phrase of four bars, which keeps the two melody tracks aligned.
 */
const rest = '-:12';

/** A music box waltz for the kennels. */
export const pets: Piece = {
  beatsPerMinute: 104,
  beats: 96,
  tracks: [
    {
      play: bells,
      volume: 0.32,
      text: [first, second, middle, ending, rest, answer, middle, rest].join(' '),
    },
    { play: kalimba, volume: 0.34, text: [rest, rest, rest, rest, second, rest, rest, ending].join(' ') },
    { play: ukulele, volume: 0.26, text: broken(chords, '- 12 13', 1) },
    {
      play: bass,
      volume: 0.32,
      text: broken(roots(chords), '0', 3),
    },
    { play: pad, volume: 0.05, text: broken(chords, '123', 3) },
  ],
};
