import { GameLanguage } from '#config/GameLanguage';
import { Now } from '#core/serverTime';
import type { TextId } from '../TextId';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;

/** How long ago a server time in unix seconds was, in the language of the game. */
export function getTimestampString(seconds: number): string {
  const past = Now() / 1000 - seconds;
  const delta = past < 0 ? 1 : past;
  const counted = (textId: TextId, unit: number) =>
    GameLanguage.getFormatTextByTextID(textId, { val0: Math.ceil(delta / unit) });
  if (delta <= HOUR) return counted(100284, MINUTE);
  if (delta <= DAY) return counted(100285, HOUR);
  if (delta <= 7 * DAY) return counted(100283, DAY);
  return GameLanguage.getTextById(100286);
}
