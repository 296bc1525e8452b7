/*
 * Fills the box of a shared post from top to bottom: title, image, help button. Each part is
 * placed from the measured height of the one above, so the title must be set before the image is
 * placed and the image before the button.
 */
import { GameLanguage } from '#config/GameLanguage';
import { HELP } from '#config/TextId';
import type { SocialMessageType } from '../../model/enums';
import { shareActions, shareImage } from '../../shareActions';
import { toChatInnerHtmlText } from '../../text/chatText';
import type { SocialChatDialog } from '../SocialChatDialog';
import type { MessageOf } from './bubbles';

const GAP = 10;
const TITLE_STYLE = 'color:#ba5430;font-size:26;font-weight:bold';

/** Draws a share: its title, its image, and a button if the receiver can help. */
export function drawShare(
  box: SocialChatDialog['box_oppo'],
  { msg_meta: { title, url, query = '' } }: MessageOf<SocialMessageType.SHARE>,
  isOwn: boolean,
): void {
  const label = box.getChildByName('html_div');
  const photo = box.getChildByName('img_pohoto');
  const button = box.getChildByName('dautBtn');
  label.html = toChatInnerHtmlText(title, TITLE_STYLE);
  // A title 30 high puts the image at y = 40.
  Object.assign(photo, { skin: shareImage(url), y: label.textHeight + GAP });
  const bottom = photo.y + photo.height;

  button.visible = !isOwn && (shareActions.showHelpButton?.(query) ?? false);
  button.label = GameLanguage.getTextById(HELP);
  button.y = bottom + GAP;
  // Adds a handler without removing older ones, which relies on `MessageCell` drawing a share only
  // once.
  button.onClick(box, () => shareActions.shareActionHandler?.(query, button));
  // A hidden button leaves no gap below the image.
  box.height = button.visible ? button.y + button.height : bottom;
}
