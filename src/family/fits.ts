import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { TextUtils } from '#util/text/TextUtils';

/** Whether a text is at most as wide as `val0` Chinese characters. If not, a tip says so. */
export function fits(text: string, val0: number, tooLong: TextId): boolean {
  if (TextUtils.flexibleTextLength(text) <= 2 * val0) return true;
  notify('SHOW_TIPS', {
    text: GameLanguage.getFormatTextByTextID(tooLong, { val0 }),
    key: `too long ${tooLong}`,
  });
  return false;
}
