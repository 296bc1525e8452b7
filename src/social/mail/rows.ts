/*
 * Fills the rows of the two lists in the message page: `drawMail` for mails and `drawMessage` for
 * channel messages. Both find the row's parts by name and set them from the record, so a renamed
 * part in the page must be renamed here too. What a mail row shows follows from its type, its
 * reward and whether that can still be claimed.
 */
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { Now } from '#core/serverTime';
import type { RowOf } from '#engine';
import type { ChannelMessage } from '#player/records/Messages';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { getReadableTime, headingOf } from './describe';
import { canReceiveReward, hasReward, isUnseen } from './EmailMgr';
import { type Mail, MailType } from './wire';

export type MailRow = RowOf<ui.game.MessageUI['emailList']>;
export type MessageRow = RowOf<ui.game.MessageUI['messageList']>;

const BUBBLE_PADDING = 30;

export function drawMail(row: MailRow, mail: Mail): void {
  const { title, time } = headingOf(mail);
  // A payment mail is never a gift, even with a reward. It keeps the envelope, shows no claimed
  // mark, and is new only while unseen.
  const isGift = mail.mail_type !== MailType.CHARGE && hasReward(mail);
  const isWaiting = isGift && canReceiveReward(mail);
  const icon = isWaiting ? 'icon_gift03' : isGift ? 'icon_gift_open' : 'icon_envelope';
  row.getChildByName('labelTitle').text = title;
  row.getChildByName('labelTime').text = time;
  row.getChildByName('mailImg').skin = ResManager.getResDir(`massage/${icon}.png`);
  row.getChildByName('new').visible = isUnseen(mail) || isWaiting;
  row.getChildByName('mailGet').visible = isGift && !isWaiting;
}

export function drawMessage(row: MessageRow, message: ChannelMessage): void {
  const { player_id, gender, month_card_lv, name, star, time, msg, reward: [item] = [] } = message;
  showHead(row.getChildByName('box_head'), player_id, message, 'messageView');
  row.getChildByName('imgSex').setGender(gender, month_card_lv);
  row.getChildByName('labelName').text = name;
  row.getChildByName('labelStarNum').text = star;
  // `Now()` is in milliseconds and `time` in seconds, hence the division. A message without a time
  // gets an empty label.
  row.getChildByName('labelTime').text = time ? getReadableTime(Math.floor(Now() / 1000) - time) : '';

  const [label, slot] = [row.getChildByName('labelMsg'), row.getChildByName('boxItem')];
  if (item) {
    slot.visible = true;
    showRewardItem(slot, item);
    label.width -= slot.width;
  }
  label.text = MessageTextTransUitl.messageToText(msg);
  // `textWidth` depends on the text, so this has to follow the assignment above. A text 200 wide
  // gives a bubble of 230.
  row.getChildByName('imgMsgBg').width = label.textWidth + BUBBLE_PADDING;
}
