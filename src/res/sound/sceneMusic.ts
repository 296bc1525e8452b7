import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, soundManager } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GamePerformace } from '#platform/GamePerformace';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import type { MusicName } from './SoundDef';
import { musicFile } from './soundFile';

/** A music track and its volume. */
export interface SceneMusic {
  music: MusicName;
  volume: number;
}

export const DONUT_MUSIC: SceneMusic = { music: 'donut_bg_music', volume: 1 };
export const OTHER_MUSIC: SceneMusic = { music: 'other_bg_music', volume: 0.25 };
export const PET_MUSIC: SceneMusic = { music: 'pet_bg_music', volume: 0.3 };
export const CROWN_MUSIC: SceneMusic = { music: 'crown_bg_music', volume: 0.5 };

const { SDK_4399, SDK_BAIDU, SDK_HUAWEI, SDK_OPPO, SDK_VIVO, SDK_XIAOMI } = SDK_TYPE;
/** Hosts that start music late, so that a pause right after the start would be lost. */
const STARTS_LATE = [SDK_BAIDU, SDK_OPPO, SDK_VIVO, SDK_XIAOMI];

/** The default music of each scene. */
const MUSIC_OF: { readonly [S in SceneEnum]?: SceneMusic } = {
  [SceneEnum.GAME_SCENE]: DONUT_MUSIC,
  [SceneEnum.DONUT_SCENE]: DONUT_MUSIC,
  [SceneEnum.NEW_CROWN_SCENE]: DONUT_MUSIC,
  [SceneEnum.HOME_SCENE]: OTHER_MUSIC,
  [SceneEnum.PET_BREED_SCENE]: PET_MUSIC,
};

const CHECK_MS = 500;

const isOn = (): boolean => GamePerformace.PERFORMACE_SETTING.sound_music_switch;

/** Loops a track, replacing the current one. If music is switched off, it stays paused until switched on. */
export function playSceneMusic({ music, volume }: SceneMusic): void {
  const sdk = cur_sdk();
  if (!isOn() && (device.native || sdk === SDK_4399)) return;
  if (isOn() || !STARTS_LATE.includes(sdk)) soundManager.playMusic(musicFile(music));
  else soundManager.stopMusic();
  // On this host, the music volume controls the whole phone's volume.
  if (sdk !== SDK_VIVO) soundManager.musicVolume = volume;
  GameLogger.Log(`play music ${music}, switch ${isOn()}`);
  if (!isOn()) pauseSceneMusic();
}

/** Returns to the scene's own music after a page that had its own. */
export function restoreSceneMusic(): void {
  const isCrown = getToScene() === SceneEnum.CROWN_CHALLENGE_SCENE;
  playSceneMusic(isCrown ? CROWN_MUSIC : (MUSIC_OF[getToScene()] ?? OTHER_MUSIC));
}

export function pauseSceneMusic(): void {
  // A native shell would resume paused music by itself, ignoring the player's setting.
  if (device.native) soundManager.stopMusic();
  else soundManager.musicChannel?.pause();
}

/** Resumes the scene's music, or starts it. */
export function resumeSceneMusic(): void {
  GameLogger.Log('resume the music of the scene');
  if (!isOn()) return clock.once(CHECK_MS, GamePerformace, GamePerformace.checkMusic, 2);
  const present = soundManager.musicChannel;
  const music = MUSIC_OF[getToScene()];
  if (!present) {
    if (music) playSceneMusic(music);
  } else if (cur_sdk() === SDK_HUAWEI) present.play();
  else present.resume();
}
