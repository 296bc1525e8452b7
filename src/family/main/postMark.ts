import { GameLanguage } from '#config/GameLanguage';
import { LEADER_MARK, VICE_LEADER_MARK } from '#config/TextId';
import { FamilyPost } from '../enums';

/** What stands beside the name of a leader. Empty for plain members. */
export function postMark(post: FamilyPost): string {
  if (post === FamilyPost.LEADER) return GameLanguage.getTextById(LEADER_MARK);
  return post === FamilyPost.VICE_LEADER ? GameLanguage.getTextById(VICE_LEADER_MARK) : '';
}
