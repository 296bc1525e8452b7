/*
 * Runs the foster request as a loop: an answer goes to the server, `EVENT_CHOICE_RET` brings the
 * event's next state, and the page folds away and opens again with the text for it. The event's
 * status picks both the text and the buttons.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { externalTextId } from '#config/TextId';
import { listen } from '#core/listen';
import { holdClicks } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { FosterAnswer } from '../enums';
import { sendUpdatePetEvent } from '../requests';
import type { PetEvent } from '../wire';
import { closersOf, onlyFor, type Page, showSender } from './parts';

/** A request to look after a pet: a short story that turns its page with each answer. */
export class FosterDialog {
  constructor(
    private readonly page: Page,
    event: PetEvent,
  ) {
    const { doneBtn, disagreeBtn } = page;
    const answer = (choice: FosterAnswer) =>
      sendUpdatePetEvent(event, choice, [doneBtn, disagreeBtn, ...closersOf(page)]);
    doneBtn.onClick(page, () => answer(FosterAnswer.AGREE));
    disagreeBtn.onClick(page, () => answer(FosterAnswer.REFUSE));
    listen(page, { EVENT_CHOICE_RET: onlyFor(event, (next) => this.turnPage(next)) });
    page.fosterage.visible = true;
    this.showFosterChoiceDialog(event);
  }

  private turnPage(event: PetEvent): void {
    const { page } = this;
    // Clicks stay held until the second animation completes, so no answer can be given while the
    // page turns.
    const release = holdClicks(page.doneBtn, page.disagreeBtn);
    // The coins start before the page turns, because `fosterGold` sits in `boxQuestion`, which is
    // hidden at status 0.
    if (event.event_status === 0) flyToBar('coin', page.fosterGold, 1);
    // The content changes when the dialog has shrunk to a width of zero, so the swap isn't seen.
    page.FosterageClose.once('complete', page, () => {
      this.showFosterChoiceDialog(event);
      page.FosterageOpen.once('complete', page, release).play();
    }).play();
  }

  private showFosterChoiceDialog(event: PetEvent): void {
    const { page } = this;
    // A status without a configured step gives an empty text.
    const step = getGeneralConfig('pet_event/foster')?.[event.event_status];
    const text = step
      ? GameLanguage.getFormatTextByTextID(externalTextId(step.iText), { name: event.pet_name })
      : '';
    showSender(page.fosterInfo, event, text);
    page.fosterGold.text = makeSplitNumberText(event.reward_list[0]?.amount ?? 0);
    page.boxQuestion.visible = event.event_status > 0;
    page.allrightBtn.visible = !page.boxQuestion.visible;
  }
}
