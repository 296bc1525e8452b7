import type { SocialMessageType } from '../../model/enums';
import { toWorldChatLabelText } from '../../text/chatText';
import type { SocialChatDialog } from '../SocialChatDialog';
import { type Bubble, type MessageOf, NO_BUBBLE, textBubble } from './bubbles';

/** A narrower text would squeeze the bubble's corners. */
const MIN_WIDTH = 24;

/** Draws a text, or the emotion in it without a bubble. */
export function drawText(
  box: SocialChatDialog['box_dialog'],
  { content = '', msg_meta }: MessageOf<SocialMessageType.TEXT>,
  isOwn: boolean,
): Bubble {
  const label = box.getChildByName('labContent');
  const bubble = textBubble(isOwn, msg_meta?.chat_bubble);
  const emotion = toWorldChatLabelText(content, label, { color: bubble.color, fontSize: 26 });
  if (emotion) box.size(emotion.width, emotion.height);
  else box.size(Math.max(MIN_WIDTH, label.textWidth), label.textHeight);
  return emotion ? NO_BUBBLE : bubble;
}
