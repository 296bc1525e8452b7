/*
 * Lets the player pick a number of tickets and pay for them with diamonds. Each change of the
 * count goes through step, which keeps it in range and redraws the count and both prices together.
 * Buying checks the diamonds first, then sends the count, and the page closes when the request
 * calls back.
 */
import { clock, type Node } from '#engine';
import { checkDiamondIsEnough } from '#market/orders/diamonds';
import { showDiamonds } from '#market/showDiamonds';
import * as ui from '#ui/pages';
import { DogAdventureMgr } from './DogAdventureMgr';
import { sendReqPurchasePromoteTicket } from './requests';
import { MOST_TICKETS } from './rules';
import { showTickets } from './tickets';

const THROTTLE = 200;
/** How fast the count changes while a button is held. */
const REPEAT_MS = 250;

/** Sells tickets for further fights against the boss. */
export class DogAdventureTicketShopView extends ui.game.operatingActivities.DogAdventure.DogAdventureShopUI {
  private count = 1;

  override init(): void {
    super.init();
    this.loop.play(0, true);
    this.bindStepper(this.boxFilter.getChildByName('btnLeft'), -1);
    this.bindStepper(this.boxFilter.getChildByName('btnRight'), 1);
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    this.btnBuyGEMS.onClick(this, this.buy, { throttle: THROTTLE });
    showDiamonds(this.labDiamonds);
    showTickets(this.labTickets);
    // A step of 0 changes nothing but fills in the count and the prices.
    this.step(0);
  }

  private get price(): number {
    return DogAdventureMgr.getInstance().getDogAdventureArgsConf().DOG_ADVENTURE_BUFF_TICKET_COST;
  }

  private bindStepper(button: Node, by: number): void {
    // The same function object goes to loop and to clear, which is how the clock finds the loop to
    // end.
    const repeat = () => this.step(by);
    const stop = () => clock.clear(this, repeat);
    button.onClick(this, repeat);
    button.on('press', this, () => clock.loop(REPEAT_MS, this, repeat));
    // Sliding off the button has to end the repetition too, not just letting go.
    for (const end of ['pressEnd', 'out'] as const) button.on(end, this, stop);
  }

  private step(by: number): void {
    // At 1, a step of -1 gives max(1, 0) = 1, so the count can't leave the range.
    this.count = Math.min(MOST_TICKETS, Math.max(1, this.count + by));
    this.boxFilter.getChildByName('goodsNum').text = this.count;
    this.laNum.text = this.price;
    this.labPrice.text = this.price * this.count;
  }

  private buy(): void {
    if (!checkDiamondIsEnough(this.price * this.count)) return;
    // The player may have closed the page before the answer comes.
    sendReqPurchasePromoteTicket(this.count, () => this.destroyed || this.closeView());
  }
}
