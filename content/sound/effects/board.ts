/*
 * Maps effect names to functions that layer noise sweeps, thumps, coins and short tunes into one
 * sound. In mix, a layer is a sound, its start in seconds and its volume; these default to 0 and
 * 1. The starts are tuned to the lengths inside the other layers, so a change of tempo or duration
 * in one layer usually means moving its neighbours.
 */
import { horn, kick, snare, whistle } from '../instruments';
import { tune } from '../score';
import { glide, mix, noise, room, struck, tone } from '../synth';
import { clash, coin, type Effects, jingle, pop, sparkle, stab, whoosh } from './pieces';

/** Knives, donuts, coins and battles. */
export const board = {
  shoosh: () => whoosh(900, 2600, 0.16),
  shoosh_01: () => whoosh(1000, 2900, 0.15),
  shoosh_02: () => whoosh(850, 2400, 0.16),
  shoosh_03: () => whoosh(1100, 3300, 0.14),
  game_hit_01: () => stab(120),
  game_hit_02: () => stab(135, 0.6),
  game_hit_03: () => stab(108, 0.4),
  game_clash: () => clash(2310),
  money_hit: () => mix([stab(150, 0.2), 0, 0.5], [coin(1568), 0.01]),
  money_hit_01: () => mix([stab(150, 0.2), 0, 0.5], [coin(1568), 0.01]),
  // Only the coin changes between these variants: 1568, 1760 and 1976 Hz are about G6, A6 and B6.
  money_hit_02: () => mix([stab(150, 0.2), 0, 0.5], [coin(1760), 0.01]),
  money_hit_03: () => mix([stab(150, 0.2), 0, 0.5], [coin(1976), 0.01]),
  ui_fruit_hit: () => mix([stab(190, 0.9), 0, 0.7], [pop(420, 980, 0.12), 0.02]),
  end_boom: () =>
    room(
      mix(
        [struck(tone(0.5, glide(190, 45)), 0.16)],
        [struck(noise(0.5, glide(2600, 300), 0.8), 0.13), 0, 0.9],
        [sparkle('G6 E6 C7 G6 E7'), 0.12, 0.35],
      ),
      0.4,
    ),
  ui_game_newdonut: () =>
    mix([whoosh(500, 1500, 0.22), 0, 0.6], [pop(300, 720, 0.16), 0.14], [pop(380, 900, 0.14), 0.27, 0.6]),
  ui_makedonut: () =>
    mix([pop(260, 520, 0.12)], [whoosh(600, 1200, 0.2), 0.06, 0.4], [pop(320, 640, 0.12), 0.18]),
  ui_draw_icing: () => mix([pop(420, 640, 0.07), 0, 0.35], [whoosh(1800, 2600, 0.07), 0, 0.2]),
  ui_makedonut_done: () => jingle('C5 E5 G5 C6+E6:3'),
  // The last chord starts at 3 * 0.08 = 0.24 s, just before the sparkle at 0.3 s.
  ui_makedount_done: () => mix([jingle('G5 C6 E6 G6+C7:4', 0.08)], [sparkle('C7 E7 G7 E7 C8'), 0.3, 0.35]),
  ui_bonus_plus: () => jingle('G5 C6+E6:2', 0.07),

  // The drums double the horn: its notes start at 0, 0.12 and 0.24 s, as do the two snares and the
  // kick.
  game_battle_start: () =>
    room(
      mix([tune(horn, 'G4 G4 C5+E5:4', 0.12)], [snare(), 0, 0.5], [snare(), 0.12, 0.6], [kick(), 0.24]),
      0.4,
    ),
  game_battle_show: () =>
    mix([whoosh(300, 1900, 0.32), 0, 0.7], [kick(), 0.26], [tune(horn, 'C4+G4:3', 0.1), 0.26, 0.6]),
  // The hit starts at 0.09 s, before the 0.12 s whoosh has ended, so no gap separates them.
  game_battle_attack: () => mix([whoosh(700, 2200, 0.12), 0, 0.7], [stab(95, 0.9), 0.09]),
  game_battle_die: () => mix([tune(whistle, 'E5 C5 A4 F4:2', 0.09)], [kick(), 0.42, 0.8]),

  game_cat_explorer_start: () =>
    mix([tune(whistle, 'G5 C6:3', 0.11), 0, 0.7], [jingle('C5 E5 G5:2', 0.1), 0.2, 0.7]),
  // The burst of noise comes at 0.13 s, when the 0.14 s rise in pitch is almost over.
  game_cat_explorer_balloon: () =>
    mix([pop(500, 1300, 0.14), 0, 0.6], [struck(noise(0.08, 1700, 0.8), 0.016), 0.13]),
  game_cat_explorer_eagle: () =>
    room(
      mix([tune(whistle, 'B6:3', 0.1), 0, 0.7], [struck(tone(0.5, glide(2300, 1250)), 0.3, 0.05), 0.22]),
      0.5,
    ),
} satisfies Effects;
