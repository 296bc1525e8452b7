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
    'game/home/map1.atlas',
    'game/home/worn1.atlas',
  ],
};
