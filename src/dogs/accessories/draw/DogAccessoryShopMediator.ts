/*
 * Connects the draw page to the requests and the stored ticket counts. A press on a draw button
 * goes through `tryRoll`: with enough tickets it rolls at once, otherwise it records an offer in
 * diamonds and opens the tip, and `acceptOffer` later rolls with what was recorded. `roll` sets
 * the view's `isRolling`, which blocks the other draw controls until the request yields nothing or
 * the view has finished its animation. Notifications feed the other direction, refreshing the
 * counters, the red point and the countdown of the kind on show.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { ITEM_NOT_ENOUGH, PAY_FOR_ACCESSORY_TICKETS, PAY_FOR_TICKETS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import type { Node } from '#engine';
import { goToShop } from '#market/goToShop';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { showsCashGoods } from '#market/mode';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { VexaMediator } from '#scene/VexaMediator';
import { GambleAuthMgr } from '../../drawLimits/GambleAuthMgr';
import { gambleKindOf } from '../../drawLimits/rules';
import { calcTicketCost, rulesOf, ticketCount } from '../DogAccessoryMgr';
import { ticketName } from '../parts';
import { sendReqQueryDogDevelopData, sendReqQueryShop, sendReqRoll } from '../requests';
import { DRAWS, type GiftShop, type RollMode } from '../wire';
import type { DogAccessoryShopView } from './DogAccessoryShopView';

/**
 * Shared by the buttons that go through `whileIdle`; the page's and the tip's closing buttons are
 * registered without it.
 */
const TAP = { throttle: 1000 };

/** Handles the draw page's buttons, and keeps its counters and its gift button up to date. */
export class DogAccessoryShopMediator extends VexaMediator<DogAccessoryShopView> {
  static override readonly NAME = 'DogAccessoryShopMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_DIAMOND: () => this.view.updateCounters(),
    UPDATE_ACCESSORY_TICKET: () => this.view.updateCounters(),
    [EVENT_UPDATE_PLAYER_PROP(T.TOY_TICKET)]: () => this.view.updateCounters(),
    SHOW_COMMON_RED_POINT: () => this.view.updateRedPoint(),
    UPDATE_ACCESSORY_FINISHED: () => this.view.wiggle.play(),
    UPDATE_ACCESSORY_DATA: (update) => this.showStatus(update),
    // A new week brings free tickets and another gift shop.
    NEW_DAY: () => this.view.isOpen && sendReqQueryDogDevelopData(this.view.showKind),
  };

  /** The draw that the player is being offered for diamonds. */
  private offer = { mode: 1 as RollMode, cost: 0 };

  override init(): void {
    const { view } = this;
    // Swallows a click while a roll is running, so that no second roll starts and the kind on show
    // doesn't change under a result that is still due. The close button isn't wrapped, so the page
    // can be closed during a roll; the view's `closeComplete` then ends the animation.
    const whileIdle = (button: Node, action: () => void) =>
      button.onClick(this, () => view.isRolling || action(), TAP);
    view.btnClose.onClick(view, view.closeView);
    whileIdle(view.buyBtn1, () => this.tryRoll(1));
    whileIdle(view.buyBtn10, () => this.tryRoll(2));
    whileIdle(view.btnLeft, () => view.stepKind(-1));
    whileIdle(view.btnRight, () => view.stepKind(1));
    whileIdle(view.btnMsg, () => this.openGiftShop());
    whileIdle(view.btnBook, () => this.showCollection());
    whileIdle(view.imgTicket.getChildByName('add_gems_btn'), () =>
      notify('SHOW_DOG_ACCESSORY_TICKET_SHOP_VIEW', view.showKind),
    );
    whileIdle(view.imgDiamond.getChildByName('add_gems_btn'), () =>
      goToShop(MarketGoodType.SINGLE_DIAMOND, showsCashGoods()),
    );
    whileIdle(view.btnAccept, () => this.acceptOffer());
    for (const button of [view.btnNo, view.btnCloseTips]) button.onClick(this, this.closeTipNoEnoughTicket);
  }

  /**
   * Handles two independent parts of one update. The extra tickets are announced whichever kind
   * they belong to, while the countdown matters just to the page as it stands.
   */
  private showStatus({ data, userID }: Notifications['UPDATE_ACCESSORY_DATA']): void {
    const { kind, countdown, extra_ticket_count: amount } = data;
    // Data can belong to another player, whose tickets must not be announced as this player's
    // award.
    if (userID !== playerId()) return;
    if (amount) notify('COMMON_GET_AWARD', { data: [{ type: rulesOf(kind).args.TICKET_ITEM_TYPE, amount }] });
    // A reply may arrive after the player has stepped to another kind or closed the page. A toy
    // countdown that arrives while accessories are on show is dropped, since it would run beside
    // the wrong gift button.
    if (countdown && kind === this.view.showKind && this.view.visible)
      this.view.giftCountdown.start(countdown);
  }

  private openGiftShop(): void {
    const { showKind, btnMsg: hold } = this.view;
    const show = (shop: GiftShop) => notify('SHOW_DOG_ACCESSORY_GIFT_VIEW', shop);
    sendReqQueryShop(showKind, show, { key: 'ReqQueryDogAccessoryShop', hold });
  }

  private showCollection(): void {
    // The kind is read before the request, so the collection that opens is the one asked for, even
    // if the page has moved on by the time the reply is stored.
    const { showKind, btnBook } = this.view;
    sendReqQueryDogDevelopData(
      showKind,
      () => notify('SHOW_DOG_ACCESSORY_COLLECTION_VIEW', showKind),
      btnBook,
    );
  }

  private tryRoll(mode: RollMode): void {
    const { showKind } = this.view;
    // The shortfall decides the path. For 10 draws with 7 tickets it is 3, so the tip asks for the
    // price of 3 tickets; with 10 or more it is zero or negative and the roll starts without a
    // question.
    const lackCount = DRAWS[mode] - ticketCount(showKind);
    if (lackCount <= 0) this.roll(mode);
    else if (GambleAuthMgr.getInstance().checkDrawsLeft(gambleKindOf(showKind), DRAWS[mode]))
      this.openTipNoEnoughTicket(lackCount, mode);
  }

  /**
   * The callback runs just when there is no result to show. After a result the flag stays set, and
   * `playRollAni` clears it once the animation has ended.
   */
  private roll(mode: RollMode): void {
    const { view } = this;
    view.isRolling = true;
    sendReqRoll(view.showKind, mode, () => {
      view.isRolling = false;
    });
  }

  private openTipNoEnoughTicket(lackCount: number, mode: RollMode): void {
    const { showKind, lab01, Num, tipsBuy } = this.view;
    const [num, item] = [calcTicketCost(showKind, lackCount), ticketName(showKind)];
    const question = showKind === 'accessory' ? PAY_FOR_ACCESSORY_TICKETS : PAY_FOR_TICKETS;
    // Mode and cost are kept together, so that the accepted roll is the one whose price the player
    // has read. Each new tip overwrites the previous offer.
    this.offer = { mode, cost: num };
    lab01.text = GameLanguage.getFormatTextByTextID(question, { num, item });
    Num.text = String(num);
    tipsBuy.visible = true;
    notify('SHOW_TIPS', {
      text: GameLanguage.getFormatTextByTextID(ITEM_NOT_ENOUGH, { item }),
      key: 'dogaccessory',
    });
  }

  private acceptOffer(): void {
    // Comes before the tip is closed: if the diamonds don't suffice, the offer stays open and
    // nothing is rolled.
    if (!MarketMgr.getInstance().checkDiamondIsEnough(this.offer.cost)) return;
    this.closeTipNoEnoughTicket();
    this.roll(this.offer.mode);
  }

  private closeTipNoEnoughTicket(): void {
    this.view.tipsBuy.visible = false;
  }
}
