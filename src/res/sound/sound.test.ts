/*
 * Drives the sound code through notifications, with a fake host that records the requested URLs,
 * and checks what `soundManager` plays. The clock is advanced by hand, so loading, the spacing of
 * effects and the wait for a free frame happen at known times. The switches, host type and base
 * path are shared state, so they are set up before each test and put back after it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { setFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clearAllRes, clock, device, soundManager, urls, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { GamePerformace } from '#platform/GamePerformace';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk } from '#platform/sdkPlatform';
import { clearWaitingSounds, existPlaying } from './effects';
import { SoundCommand } from './SoundCommand';

const { PERFORMACE_SETTING } = GamePerformace;
let asked: string[];
let back: () => void;

/** The files currently playing. */
const playing = () =>
  soundManager.playing.filter(({ isStopped }) => !isStopped).map(({ url }) => url.replace(/^.*\//, ''));

beforeEach(() => {
  SoundCommand.register();
  asked = [];
  back = useHost(
    headlessFiles((url) => {
      asked.push(url);
      return 'sound';
    }),
  );
  // `playEffect` returns early while no CDN is set, so this must come before the first effect is
  // requested.
  urls.basePath = 'cdn/';
  setFromScene(SceneEnum.LOGIN, SceneEnum.HOME_SCENE);
  // The first effect of a run starts the delay in `isTooSoon`, during which further effects are
  // dropped. This one takes that role, and the 2000 ms let the delay pass before a test asks for
  // its own.
  notify('PLAY_EFFECT', 'ui_hint');
  clock.advance(2000);
});

afterEach(() => {
  Object.assign(PERFORMACE_SETTING, { sound_music_switch: true, sound_effect_switch: true });
  clearWaitingSounds();
  soundManager.stopAll();
  clearAllRes();
  device.native = false;
  set_cur_sdk(SDK_TYPE.SDK_NULL);
  urls.basePath = '';
  back();
  vi.restoreAllMocks();
});

it('plays effects one after the other, in frames with time to spare', () => {
  const effects = ['common_click', 'money_hit', 'end_boom'] as const;
  for (const effect of effects) notify('PLAY_EFFECT', effect);
  clock.tick(16);
  clock.tick(16);
  const started: number[] = [];
  for (let frame = 0; frame < 12; frame++) {
    clock.tick(16);
    started.push(playing().length);
  }
  // Keeps a count only where it differs from the frame before. Two effects starting in one frame
  // would skip a number, so 0, 1, 2, 3 proves that they start singly.
  expect(started.filter((count, at) => count !== started[at - 1])).toEqual([0, 1, 2, 3]);
  expect(playing()).toEqual(effects.map((name) => `${name}.mp3`));

  clock.advance(2000);
  let time = 0;
  const real = clock.wallTime;
  // Each reading of the wall clock is 12 ms after the last, so frames seem to exceed the 10 ms of
  // `BUSY_MS` and the loaded effect stays queued.
  clock.wallTime = () => (time += 12);
  notify('PLAY_EFFECT', 'money_hit');
  clock.advance(500);
  expect([playing(), existPlaying('money_hit')]).toEqual([[], true]);
  clock.wallTime = real;
  clock.advance(100);
  expect([playing(), existPlaying('money_hit')]).toEqual([['money_hit.mp3'], false]);
});

it('loads nothing while effects are off, or before the CDN is set', () => {
  // Forgets the request that the setup made for `ui_hint`.
  asked = [];
  PERFORMACE_SETTING.sound_effect_switch = false;
  notify('PLAY_EFFECT', 'common_click');
  PERFORMACE_SETTING.sound_effect_switch = true;
  urls.basePath = '';
  notify('PLAY_EFFECT', 'common_click');
  clock.advance(100);
  expect(asked).toEqual([]);
});

it('plays the app-specific files in a native app', () => {
  set_cur_sdk(SDK_TYPE.SDK_APP_IOS);
  notify('PLAY_EFFECT', 'common_click');
  notify('PLAY_DONUT_SCENE_MUSIC');
  clock.tick(16);
  // The setup requested `ui_hint` before the host type changed, so only the last two requests
  // count.
  expect(asked.slice(-2)).toEqual([
    'cdn/game/app_effect/common_click.wav',
    'cdn/game/app_music/donut_bg_music.mp3',
  ]);
});

it('holds the scene music until music is switched on', () => {
  PERFORMACE_SETTING.sound_music_switch = false;
  notify('PLAY_OTHER_SCENE_MUSIC');
  clock.advance(100);
  // The volume is set even though the music is held, so switching music on needs no further
  // notification.
  expect([playing(), soundManager.musicVolume]).toEqual([[], 0.25]);
  GamePerformace.setSoundSwitch(true, true);
  expect(playing()).toEqual(['other_bg_music.m4a']);
  notify('PLAY_SCENE_MUSIC', { music: 'crown_bg_music', volume: 0.5 });
  GamePerformace.setSoundSwitch(false, true);
  expect(playing()).toEqual([]);
  GamePerformace.setSoundSwitch(true, true);
  expect([playing(), soundManager.musicVolume]).toEqual([['crown_bg_music.m4a'], 0.5]);
});

it.each([
  [SceneEnum.GAME_SCENE, 'donut_bg_music.m4a'],
  [SceneEnum.PET_BREED_SCENE, 'pet_bg_music.m4a'],
  [SceneEnum.CROWN_CHALLENGE_SCENE, undefined],
])('starts the music of scene %s when a native app returns to the foreground', (scene, music) => {
  // On a native host, pausing stops the track altogether, so resuming has to start one from the
  // scene's default. The track started first is `other_bg_music`, which shows that the result
  // comes from the scene and not from what was paused. The crown scene has no default, so nothing
  // starts.
  device.native = true;
  setFromScene(SceneEnum.LOGIN, scene);
  notify('PLAY_OTHER_SCENE_MUSIC');
  notify('PAUSE_CUR_SCENE_MUSIC');
  expect(soundManager.playing).toEqual([]);
  notify('RESUME_CUR_SCENE_MUSIC');
  expect(playing()).toEqual(music ? [music] : []);
});
