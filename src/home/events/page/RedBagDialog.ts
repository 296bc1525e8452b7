/*
 * Shows a red bag in the home and pays it out after the player answers. A button stores its answer
 * and sends it through `sendUpdatePetEvent`; the reply comes back as `EVENT_RED_BAG_RET`, filtered
 * to this event. `opened` then shows the sum, counting down if need be, and `payOut` flies the
 * coins and closes the page. The stored answer links the two halves, so it must be set before the
 * request goes out.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { BRINGS_RED_PACKET } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock, holdClicks, type Node } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { Platform } from '#platform/Platform';
import { watchedAds } from '#platform/watchedAds';
import { ShownAmount } from '#ui/fly/ShownAmount';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { RedBagAnswer } from '../enums';
import { sendUpdatePetEvent } from '../requests';
import { coinsLeft, coinsSent } from '../rules';
import type { PetEvent } from '../wire';
import { closersOf, onlyFor, type Page, showPresent, showRedBagEffect, showSender } from './parts';

const COUNT_MS = 800;
const CLOSE_MS = 1000;

/** A red bag in the player's own home. An untouched one can be doubled, and a robbed one made whole again. */
export class RedBagDialog {
  /** Everything that must wait for the coins. */
  private readonly controls: Node[];
  /**
   * Kept because the reply handler gets just the event, yet the sum shown, the bursts and the ad
   * notice depend on which button was pressed.
   */
  private answer = RedBagAnswer.OPEN;

  constructor(
    private readonly page: Page,
    private readonly event: PetEvent,
  ) {
    const { redBagBtn, redBagBtnDouble, redBagOrigin } = page;
    const hasBonus = !!ConstVal('CAN_WATCH_AD');
    this.controls = [redBagBtn, redBagBtnDouble, redBagOrigin, ...closersOf(page)];
    page.redbag.visible = true;
    showSender(
      page.redBagInfo,
      event,
      GameLanguage.getFormatTextByTextID(BRINGS_RED_PACKET, { name: event.pet_name }),
    );
    showPresent(page.redBagPresent, event, coinsSent(event));
    // The two bonus buttons exclude each other: 1000 sent with 968 left offers the restoring one,
    // 1000 left offers doubling.
    redBagOrigin.visible = hasBonus && coinsLeft(event) < coinsSent(event);
    redBagBtnDouble.visible = hasBonus && !redBagOrigin.visible;
    if (!hasBonus) redBagBtn.centerX = 0;
    redBagBtn.onClick(page, () => this.send(RedBagAnswer.OPEN));
    redBagBtnDouble.onClick(page, () => this.send(RedBagAnswer.DOUBLE));
    redBagOrigin.onClick(page, () => this.send(RedBagAnswer.ORIGIN));
    listen(page, { EVENT_RED_BAG_RET: onlyFor(event, (opened) => this.opened(opened)) });
  }

  private send(answer: RedBagAnswer): void {
    this.answer = answer;
    if (answer === RedBagAnswer.DOUBLE || (answer === RedBagAnswer.ORIGIN && !Platform.isOnPCDebug()))
      watchedAds().success_view_ad = true;
    sendUpdatePetEvent(this.event, answer, this.controls);
  }

  /** Counts down to what the thieves have left, before the coins fly. */
  private opened(bag: PetEvent): void {
    const { page, answer } = this;
    const [sent, left] = [coinsSent(bag), coinsLeft(bag)];
    const shown = new ShownAmount(page, (coins) => {
      page.redBagPresent.getChildByName('gold_num').text = makeSplitNumberText(coins);
    });
    // The hold of the request ends with the response, so the controls are held again for the
    // animation. The release is dropped because the page closes at the end.
    holdClicks(...this.controls);
    shown.set(answer === RedBagAnswer.DOUBLE ? 2 * left : sent);
    // Just a robbed bag opened plainly counts down, for example from 1000 to 968; the other cases
    // already show their final sum.
    if (answer !== RedBagAnswer.OPEN || left === sent) return this.payOut();
    shown.set(left, COUNT_MS);
    clock.once(COUNT_MS, page, () => this.payOut());
  }

  private payOut(): void {
    const { page } = this;
    const hasBonus = this.answer !== RedBagAnswer.OPEN;
    showRedBagEffect(page.redBagPresent, this.event, hasBonus ? 3 : 2);
    clock.once(CLOSE_MS, page, () => {
      page.closeView();
      if (hasBonus) notify('CHECK_SHOW_AD_VIP', AD_POS.REDBAG_AD);
    });
  }
}
