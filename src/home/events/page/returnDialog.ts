/*
 * Shows a thank-you gift and collects it with one button. The click sends the answer, and the
 * matching reply flies the coins and closes the page at once. A refusal brings no such reply, so
 * the page stays open for another attempt.
 */
import { GameLanguage } from '#config/GameLanguage';
import { THANK_YOU_GIFT } from '#config/TextId';
import { listen } from '#core/listen';
import { RedBagAnswer } from '../enums';
import { sendUpdatePetEvent } from '../requests';
import { coinsSent } from '../rules';
import type { PetEvent } from '../wire';
import { closersOf, onlyFor, type Page, showPresent, showRedBagEffect, showSender } from './parts';

/** The gift with which another player thanks for a red bag. */
export function showReturnRedBagEvent(page: Page, event: PetEvent): void {
  const { returnRedbagBtn: button, returnGift: gift } = page;
  page.returnPresent.visible = true;
  showSender(
    page.returnInfo,
    event,
    GameLanguage.getFormatTextByTextID(THANK_YOU_GIFT, { name: event.pet_name }),
  );
  showPresent(gift, event, coinsSent(event));
  // Holding the closers too keeps the page, and with it the reply handler, until the response.
  button.onClick(page, () => sendUpdatePetEvent(event, RedBagAnswer.OPEN, [button, ...closersOf(page)]));
  const collect = () => {
    showRedBagEffect(gift, event, 2);
    page.closeView();
  };
  listen(page, { EVENT_RETURN_RED_BAG_RET: onlyFor(event, collect) });
}
