import type { GroupName } from '#res/AssetsBundle';

/**
 * What a player's first scene loads. The atlas descriptions, bitmap fonts and animations among these files are
 * downloaded during login in one request, `smallFiles.json`. Files of later scenes and pages don't belong here.
 */
export const firstScenes: { groups: readonly GroupName[]; files: readonly string[] } = {
  groups: ['NEW_CROWN_BASE', 'HOME_BASE'],
  // Loaded by the scenes' code rather than with a bundle.
  files: [
    'game/bitmap_font/Font_gold_big.fnt',
    'game/bitmap_font/Font_gold_small.fnt',
    'game/bitmap_font/font_combo.fnt',
    'game/heads.atlas',
    'game/dress.atlas',
    // The first house.
    'game/home/house1.json',
    'game/home/map1.atlas',
    'game/home/worn1.atlas',
    // The welcome there.
    'game/ani.atlas',
    'game/ani/Finger.ani',
    'game/dialog.atlas',
  ],
};

/** The text files of the login page and of the opening story, which arrive in one request before that page. */
export const loginFiles: readonly string[] = [
  'wxlocal/login.atlas',
  'wxlocal/loginScene.atlas',
  'wxlocal/messageBox.atlas',
  'wxlocal/login/bitmap/font_loading.fnt',
  'game/ani/spine/maogou.sk',
  'game/story.atlas',
  'game/common.atlas',
  'game/effect.atlas',
];
