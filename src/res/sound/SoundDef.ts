/*
 * Two name lists feed both the compiler and the running program: the types `EffectName` and
 * `MusicName` come from the arrays, and `filesOf` turns the same arrays into the path tables
 * `EFFECT` and `MUSIC`. A name added to a list therefore gets its type and its path together. The
 * scene table is separate: `SoundCommand` reads it through `getSceneSounds`, both to load effects
 * ahead and to dispose of them.
 */
import { SceneEnum } from '#core/scene/SceneEnum';

/**
 * An entry is also the file's base name, so spelling and case count: `ui_Settlement` and
 * `ui_settlement` are two keys with two paths. `as const` keeps the literals; without it
 * `EffectName` would widen to `string`.
 */
const effects = [
  'common_click',
  'common_error',
  'end_boom',
  'game_battle_attack',
  'game_battle_die',
  'game_battle_show',
  'game_battle_start',
  'game_cat_explorer_balloon',
  'game_cat_explorer_eagle',
  'game_cat_explorer_start',
  'game_clash',
  'game_hit_01',
  'game_hit_02',
  'game_hit_03',
  'money_hit',
  'money_hit_01',
  'money_hit_02',
  'money_hit_03',
  'shoosh',
  'shoosh_01',
  'shoosh_02',
  'shoosh_03',
  'ui_Settlement',
  'ui_acquisition',
  'ui_alarm_bell',
  'ui_award_open',
  'ui_bluestar_come',
  'ui_bluestar_end',
  'ui_bonus_plus',
  'ui_box_open_01',
  'ui_box_show',
  'ui_box_super_open',
  'ui_build',
  'ui_cat_meow',
  'ui_dialog_close',
  'ui_dialog_open',
  'ui_dog_adoption',
  'ui_dog_back_01',
  'ui_dog_break',
  'ui_dog_evolve',
  'ui_dog_levelup',
  'ui_dog_walk',
  'ui_dog_walkdone',
  'ui_dogname_no',
  'ui_draw_icing',
  'ui_exchange_cat_fish_appear',
  'ui_exchange_cat_req_reward',
  'ui_fruit_hit',
  'ui_game_newdonut',
  'ui_game_share_close',
  'ui_gift_open',
  'ui_grade_drumroll',
  'ui_grade_fanfare',
  'ui_grade_stamp',
  'ui_hint',
  'ui_home_done',
  'ui_home_page_close',
  'ui_home_page_open',
  'ui_information_send',
  'ui_jigsaw_done',
  'ui_jigsaw_one',
  'ui_makedonut',
  'ui_makedonut_done',
  'ui_makedount_done',
  'ui_menu_close',
  'ui_menu_open',
  'ui_money_come',
  'ui_money_end',
  'ui_option_click',
  'ui_page_click',
  'ui_page_close',
  'ui_page_open',
  'ui_personal_close',
  'ui_personal_open',
  'ui_pet_digital',
  'ui_pet_mating',
  'ui_pet_pick',
  'ui_pet_rolling',
  'ui_pet_supermating',
  'ui_pet_turnplate_end',
  'ui_pet_turnplate_start',
  'ui_pick',
  'ui_player_return',
  'ui_sceneswitch_start',
  'ui_select',
  'ui_settlement',
  'ui_shutter',
  'ui_summon_arrival',
  'ui_summon_bone',
  'ui_summon_charge',
  'ui_sweep',
] as const;

const music = ['donut_bg_music', 'other_bg_music', 'pet_bg_music', 'crown_bg_music'] as const;

export type EffectName = (typeof effects)[number];
export type MusicName = (typeof music)[number];

/** The file of each effect, for `getResDir`. */
export const EFFECT = filesOf(effects, (name) => `effect/${name}.mp3`);
/** The file of each piece of music. */
export const MUSIC = filesOf(music, (name) => `music/${name}.m4a`);

/** The keys of the two switches on the settings page. */
export const MUSIC_KEY = 'music';
export const EFFECT_KEY = 'effect';

/**
 * Listing an effect here also makes it subject to disposal when `CLEAR_UNUSED_SOUND` names the
 * scene, not just to early loading.
 */
const SCENE_SOUNDS: { readonly [S in SceneEnum]?: readonly EffectName[] } = {
  [SceneEnum.GAME_SCENE]: [
    'game_hit_01',
    'game_hit_02',
    'game_hit_03',
    'shoosh_01',
    'shoosh_02',
    'shoosh_03',
    'money_hit_01',
    'money_hit_02',
    'money_hit_03',
    'end_boom',
  ],
};

/** Returns the effects that a scene plays frequently. */
export function getSceneSounds(scene: SceneEnum): readonly EffectName[] {
  // A scene without a list gives an empty array, so callers can map or loop without a check.
  return SCENE_SOUNDS[scene] ?? [];
}

function filesOf<N extends string>(
  names: readonly N[],
  file: (name: N) => string,
): Readonly<Record<N, string>> {
  // `Object.fromEntries` loses the literal keys, and the cast restores them. It holds because each
  // name yields one entry, such as `end_boom` with `effect/end_boom.mp3`.
  return Object.fromEntries(names.map((name) => [name, file(name)])) as Record<N, string>;
}
