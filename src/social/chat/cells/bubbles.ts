import { ResManager } from '#res/ResManager';
import type { SocialMessageType } from '../../model/enums';
import type { PrivateMessage } from '../../model/records';
import { decoratedBubble } from '../../text/decoratedBubble';

export type MessageOf<T extends SocialMessageType> = PrivateMessage & { msg_type: T };

export interface Bubble {
  /** Empty for no bubble. */
  skin: string;
  sizeGrid: string;
  /** `tail` is the side towards the avatar, `far` the other. */
  padding: { top: number; bottom: number; tail: number; far: number };
}

export const NO_BUBBLE: Bubble = { skin: '', sizeGrid: '', padding: { top: 0, bottom: 0, tail: 10, far: 0 } };

function plain(image: string, isOwn: boolean): Bubble {
  return {
    skin: ResManager.getResDir(`social/${image}.png`),
    sizeGrid: isOwn ? '44,42,36,30' : '44,30,36,42',
    padding: { top: 22, bottom: 28, tail: 36, far: 24 },
  };
}

/** The bubble around a gift, a dog or a share. */
export function cardBubble(isOwn: boolean): Bubble {
  return plain(isOwn ? 'img_chat_4B' : 'img_chat_4', isOwn);
}

/** The bubble of a text, and the text's colour. An unknown decoration gives the plain bubble. */
export function textBubble(isOwn: boolean, decoration = ''): Bubble & { color: string } {
  const decorated = decoratedBubble(isOwn, decoration);
  if (decorated) return { ...decorated, padding: { top: 32, bottom: 32, tail: 38, far: 44 } };
  return { ...plain(isOwn ? 'img_chat_3' : 'img_chat_2', isOwn), color: isOwn ? '#347008' : '#ba5430' };
}
