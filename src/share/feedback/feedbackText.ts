/*
 * Looks up the text for the result of a share and the style of the box that shows it. `helpOther`
 * chooses between the follower's table and the sharer's, then `share_type` and `succ` lead to the
 * entry. Input or config that is incomplete still gives a text, in the `PLAYER` style.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { renderText } from '#util/text/renderText';
import type { ShareFeedback } from '../links/wire';

/** The box that shows a result. */
export enum FeedbackStyle {
  PLAYER = 1,
  MESSAGE = 2,
  REWARD = 3,
}

/** By kind of share, then by result. */
type FeedbackTexts = Rows<Rows<{ cTextId: string; style: FeedbackStyle }>>;

declare module '#config/Tables' {
  interface Tables {
    /** For the sharer. */
    'share/feedback_text': FeedbackTexts;
    /** For the follower. */
    'click_click/text': FeedbackTexts;
  }
}

const FALLBACK = { cTextId: '30009', style: FeedbackStyle.PLAYER };

export function getShareFeedBackText(
  helpOther: boolean,
  { share_type, succ, text_param = {} }: Partial<ShareFeedback>,
): [text: string, style: FeedbackStyle] {
  if (!share_type) return ['share_type is not defined', FeedbackStyle.PLAYER];
  // Only a missing `succ` stops here. A falsy result such as 0 is still looked up, unlike a falsy
  // `share_type`.
  if (succ === undefined) return ['text type is not defined', FeedbackStyle.PLAYER];
  const table = getGeneralConfig(helpOther ? 'click_click/text' : 'share/feedback_text');
  // A missing table, kind or result ends in the same fallback entry.
  const { cTextId, style } = table?.[share_type]?.[succ] ?? FALLBACK;
  const text = getTextById(externalTextId(cTextId));
  return [Object.keys(text_param).length > 0 ? renderText(text, text_param) : text, style];
}
