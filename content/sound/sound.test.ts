/*
 * Checks loudness and a prompt start on sample effects, and loop lengths on all music.
 */
import { expect, test } from 'vitest';
import { effects } from './effects/index';
import { music } from './music/index';
import { notes } from './score';
import { level, loudest, RATE } from './synth';

test.each(['common_click', 'game_hit_01', 'money_hit', 'ui_dog_back_01'] as const)(
  'the effect %s starts immediately, at the common loudness',
  (name) => {
    const sound = level(effects[name](), 0.16);
    // Soft clipping in level takes off a little, hence 0.155 rather than 0.16.
    expect(loudest(sound)).toBeCloseTo(0.155, 2);
    expect(sound.findIndex((value) => Math.abs(value) > 0.02) / RATE).toBeLessThan(0.03);
  },
);

test.each(Object.entries(music))('every track of %s fits into its loop', (_, { beats, tracks }) => {
  // A remainder would make the last repeat wrap onto the start.
  for (const { text } of tracks) expect(beats % notes(text).beats).toBe(0);
});
