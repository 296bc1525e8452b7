/*
 * Maps effect names to functions that build bright sounds from rising tunes, coins and sparkles.
 * Longer entries are staged by the start times given to mix: a bubble or whoosh opens, and the
 * tune or glitter follows while it still sounds or soon after.
 */
import { bells, kick, marimba } from '../instruments';
import { tune } from '../score';
import { glide, mix, struck, tone } from '../synth';
import { coin, type Effects, jingle, pop, sparkle, whoosh } from './pieces';

/** Sounds for winning, counting, opening and celebrating. */
export const rewards = {
  ui_acquisition: () => jingle('E5 G5 C6:2', 0.08),
  ui_award_open: () => mix([whoosh(500, 2200, 0.25), 0, 0.4], [jingle('G5 B5 D6 G6:3', 0.08), 0.12]),
  ui_settlement: () => jingle('C5 E5 G5 E5 G5 C6+G5:4', 0.1),
  // Keys are case-sensitive, so this is a separate entry from the one above. Keep their tunes
  // equal if both should sound the same.
  ui_Settlement: () => jingle('C5 E5 G5 E5 G5 C6+G5:4', 0.1),
  ui_bluestar_come: () => sparkle('E6 G6 B6 E7'),
  ui_bluestar_end: () => mix([tune(bells, 'B6+E7', 0.1)], [pop(700, 1300, 0.08), 0, 0.5]),
  // The three coins climb in pitch and volume; the single coin of ui_money_end is higher still.
  ui_money_come: () => mix([coin(1319), 0, 0.8], [coin(1568), 0.07, 0.9], [coin(1760), 0.14]),
  ui_money_end: () => coin(1976),
  ui_box_show: () => mix([pop(240, 500, 0.14)], [kick(), 0, 0.5], [sparkle('C6 G6'), 0.1, 0.5]),
  ui_box_open_01: () => mix([pop(300, 900, 0.16), 0, 0.8], [sparkle('C6 E6 G6 C7 E7'), 0.08, 0.8]),
  // The tone climbs two octaves in 0.4 s. The jingle enters at 0.3 s, before that ends, and
  // reaches its last chord at 0.6 s, just after the sparkle starts.
  ui_box_super_open: () =>
    mix(
      [struck(tone(0.4, glide(110, 440)), 0.3, 0.1), 0, 0.5],
      [jingle('C5+G5 E5+C6 G5+E6 C6+G6:5', 0.1), 0.3],
      [sparkle('G6 C7 E7 G6 C7 E7'), 0.55, 0.4],
    ),
  ui_gift_open: () => mix([whoosh(900, 2400, 0.16), 0, 0.5], [jingle('F5 A5 C6:2', 0.075), 0.1]),
  ui_player_return: () => jingle('G4 C5 E5 C5 E5 G5:3', 0.1),
  ui_exchange_cat_fish_appear: () =>
    mix([pop(260, 700, 0.13)], [pop(330, 880, 0.12), 0.1, 0.8], [pop(420, 1100, 0.11), 0.19, 0.6]),
  ui_exchange_cat_req_reward: () => mix([tune(marimba, 'D5 F#5 A5', 0.07)], [coin(1760), 0.2, 0.7]),
} satisfies Effects;
