/*
 * Maps effect names to functions that build long, staged sounds: chords and noise swell up, and a
 * low boom releases the tension. The start times in one mix depend on each other, since a swell
 * has to peak shortly before its boom. Moving one stage therefore means moving the stages after
 * it.
 */
import { bells, kalimba } from '../instruments';
import { tune } from '../score';
import { glide, mix, noise, room, type Sound, struck, swell, tone } from '../synth';
import { bark, type Effects, jingle, pop, sparkle, whoosh } from './pieces';

/**
 * The pitch drops from 150 to 42 Hz, and a short burst of noise gives the impact.
 */
const boom = (): Sound =>
  mix([struck(tone(0.6, glide(150, 42)), 0.18)], [struck(noise(0.3, 900), 0.06), 0, 0.5]);

/** A chord that grows out of nothing. */
const choir = (seconds: number, ...pitches: number[]): Sound =>
  room(
    mix(...pitches.map((pitch): [Sound, number, number] => [swell(tone(seconds, pitch), 0.85), 0, 0.5])),
    0.5,
    0.5,
  );

/** One bone after the other lands in the golden bowl. */
const clinks = (count: number): Sound =>
  mix(
    ...Array.from({ length: count }, (_, i): [Sound, number, number] => [
      mix([bells(760 + 70 * i, 0.14), 0, 0.5], [pop(500, 260, 0.06)]),
      0.36 + i * 0.068,
      0.7,
    ]),
  );

/** The sounds of the gate. Their lengths follow the timelines of its pages. */
export const summons = {
  ui_summon_bone: () =>
    mix([whoosh(500, 1500, 0.34), 0, 0.5], [bells(880, 0.3), 0.36, 0.7], [pop(500, 260, 0.08), 0.36]),
  // The ten clinks start between 0.36 and 0.97 s. The chord then peaks at 1.05 + 0.85 * 2.1 = 2.84
  // s and the noise at 3 s, so both are fading when the boom lands at 3.12 s.
  ui_summon_charge: () =>
    mix(
      [whoosh(400, 1600, 0.4), 0, 0.4],
      [clinks(10), 0, 0.8],
      [choir(2.1, 131, 196, 262, 330), 1.05, 0.7],
      [tune(kalimba, 'C5 E5 G5 B5 C6 E6 G6 B6 C7 E7 G7', 0.15), 1.25, 0.5],
      [swell(noise(2, glide(300, 5200), 1.5), 0.95), 1.1, 0.5],
      [boom(), 3.12],
      [sparkle('C7 G6 E7 C7 G7 E7 C7 G6'), 3.2, 0.4],
    ),
  // Three thuds, 0.4 s apart, get lower and louder: they start at 180, 160 and 140 Hz with volumes
  // 0.6, 0.8 and 1.
  ui_summon_arrival: () =>
    mix(
      [boom(), 0, 0.6],
      [choir(2, 147, 220, 294, 370), 0, 0.6],
      ...[0.95, 1.35, 1.75].map((at, i): [Sound, number, number] => [
        struck(tone(0.2, glide(180 - 20 * i, 60)), 0.07),
        at,
        0.6 + 0.2 * i,
      ]),
      [boom(), 2.1],
    ),
  // The noise ends at 1.8 s, which leaves a short breath before the boom at 1.95 s.
  ui_dog_evolve: () =>
    mix(
      [tune(kalimba, 'C5 G5 E5 C6 G5 E6 C6 G6 E6 C7', 0.13), 0, 0.6],
      [choir(1.9, 165, 247, 330, 415), 0, 0.6],
      [swell(noise(1.6, glide(400, 5000), 1.5), 0.95), 0.2, 0.4],
      [boom(), 1.95],
      [jingle('C5+E5 G5 C6 E5+G5+E6:5', 0.1), 2, 0.9],
      [bark(480), 2.5, 0.7],
    ),
} satisfies Effects;
