/*
 * Fills a list with numbered questions and answers from the `customer_service/faq` table, and
 * shows two more buttons once the player has scrolled to its end. A timer polls the scroll
 * position and removes itself at that point, after which the buttons stay visible. One of them
 * leads to the question page, the other closes the support pages together with the account centre.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import * as ui from '#ui/pages';
import { bindServiceBadge } from '#ui/serviceBadge';

export interface FaqConfig {
  iQuestionID: TextId;
  iAnswerID: TextId;
}

declare module '#config/Tables' {
  interface Tables {
    'customer_service/faq': readonly FaqConfig[];
  }
}

const CHECK_MS = 500;
/** An answer's top below a question of one line, and that line's height. */
const [ANSWER_TOP, LINE] = [69, 34];

/** The frequently asked questions. Customer service is offered only to a player who has read to the end. */
export class ServiceView extends ui.game.ServiceUI {
  override init(): void {
    super.init();
    const list = this.listAfq.onRender(this, (row, { iQuestionID, iAnswerID }: FaqConfig, index) => {
      const [question, answer] = [row.getChildByName('question'), row.getChildByName('answer')];
      question.text = `${index + 1}.${GameLanguage.getTextById(iQuestionID)}`;
      answer.text = GameLanguage.getTextById(iAnswerID);
      // The question's text has to be set first, since its height decides this. One line of 34
      // leaves the answer at 69; two lines of 68 move it to 69 + 68 - 34 = 103.
      answer.y = ANSWER_TOP + question.textHeight - LINE;
    });
    list.array = getGeneralConfig('customer_service/faq');
    this.btnClose.onClick(this, this.closeView);
    this.btnCustomerservice.onClick(this, () => notify('SHOW_KEFU_VIEW'));
    this.btnAccept.onClick(this, closeSupport);
    bindServiceBadge(this.imgRedpoint);
    clock.loop(CHECK_MS, this, this.checkEnd);
  }

  private checkEnd(): void {
    if (this.listAfq.scrollValue < this.listAfq.scrollMax) return;
    clock.clear(this, this.checkEnd);
    this.labMore.visible = false;
    this.btnCustomerservice.visible = this.btnAccept.visible = true;
  }
}

function closeSupport(): void {
  notify('HIDE_KEFU_VIEW');
  notify('HIDE_USER_CENTER_VIEW');
  notify('HIDE_FAQ_VIEW');
}
