/*
 * Offers one kind of week card by joining the face and the buttons of WeekCardFace on one page. It
 * redraws the current card whenever new card state arrives.
 */
import { listen } from '#core/listen';
import * as ui from '#ui/pages';
import { getMarketGood } from '../tables';
import { WeekCardButtons, WeekCardFace } from './WeekCardFace';
import { daysLeft, getCardTypeById } from './weekCards';
import { CARD_GOODS, type CardType } from './wire';

/** Offers a week card. */
export class WeekPopView extends ui.game.shop.WeekCardUI {
  private cur_sub_type: CardType = 'cat';
  /**
   * Built as soon as the base constructor returns, so the page's nodes must exist by then.
   */
  private readonly face = new WeekCardFace(this.boxMain);
  private readonly buttons = new WeekCardButtons(this.boxButtons);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.loop_star.play(0, true);
    listen(this, {
      // Closes after buying either card for cash; other goods leave the page open.
      CASH_BUY_ITEM_SUCCESS: ({ goodId }) => getCardTypeById(goodId) && this.closeView(),
      UPDATE_WEEK_CARD_INFO: () => this.updateView(this.cur_sub_type),
    });
  }

  updateView(type: CardType): void {
    this.cur_sub_type = type;
    this.labTitle.text = getMarketGood(CARD_GOODS[type].cash)?.cName ?? '';
    this.face.show(type, daysLeft(type));
    this.buttons.show(type);
  }
}
