import { getFamilyLevelRange } from '#config/ranks';
import type { Image, Node } from '#engine';
import { ResManager } from '#res/ResManager';

/** The small picture of a family's level, which stands before the family's name; '' for a player without a family. */
export function familyLevelIcon(member: { family_name?: string; family_score?: number }): string {
  const level = member.family_name && getFamilyLevelRange(member.family_score ?? 0);
  return level ? ResManager.getResDir(`unionLevel/${level.cIcon}`) : '';
}

/** Draws a family's level into the images of a `levelBadge`. Returns the level's name. */
export function drawFamilyLevel(badge: Node, score: number): string {
  const level = getFamilyLevelRange(score);
  if (!level) return '';
  const draw = (name: string, file: string) => {
    (badge.getChildByName(name) as Image).skin = ResManager.getResDir(`unionLevel/${file}`);
  };
  draw('levelBg', level.cIconBg);
  draw('star_img', level.cIcon);
  return level.cName;
}
