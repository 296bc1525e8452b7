import { ConstVal } from '#config/ConstVal';
import type { Button } from '#engine';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import type { RecruitingFamily } from '../../model/records';
import type { SocialChatView as Hub } from '../SocialChatView';

/** What the button of a recruiting family says and does. The family area fills this in. */
export const recruitActions: { drawJoinButton?: (button: Button, family: RecruitingFamily) => void } = {};

/** The card of a family that looks for members. */
export function renderRecruit(cell: Hub['world_chat_recruit_box'], family: RecruitingFamily) {
  const body = cell.getChildByName('body');
  const { name, score, announcement, member_list_brief, join_condition } = family;
  body.getChildByName('value').text = drawFamilyLevel(body.getChildByName('iconLevel'), score);
  body.getChildByName('name').text = name;
  body.getChildByName('body').text = `${member_list_brief.length}/${ConstVal('FAMILY_MAX_NUM', 9)}`;
  body.getChildByName('star').text = join_condition.star;
  body.getChildByName('msg').text = announcement;
  recruitActions.drawJoinButton?.(body.getChildByName('joinBtn'), family);
  return cell;
}
