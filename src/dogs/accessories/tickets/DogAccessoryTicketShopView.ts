/*
 * Runs the ticket popup for one kind at a time. The caller passes the kind to `updateTicket`,
 * which fills in the fixed texts, puts the count back to 1 and starts the rays. From then on each
 * change of count goes through `setCount`, which also redraws the total, and a purchase sends the
 * kind and count held here.
 */
import { getItemIcon } from '#config/items';
import { repeatWhileHeld } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { calcTicketCost, rulesOf } from '../DogAccessoryMgr';
import { ticketName } from '../parts';
import { sendReqPurchaseTicket } from '../requests';
import { MOST_TICKETS, type ShowKind } from '../wire';

const REPEAT_MS = 250;

/** Lets the player choose a number of tickets and buy them. */
export class DogAccessoryTicketShopView extends ui.game.petBreed.AccTicketShopUI {
  private kind: ShowKind = 'accessory';
  private pkTicketBuyNum = 1;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnBuyGEMS.onClick(this, this.onBtnBuy, { throttle: 200 });
    for (const [button, step] of [
      [this.btnLeft, -1],
      [this.btnRight, 1],
    ] as const) {
      // Reads the count when it runs, not when it is made, so the same function serves a single
      // click and each repeat while the button is held.
      const change = () => this.setCount(this.pkTicketBuyNum + step);
      button.onClick(this, change);
      repeatWhileHeld(button, REPEAT_MS, this, change);
    }
  }

  updateTicket(kind: ShowKind): void {
    this.kind = kind;
    this.labtitle.text = ticketName(kind);
    this.laNum.text = String(calcTicketCost(kind, 1));
    setImage(this.imgTcikets, getItemIcon(rulesOf(kind).args.TICKET_ITEM_TYPE));
    // Comes after the kind is stored, because the total it draws is worked out from `this.kind`.
    this.setCount(1);
    this.loop.play(0, true);
  }

  override closeComplete(): void {
    this.visible = false;
    this.loop.stop();
  }

  private get total(): number {
    return calcTicketCost(this.kind, this.pkTicketBuyNum);
  }

  private setCount(count: number): void {
    // Keeps the count from 1 to MOST_TICKETS. At 20 a plus asks for 21 and stays at 20; at 1 a
    // minus asks for 0 and stays at 1. The total below is derived from this field, so it has to be
    // set first.
    this.pkTicketBuyNum = Math.max(1, Math.min(count, MOST_TICKETS));
    this.goodsNum.text = String(this.pkTicketBuyNum);
    this.labPrice.text = String(this.total);
    // A total of 0 leaves nothing to pay, so the purchase can't be started.
    this.btnBuyGEMS.visible = this.total > 0;
  }

  private onBtnBuy(): void {
    if (!MarketMgr.getInstance().checkDiamondIsEnough(this.total)) return;
    sendReqPurchaseTicket(this.kind, this.pkTicketBuyNum, this.btnBuyGEMS);
  }
}
