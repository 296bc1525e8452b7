/*
 * Builds the path of a sound from its name, swapping folder and extension in native apps:
 * `effect/end_boom.mp3` becomes `app_effect/end_boom.wav`, and music goes from `.m4a` to `.mp3`.
 */
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { ResManager } from '../ResManager';
import { EFFECT, type EffectName, MUSIC, type MusicName } from './SoundDef';

const { SDK_APP_ANDROID, SDK_APP_IOS } = SDK_TYPE;

/** Returns the path of an effect. Native apps use a different audio format. */
export function effectFile(name: EffectName): string {
  const path = ResManager.getResDir(EFFECT[name]);
  return isApp() ? path.replace('/effect/', '/app_effect/').replace('.mp3', '.wav') : path;
}

export function musicFile(name: MusicName): string {
  const path = ResManager.getResDir(MUSIC[name]);
  return isApp() ? path.replace('/music/', '/app_music/').replace('.m4a', '.mp3') : path;
}

/**
 * Asked on every call, so a host type set after loading still counts.
 */
const isApp = (): boolean => cur_sdk() === SDK_APP_ANDROID || cur_sdk() === SDK_APP_IOS;
