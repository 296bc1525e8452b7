/*
 * Shows the cat's or the dog's week card in one box, with a face for the days left and buttons
 * below it. The chosen type is the only state here; the days are read anew from the week card data
 * on each drawing. Tabs and arrows change the type, while news from outside only redraws the
 * current one.
 */
import { notify } from '#core/GameFacade';
import type * as ui from '#ui/pages';
import { WeekCardButtons, WeekCardFace } from '../weekCard/WeekCardFace';
import { daysLeft, getCardTypeById } from '../weekCard/weekCards';
import { CARD_DAYS, type CardType } from '../weekCard/wire';

/** The cat and the dog week card. */
export class WeekCardTab {
  current_week_card_type: CardType = 'cat';
  private readonly face: WeekCardFace;
  private readonly buttons: WeekCardButtons;

  constructor(private readonly box: ui.game.shop.vipUI['boxWeekCard']) {
    const tabs = box.getChildByName('tabKinds');
    const options = { throttle: 500 };
    this.face = new WeekCardFace(box.getChildByName('boxMain'));
    this.buttons = new WeekCardButtons(box.getChildByName('boxButtons'));
    tabs.getChildByName('btnTab01').onClick(box, () => this.changeWeekCardTab('cat'), options);
    tabs.getChildByName('btnTab02').onClick(box, () => this.changeWeekCardTab('dog'), options);
    // With two cards either arrow leads to the other one, so both share this handler.
    const turn = () => this.changeWeekCardTab(this.current_week_card_type === 'cat' ? 'dog' : 'cat');
    for (const name of ['btnLeft', 'btnRight'] as const) box.getChildByName(name).onClick(box, turn, options);
    // Sent when the shop is created, not when this tab is first shown.
    notify('REQ_WEEK_CARD_INFO');
  }

  changeWeekCardTab(type: CardType): void {
    this.current_week_card_type = type;
    // Ends a count that may still be running for the previous card before the new card's days are
    // drawn.
    this.face.stopRising();
    this.render_weekcard();
  }

  render_weekcard(): void {
    const type = this.current_week_card_type;
    const tabs = this.box.getChildByName('tabKinds');
    tabs.getChildByName('btnTab01').selected = type === 'cat';
    tabs.getChildByName('btnTab02').selected = type === 'dog';
    this.face.show(type, daysLeft(type));
    this.buttons.show(type);
  }

  /** Counts the days up after a card has been delivered. */
  doRiseWeekCardDays(goodId: number): void {
    const type = getCardTypeById(goodId);
    // A delivery for the card that is not on display is not animated. The days left are taken as
    // the start of the count, with CARD_DAYS added on top for its end.
    if (type === this.current_week_card_type) this.face.rise(daysLeft(type), daysLeft(type) + CARD_DAYS);
  }
}
