import { clock, loadAll, loadOne, soundManager } from '#engine';
import { GamePerformace } from '#platform/GamePerformace';
import { LATE } from '../ResLoader';
import { ResManager } from '../ResManager';
import { EFFECT, type EffectName } from './SoundDef';
import { effectFile } from './soundFile';

interface Effect {
  url: string;
  /** How often it is played; 0 is endless. */
  loops: number;
}

/** At most one effect starts every `FRAMES` frames, and none in a frame that has already run too long. */
const FRAMES = 3;
const BUSY_MS = 10;

const PAGE_EFFECTS = [
  'ui_page_open',
  'ui_page_click',
  'ui_menu_open',
  'ui_dialog_open',
  'ui_award_open',
  'ui_acquisition',
] as const;

/** Loaded effects waiting for a frame with time to spare, oldest first. */
let waiting: Effect[] = [];
let firstPlayTime = -1;

/** Plays an effect once its file has loaded and a frame has time to spare. */
export function playEffect(name: EffectName, loops = 1): void {
  if (!ResManager.hasCDN || isTooSoon() || !GamePerformace.PERFORMACE_SETTING.sound_effect_switch) return;
  const url = effectFile(name);
  loadOne(url, EFFECT, (sound) => sound && add({ url, loops }), { type: 'sound' });
}

/** Loads the effects that pages open with, so that the first page of a session neither waits for them nor requests them. */
export function preloadPageEffects(): void {
  if (!ResManager.hasCDN || !GamePerformace.PERFORMACE_SETTING.sound_effect_switch) return;
  loadAll(PAGE_EFFECTS.map(effectFile), EFFECT, () => {}, { type: 'sound', priority: LATE });
}

/** Whether an effect waits to be played. */
export function existPlaying(name: EffectName): boolean {
  const file = effectFile(name);
  return waiting.some(({ url }) => url === file);
}

export function clearWaitingSounds(): void {
  waiting = [];
}

/** No other effect starts right after the first one of the run, when the game is busy starting up. */
function isTooSoon(): boolean {
  if (firstPlayTime < 0) firstPlayTime = clock.now;
  else return clock.now - firstPlayTime < GamePerformace.getPlaySoundDelay();
  return false;
}

function add(effect: Effect): void {
  waiting.push(effect);
  if (!clock.has(null, playNext)) clock.frameLoop(FRAMES, null, playNext);
}

function playNext(): void {
  if (clock.spent > BUSY_MS) return;
  const next = waiting.shift();
  if (next) soundManager.playSound(next.url, next.loops);
  if (waiting.length === 0) clock.clear(null, playNext);
}
