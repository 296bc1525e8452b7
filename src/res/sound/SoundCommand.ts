import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { SceneEnum } from '#core/scene/SceneEnum';
import { loadAll, soundManager } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { pickOne } from '#util/random';
import { clearWaitingSounds, playEffect } from './effects';
import { type EffectName, getSceneSounds, type MusicName } from './SoundDef';
import {
  DONUT_MUSIC,
  OTHER_MUSIC,
  pauseSceneMusic,
  playSceneMusic,
  resumeSceneMusic,
  type SceneMusic,
} from './sceneMusic';
import { effectFile, musicFile } from './soundFile';

declare module '#core/Notifications' {
  interface Notifications {
    /** Plays a sound effect by its name. */
    PLAY_EFFECT: EffectName;
    /** Plays a sound effect in a loop. */
    PLAY_EFFECT_LOOP: EffectName;
    /** Plays a track once, instead of the scene's music. */
    PLAY_MUSIC: MusicName;
    /** Loops a track until another one is started. */
    PLAY_SCENE_MUSIC: SceneMusic;
    PLAY_DONUT_SCENE_MUSIC: void;
    PLAY_OTHER_SCENE_MUSIC: void;
    PAUSE_CUR_SCENE_MUSIC: void;
    RESUME_CUR_SCENE_MUSIC: void;
    // Each of these plays one of several variants of an effect.
    PLAY_KNIFE_NORMAL_HIT: void;
    PLAY_UI_AWARD_CLOSE: void;
    PLAY_SHOOT_ALL: void;
    PLAY_PET_LIVE: void;
    PLAY_PET_SAD: void;
    PLAY_HAPPY_DIALOG: void;
    PLAY_SAD_DIALOG: void;
    /** Silences everything. */
    SET_MUTEED: boolean;
    /** 0 is silent, 1 as recorded. */
    SET_EFFECT_VOLUME: number;
    SET_MUSIC_VOLUME: number;
    /** Fetches the effects of a scene before they are needed. */
    PRE_PLAY_SCENE_SOUND: SceneEnum;
  }
}

const KNIFE_HITS = ['game_hit_01', 'game_hit_02', 'game_hit_03'] as const;
const AWARD_CLOSES = ['ui_box_show', 'ui_box_open_01'] as const;
const ALL_HIT = ['ui_bonus_plus', 'ui_acquisition'] as const;
const LIVELY_DOGS = ['ui_dog_back_01', 'ui_pet_pick'] as const;
const SAD_DOGS = ['ui_dogname_no', 'ui_dog_break'] as const;
const HAPPY_LINES = ['ui_hint', 'ui_select'] as const;
const SAD_LINES = ['common_error', 'ui_dogname_no'] as const;

const names = [
  'CLEAR_UNUSED_SOUND',
  'SET_EFFECT_VOLUME',
  'SET_MUSIC_VOLUME',
  'PRE_PLAY_SCENE_SOUND',
  'PLAY_EFFECT',
  'PLAY_EFFECT_LOOP',
  'PLAY_MUSIC',
  'PLAY_KNIFE_NORMAL_HIT',
  'PLAY_DONUT_SCENE_MUSIC',
  'PLAY_OTHER_SCENE_MUSIC',
  'RESUME_CUR_SCENE_MUSIC',
  'PAUSE_CUR_SCENE_MUSIC',
  'PLAY_UI_AWARD_CLOSE',
  'PLAY_SHOOT_ALL',
  'PLAY_PET_LIVE',
  'PLAY_PET_SAD',
  'PLAY_HAPPY_DIALOG',
  'PLAY_SAD_DIALOG',
  'PLAY_SCENE_MUSIC',
  'SET_MUTEED',
  'PLATFORM_ON_HIDE',
] as const;

/** Plays all music and sound effects, subject to the player's sound switches. Features request them by notification. */
export class SoundCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;
  /** The maximum volume. */
  static get MAX_VOLUME(): number {
    return sdkPlatform()?.maxVolume ?? 2;
  }

  _do_play_effect(name: EffectName): void {
    playEffect(name);
  }
  _do_play_effect_loop(name: EffectName): void {
    playEffect(name, 0);
  }
  _do_play_knife_normal_hit(): void {
    playOneOf(KNIFE_HITS);
  }
  _do_play_ui_award_close(): void {
    playOneOf(AWARD_CLOSES);
  }
  _do_play_shoot_all(): void {
    playOneOf(ALL_HIT);
  }
  _do_play_pet_live(): void {
    playOneOf(LIVELY_DOGS);
  }
  _do_play_pet_sad(): void {
    playOneOf(SAD_DOGS);
  }
  _do_play_happy_dialog(): void {
    playOneOf(HAPPY_LINES);
  }
  _do_play_sad_dialog(): void {
    playOneOf(SAD_LINES);
  }

  _do_play_music(name: MusicName): void {
    soundManager.playMusic(musicFile(name), 1);
  }
  _do_play_scene_music(piece: SceneMusic): void {
    playSceneMusic(piece);
  }
  _do_play_donut_scene_music(): void {
    playSceneMusic(DONUT_MUSIC);
  }
  _do_play_other_scene_music(): void {
    playSceneMusic(OTHER_MUSIC);
  }
  _do_pause_cur_scene_music(): void {
    pauseSceneMusic();
  }
  _do_resume_cur_scene_music(): void {
    resumeSceneMusic();
  }

  _do_set_muteed(muted: boolean): void {
    soundManager.muted = muted;
  }
  _do_set_effect_volume(volume: number): void {
    soundManager.soundVolume = inRange(volume);
  }
  _do_set_music_volume(volume: number): void {
    soundManager.musicVolume = inRange(volume);
  }

  _do_pre_play_scene_sound(scene: SceneEnum): void {
    loadAll(getSceneSounds(scene).map(effectFile), SoundCommand, () => {}, { type: 'sound' });
  }
  _do_clear_unused_sound(scene: SceneEnum): void {
    for (const name of getSceneSounds(scene)) soundManager.disposeSound(effectFile(name));
  }

  /** Drops queued effects, which would otherwise all play when the player returns. */
  _do_platform_on_hide(): void {
    clearWaitingSounds();
  }
}

function playOneOf(effects: readonly EffectName[]): void {
  playEffect(pickOne(effects));
}

const inRange = (volume: number): number => Math.max(0, Math.min(volume, SoundCommand.MAX_VOLUME));
