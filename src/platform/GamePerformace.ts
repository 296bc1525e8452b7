import { notify } from '#core/GameFacade';
import { clock, device } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** A device's performance level; 0 means not yet determined. */
export enum GamePerformaceLevel {
  HIHG = 1,
  MIDDLE = 2,
  LOW = 3,
}
const { HIHG, MIDDLE, LOW } = GamePerformaceLevel;

/** The settings of each level. */
const LEVELS = {
  [HIHG]: { local_area_furniture_create_sync: true, play_sound_delay: 200, scatter_texture_scale: 1 },
  [MIDDLE]: { local_area_furniture_create_sync: true, play_sound_delay: 300, scatter_texture_scale: 1 },
  [LOW]: { local_area_furniture_create_sync: false, play_sound_delay: 400, scatter_texture_scale: 1 },
};
const STORED = 'GAME_PERFORMACE_STROLAGE_KEY';
const CHECK_MS = 3000;

/** Quality settings that depend on the device's performance, plus the player's two persistent sound switches. */
export class GamePerformace {
  static readonly PERFORMACE_SETTING = {
    /** The furniture of the home's current area is built at once. */
    local_area_furniture_create_sync: true,
    /** Milliseconds after the first sound effect during which no other one starts. */
    play_sound_delay: 200,
    /** The scale at which images outside atlases are loaded. */
    scatter_texture_scale: 1,
    sound_music_switch: true,
    sound_effect_switch: true,
  };
  private static _performaceLevel = 0;

  static get performaceLevel(): GamePerformaceLevel | 0 {
    return GamePerformace._performaceLevel;
  }
  static set performaceLevel(level: GamePerformaceLevel) {
    GamePerformace._performaceLevel = level;
    GamePerformace.initSetting(level);
  }

  /** Sets the level, or detects it from the device if none is given. */
  static initPerformaceLevel(level?: GamePerformaceLevel): void {
    GamePerformace.performaceLevel = level || levelOfDevice();
  }

  /** Applies a level's settings without changing the player's sound switches. */
  static initSetting(level: GamePerformaceLevel): void {
    const setting = GamePerformace.PERFORMACE_SETTING;
    const {
      sound_music_switch = setting.sound_music_switch,
      sound_effect_switch = setting.sound_effect_switch,
    } = GamePerformace.getPerformaceSettingLocal() ?? {};
    Object.assign(setting, LEVELS[level]);
    GamePerformace.setSoundSwitch(sound_music_switch, sound_effect_switch);
  }

  static setSoundSwitch(musicSwitch: boolean, effectSwitch: boolean): void {
    const setting = GamePerformace.PERFORMACE_SETTING;
    setting.sound_music_switch = musicSwitch;
    setting.sound_effect_switch = effectSwitch;
    notify(musicSwitch ? 'RESUME_CUR_SCENE_MUSIC' : 'PAUSE_CUR_SCENE_MUSIC');
    GamePerformace.savePerformaceSettingLocal();
  }

  static savePerformaceSettingLocal(): void {
    LocalStorageMgr.setJSON(STORED, GamePerformace.PERFORMACE_SETTING);
  }

  static getPerformaceSettingLocal(): Partial<typeof GamePerformace.PERFORMACE_SETTING> | null {
    return LocalStorageMgr.getJSON(STORED);
  }

  static getPlaySoundDelay(): number {
    return GamePerformace.PERFORMACE_SETTING.play_sound_delay;
  }

  static getScatterTextureScale(): number {
    return GamePerformace.PERFORMACE_SETTING.scatter_texture_scale;
  }

  static setScatterTextureScale(value: number): void {
    GamePerformace.PERFORMACE_SETTING.scatter_texture_scale = value;
    GamePerformace.savePerformaceSettingLocal();
  }

  /** One host ignores a pause while music is starting, so this repeats the pause `cnt` times. */
  static checkMusic(cnt = 2): void {
    const { sound_music_switch, sound_effect_switch } = GamePerformace.PERFORMACE_SETTING;
    if (cur_sdk() !== SDK_TYPE.SDK_VIVO || cnt <= 0 || sound_music_switch) return;
    GamePerformace.setSoundSwitch(true, sound_effect_switch);
    GamePerformace.setSoundSwitch(false, sound_effect_switch);
    clock.once(CHECK_MS, GamePerformace, GamePerformace.checkMusic, cnt - 1);
  }
}

function levelOfDevice(): GamePerformaceLevel {
  const { model = '', benchmarkLevel = 0 } = sdkPlatform()?.getPlatformSystemInfo() ?? {};
  if (device.miniGame || device.mobile) {
    if (device.ios) return levelOfModel(model);
    if (cur_sdk() !== SDK_TYPE.SDK_WXIN) return MIDDLE;
    if (benchmarkLevel <= 5) return LOW;
    return benchmarkLevel <= 8 ? MIDDLE : HIHG;
  }
  return device.pc ? HIHG : MIDDLE;
}

/** Estimates the level from an iOS model name, taking care that 15 and 16 don't match 5 and 6. */
function levelOfModel(model: string): GamePerformaceLevel {
  if (/[78X]/.test(model)) return HIHG;
  if (/(^|\D)5/.test(model)) return LOW;
  if (/(^|\D)6s/.test(model)) return HIHG;
  return /(^|\D)6/.test(model) ? LOW : MIDDLE;
}
