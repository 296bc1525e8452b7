/*
 * Maps effect names to functions that build brief sounds from bubbles, wooden ticks, whooshes and
 * tunes. Windows, menus and pages share two builders, so that opening rises and closing falls, and
 * the entries differ only in the starting pitch passed in.
 */
import { kalimba, marimba, woodblock } from '../instruments';
import { tune } from '../score';
import { mix, noise, struck } from '../synth';
import { type Effects, jingle, pop, whoosh } from './pieces';

/**
 * The bubble rises to 1.9 times its starting pitch: open(360) glides from 360 to 684 Hz.
 */
const open = (from: number) => mix([whoosh(600, 1700, 0.17), 0, 0.35], [pop(from, from * 1.9, 0.12), 0.03]);
/**
 * The mirror of open: both the whoosh and the bubble fall, so close(720) ends at 400 Hz.
 */
const close = (from: number) => mix([whoosh(1500, 500, 0.15), 0, 0.3], [pop(from, from / 1.8, 0.11), 0.02]);

/** Taps, menus and windows. Short and soft, because they play all the time. */
export const pages = {
  common_click: () => mix([pop(620, 880, 0.07)], [woodblock(), 0, 0.25]),
  common_error: () => tune(marimba, 'E4 C4:2', 0.11),
  ui_option_click: () => pop(700, 1000, 0.06),
  ui_page_click: () => mix([pop(540, 760, 0.07)], [woodblock(), 0, 0.2]),
  ui_select: () => tune(marimba, 'G5 C6', 0.05),
  ui_pick: () => pop(480, 1000, 0.1),
  ui_hint: () => tune(kalimba, 'E5 A5:2', 0.1),
  ui_dialog_open: () => open(360),
  ui_dialog_close: () => close(640),
  ui_menu_open: () => open(420),
  ui_menu_close: () => close(720),
  ui_page_open: () => open(320),
  ui_page_close: () => close(580),
  ui_home_page_open: () => open(340),
  ui_home_page_close: () => close(600),
  ui_personal_open: () => open(380),
  ui_personal_close: () => close(660),
  ui_game_share_close: () => close(620),
  ui_information_send: () => mix([whoosh(900, 2800, 0.2), 0, 0.5], [pop(700, 1400, 0.1), 0.06]),
  ui_sceneswitch_start: () => mix([whoosh(350, 1600, 0.45)], [tune(kalimba, 'C5 E5 G5', 0.09), 0.08, 0.6]),
  // Two clicks 0.07 s apart, the second one lower, longer and backed by wood.
  ui_shutter: () =>
    mix(
      [struck(noise(0.04, 3500), 0.01)],
      [struck(noise(0.06, 2200), 0.014), 0.07, 0.9],
      [woodblock(), 0.07, 0.4],
    ),
  // The second whoosh starts at 0.17 s, just after the first ends at 0.16 s, and sweeps back down.
  ui_sweep: () => mix([whoosh(1200, 2600, 0.16)], [whoosh(2400, 1100, 0.18), 0.17, 0.9]),
  // Three knocks at even steps of 0.13 s; the bubble joins the last one.
  ui_build: () =>
    mix([woodblock()], [woodblock(), 0.13], [pop(300, 620, 0.14), 0.26], [woodblock(), 0.26, 0.5]),
  ui_home_done: () => jingle('G4 C5 E5 G5:2 E5 G5+C6:4'),
  ui_jigsaw_one: () => mix([woodblock(), 0, 0.8], [pop(500, 820, 0.08), 0.03]),
  ui_jigsaw_done: () => jingle('C5 D5 E5 G5 C6+E6:3', 0.08),
} satisfies Effects;
