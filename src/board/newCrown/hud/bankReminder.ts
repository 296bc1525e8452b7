import { BANK_FULL } from '#config/TextId';
import { getTextById } from '#config/texts';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import { ShowTips } from '#ui/tips/ShowTips';

/** Reminds the player to empty the yard's bank. When both of its stores are full, one tip serves for both. */
export function remindOfFullBank(page: Node): void {
  const remind = () => ShowTips(getTextById(BANK_FULL), 'bank full');
  listen(page, { EVENT_COIN_OVERFLOW_REMIND: remind, EVENT_DOGFOOD_OVERFLOW_REMIND: remind });
}
