import { ConstVal } from '#config/ConstVal';
import type { Button } from '#engine';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import type { RecruitingFamily } from '../../model/records';
import type { SocialChatView as Hub } from '../SocialChatView';

/** What the card of a recruiting family does. The family area fills this in. */
export const recruitActions: {
  drawJoinButton?: (button: Button, family: RecruitingFamily) => void;
  /** The family's badge was tapped. `talkerId` recruits for it. */
  openDetail?: (family: RecruitingFamily, talkerId: string) => void;
} = {};

/** The card of a family that looks for members. */
export function renderRecruit(
  cell: Hub['world_chat_recruit_box'],
  family: RecruitingFamily,
  talkerId: string,
) {
  const body = cell.getChildByName('body');
  const { name, score, announcement, member_list_brief, join_condition } = family;
  const badge = body.getChildByName('iconLevel');
  badge.onClick(badge, () => recruitActions.openDetail?.(family, talkerId), { strict: true, throttle: 500 });
  body.getChildByName('value').text = drawFamilyLevel(badge, score);
  body.getChildByName('name').text = name;
  body.getChildByName('body').text = `${member_list_brief.length}/${ConstVal('FAMILY_MAX_NUM', 9)}`;
  body.getChildByName('star').text = join_condition.star;
  body.getChildByName('msg').text = announcement;
  recruitActions.drawJoinButton?.(body.getChildByName('joinBtn'), family);
  return cell;
}
