import { GameLanguage } from '#config/GameLanguage';
import type { SocialMessageType } from '../../model/enums';
import { shareActions } from '../../shareActions';
import type { SocialChatDialog } from '../SocialChatDialog';
import type { MessageOf } from './bubbles';

const HELP = 101162;
const GAP = 10;

/** Draws a share: its title, its image, and a button if the receiver can help. */
export function drawShare(
  box: SocialChatDialog['box_oppo'],
  { msg_meta: { title, url, query = '' } }: MessageOf<SocialMessageType.SHARE>,
  isOwn: boolean,
): void {
  const label = box.getChildByName('html_div');
  const photo = box.getChildByName('img_pohoto');
  const button = box.getChildByName('dautBtn');
  label.text = title;
  Object.assign(photo, { skin: url, y: label.textHeight + GAP });
  const bottom = url ? photo.y + photo.height : label.textHeight;

  button.visible = !isOwn && (shareActions.showHelpButton?.(query) ?? false);
  button.label = GameLanguage.getTextById(HELP);
  button.y = bottom + GAP;
  button.onClick(box, () => shareActions.shareActionHandler?.(query, button));
  box.height = button.visible ? button.y + button.height : bottom;
}
