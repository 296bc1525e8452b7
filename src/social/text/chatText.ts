import { Image, type Label } from '#engine';
import { EMOTION_CODE, EMOTION_SIZE, emotionSkin, firstEmotionSkin } from './emotions';

const CHAT_STYLE = 'color:#347008;font-size:26;font-weight:bold';

/** Markup for a chat text with its emotions. Nothing in the text itself is read as markup. */
export function toChatInnerHtmlText(text: string, style = CHAT_STYLE): string {
  const safe = text.replaceAll('<', '《').replaceAll('>', '》').replaceAll('&', '&amp;');
  const pieces = safe.split(EMOTION_CODE).map((piece, i) => {
    const isCode = i % 2 === 1;
    if (!isCode) return piece && `<span style="${style}">${piece}</span>`;
    const skin = emotionSkin(piece);
    return skin ? `<img src="${skin}" height="${EMOTION_SIZE}" width="${EMOTION_SIZE}"/>` : piece;
  });
  return pieces.join('');
}

export interface LabelLook {
  color: string;
  fontSize: number;
  width?: number;
}

/**
 * Shows a chat text in a label, wrapped at its width. A text with a known emotion shows only that image, as the label's
 * child `emotion_img`, which is returned. Whatever the label showed before is gone.
 */
export function toWorldChatLabelText(
  text: string,
  label: Label,
  { color, fontSize, width = 400 }: LabelLook,
): Image | undefined {
  const skin = firstEmotionSkin(text);
  Object.assign(label, { wrap: true, leading: 8, color, fontSize, width, text: skin ? '' : text });
  label.getChildByName('emotion_img')?.destroy();
  if (!skin) return undefined;
  const size = { width: EMOTION_SIZE, height: EMOTION_SIZE };
  return label.addChild(Object.assign(new Image(skin), { childName: 'emotion_img', ...size }));
}
