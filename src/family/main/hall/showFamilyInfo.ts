import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FAMILY_ID, FAMILY_LED_BY, FAMILY_MEMBERS, FAMILY_SCORE, type TextId } from '#config/TextId';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import { FamilyPost } from '../../enums';
import type { FamilyInfo } from '../../wire';
import type { FamilyHallView } from './FamilyHallView';

const LONGEST_LEADER = 6;

/** Shows what a family is: its level and the way to the next, its members and who leads it. */
export function showFamilyInfo(
  { boxMsg, labLevel, pbExp, labExp }: FamilyHallView,
  { id, name, score, member_list }: FamilyInfo,
): void {
  const put = (child: 'msg' | 'body' | 'value' | 'builder', caption: TextId, value: string | number) => {
    boxMsg.getChildByName(child).text = GameLanguage.getTextById(caption) + value;
  };
  const leader = member_list.find(({ post }) => post === FamilyPost.LEADER)?.name ?? '';
  const top = levelEnd(score);
  boxMsg.getChildByName('name').text = name;
  labLevel.text = drawFamilyLevel(boxMsg.getChildByName('iconLevel'), score);
  labExp.text = top ? `${score}/${top}` : score;
  pbExp.value = top ? score / top : 1;
  put('msg', FAMILY_ID, id);
  put('body', FAMILY_MEMBERS, `${member_list.length}/${ConstVal('FAMILY_MAX_NUM', 9)}`);
  put('value', FAMILY_SCORE, score);
  put('builder', FAMILY_LED_BY, [...leader].slice(0, LONGEST_LEADER).join(''));
}

/** The highest score of the level that a score belongs to. The last level has no end. */
function levelEnd(score: number): number | undefined {
  const levels = getGeneralConfig('family/level') ?? [];
  return levels.slice(0, -1).find(({ iRegion }) => score <= iRegion[1])?.iRegion[1];
}
