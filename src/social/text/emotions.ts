import { getGeneralConfig } from '#config/getGeneralConfig';
import { ResManager } from '#res/ResManager';

/** The width and height at which emotions are shown. */
export const EMOTION_SIZE = 110;

/** A code such as `[a001-001]`. Splitting a text by it puts the codes at the odd positions. */
export const EMOTION_CODE = /(\[[a-z]\d{3}-\d{3}\])/g;

export interface Emotion {
  code: string;
  skin: string;
}

/** The valid emotions of a theme, in the table's order. */
export function emotionsOf(theme: string): Emotion[] {
  return Object.entries(getGeneralConfig('chat/emotion')?.[theme] ?? {})
    .filter(([, { isValid }]) => Number(isValid) === 1)
    .map(([code, { showUrl }]) => ({ code, skin: ResManager.getResDir(showUrl) }));
}

/** The image of a code; undefined if no theme has it. */
export function emotionSkin(code: string): string | undefined {
  const rows = Object.values(getGeneralConfig('chat/emotion') ?? {}).map((theme) => theme?.[code]);
  const row = rows.filter((row) => Number(row?.isValid) === 1).at(-1);
  return row && ResManager.getResDir(row.showUrl);
}

/** The image of the first known emotion in a text. */
export function firstEmotionSkin(text: string): string | undefined {
  return text.match(EMOTION_CODE)?.map(emotionSkin).find(Boolean);
}

export function containEmotion(text: string): boolean {
  return text.search(EMOTION_CODE) >= 0;
}
