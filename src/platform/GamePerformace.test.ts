/*
 * Checks that a performance level applies its settings without losing the player's sound switches,
 * and that a level is estimated from the device details. The tests change shared state: the hooks
 * clear the storage and restore the device flags and the channel, but the settings object carries
 * over from one test to the next.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { device, storage } from '#engine';
import type { BaseSDK } from '#platform/BaseSDK';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { GamePerformace, GamePerformaceLevel } from './GamePerformace';

const { HIHG, MIDDLE, LOW } = GamePerformaceLevel;
const { PERFORMACE_SETTING: setting } = GamePerformace;
/**
 * Copied before any test changes the flags, so that `afterEach` can write the values back into the
 * same shared object.
 */
const before = { ...device };

beforeEach(() => {
  storage.clear();
});
afterEach(() => {
  Object.assign(device, before);
  setSdkPlatform(null);
  set_cur_sdk(SDK_TYPE.SDK_NULL);
});

it("applies the level's settings and keeps the player's sound switches", () => {
  GamePerformace.performaceLevel = LOW;
  expect([setting.play_sound_delay, setting.local_area_furniture_create_sync]).toEqual([400, false]);
  GamePerformace.setSoundSwitch(false, true);
  // This changes only the memory, while the storage still holds false from `setSoundSwitch`. The
  // next level change prefers the stored switch, so music ends up false.
  Object.assign(setting, { sound_music_switch: true });
  GamePerformace.performaceLevel = MIDDLE;
  expect([setting.play_sound_delay, setting.sound_music_switch, setting.sound_effect_switch]).toEqual([
    300,
    false,
    true,
  ]);
});

it('estimates the level of a device that is not in the table', () => {
  const judge = (model: string, benchmarkLevel = -10) => {
    const channel: Pick<BaseSDK, 'getPlatformSystemInfo'> = {
      getPlatformSystemInfo: () =>
        ({ model, benchmarkLevel }) as ReturnType<BaseSDK['getPlatformSystemInfo']>,
    };
    setSdkPlatform(channel as BaseSDK);
    GamePerformace.initPerformaceLevel();
    return GamePerformace.performaceLevel;
  };
  Object.assign(device, { pc: false, mobile: true, ios: true });
  const models = [
    'iPhone X',
    'iPhone 8 Plus',
    'iPhone 5s',
    'iPhone 6s',
    'iPhone 6',
    'iPhone 13',
    'iPhone 15',
    'iPad',
  ];
  // In 'iPhone 15' the 5 follows another digit, so it isn't taken for a 5 and falls through to
  // MIDDLE. '6s' is tested before a plain 6, hence HIHG against LOW.
  expect(models.map((model) => judge(model))).toEqual([HIHG, HIHG, LOW, HIHG, LOW, MIDDLE, MIDDLE, MIDDLE]);
  Object.assign(device, { ios: false, android: true });
  // The score counts only under `SDK_WXIN`: 9 gives MIDDLE here but HIHG below.
  expect(judge('Pixel', 9)).toBe(MIDDLE);
  set_cur_sdk(SDK_TYPE.SDK_WXIN);
  // The scores sit on both sides of each limit: up to 5 is LOW, up to 8 is MIDDLE, and above that
  // is HIHG.
  expect([-10, 5, 6, 8, 9].map((score) => judge('', score))).toEqual([LOW, LOW, MIDDLE, MIDDLE, HIHG]);
  Object.assign(device, { pc: true, mobile: false });
  expect(judge('')).toBe(HIHG);
});
