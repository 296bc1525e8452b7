/*
 * Maps effect names to functions that combine barks, a meow, wooden ticks and tunes. The small
 * builders at the top make layers that several entries reuse, and mix places them by start time
 * and volume. Bells, marimba and kalimba take only a pitch, so in their tunes a length such as :2
 * moves the next note but does not lengthen its own.
 */
import { kalimba, marimba, woodblock } from '../instruments';
import { tune } from '../score';
import { glide, mix, noise, type Sound, struck, tone } from '../synth';
import { bark, type Effects, jingle, meow, pop, sparkle, whoosh } from './pieces';

/**
 * The ticks start 0.11 s apart and alternate between loud and soft, like two feet. The count must
 * be at least 1, because mix cannot size its result without parts.
 */
const steps = (count: number) =>
  mix(
    ...Array.from({ length: count }, (_, index): [Float32Array, number, number] => [
      woodblock(),
      index * 0.11,
      index % 2 ? 0.6 : 0.9,
    ]),
  );

const cymbal = (seconds: number): Sound => struck(noise(seconds, glide(7000, 5000), 0.6), seconds / 4);
const thump = (): Sound =>
  mix([struck(tone(0.35, glide(170, 55)), 0.1)], [struck(noise(0.08, 1400), 0.02), 0, 0.5]);

/** A snare roll that swells for as long as the silhouette trembles, and ends on a cymbal. */
function drumroll(): Sound {
  // The 30 hits start 0.04 s apart, the last at 1.16 s. Odd hits are a fifth softer: hit 28 has
  // volume 0.9, hit 29 only 0.74.
  const beats = Array.from({ length: 30 }, (_, i): [Sound, number, number] => [
    mix([struck(noise(0.08, 2300, 0.8), 0.02)], [struck(tone(0.06, 190), 0.02), 0, 0.5]),
    i * 0.04,
    (0.2 + i / 40) * (i % 2 ? 0.8 : 1),
  ]);
  // The final crash comes 0.06 s after the last hit starts. If the number or spacing of the hits
  // changes, 1.22 must change with it.
  return mix(...beats, [thump(), 1.22], [cymbal(0.8), 1.22, 0.7]);
}

/** The pets' voices, and interactions with them. */
export const dogs = {
  ui_cat_meow: () => meow(560),
  ui_dog_adoption: () => mix([bark(430)], [bark(520), 0.17], [jingle('C5 E5 G5 C6:3'), 0.3, 0.8]),
  ui_dog_back_01: () => mix([bark(400)], [bark(460), 0.19]),
  ui_dog_break: () => mix([bark(300, 0.2), 0, 0.8], [tune(marimba, 'E4 D4:2', 0.11), 0.12, 0.7]),
  ui_dog_levelup: () => mix([jingle('C5 G5 E5 C6 G5 E6:3', 0.07)], [bark(520), 0.45, 0.7]),
  ui_dog_walk: () => mix([steps(5), 0, 0.7], [bark(470), 0.5]),
  // The layers follow one another: the third step starts at 0.22 s, the bark runs from 0.32 to
  // 0.45 s, and then the tune begins.
  ui_dog_walkdone: () =>
    mix([steps(3), 0, 0.6], [bark(440), 0.32], [tune(kalimba, 'G5 C6:2', 0.09), 0.45, 0.8]),
  ui_dogname_no: () => mix([bark(270, 0.17)], [bark(235, 0.2), 0.2]),
  ui_grade_drumroll: drumroll,
  ui_grade_stamp: () => mix([thump()], [jingle('C5+E5 G5 C6:3'), 0.1, 0.8]),
  // The last chord falls on beat 8, at 0.08 + 8 * 0.1 = 0.88 s, and the sparkle joins right after
  // it.
  ui_grade_fanfare: () =>
    mix(
      [thump()],
      [cymbal(1), 0, 0.5],
      [jingle('G5 G5 G5 C5+C6:3 G5 C6 E5+G5+E6:6', 0.1), 0.08, 0.9],
      [sparkle('C6 E6 G6 C7 E7 G6 C7 E7'), 0.9, 0.4],
    ),
  ui_pet_digital: () => tune(marimba, 'C6 E6', 0.045),
  ui_pet_pick: () => mix([pop(380, 820, 0.11)], [bark(560, 0.09), 0.07, 0.6]),
  ui_pet_mating: () => mix([tune(kalimba, 'C5 E5 G5 B5:2 A5 G5:2', 0.11)], [sparkle('E6 G6 B6'), 0.5, 0.4]),
  ui_pet_supermating: () =>
    mix([jingle('C5+E5 G5 B5 E6 D6 G6:4', 0.11)], [sparkle('B6 E7 G6 B6 E7'), 0.55, 0.4]),
  ui_pet_rolling: () => mix([woodblock(), 0], [woodblock(), 0.07, 0.8], [pop(600, 800, 0.05), 0.14, 0.8]),
  ui_pet_turnplate_start: () => mix([whoosh(400, 2000, 0.35), 0, 0.7], [steps(4), 0.05, 0.7]),
  ui_pet_turnplate_end: () => mix([woodblock()], [jingle('E5 G5 C6:3', 0.08), 0.12]),
  ui_alarm_bell: () => jingle('E6 C6 E6 C6 E6 C6 E6 C6 E6 C6 E6 C6:2', 0.07),
} satisfies Effects;
