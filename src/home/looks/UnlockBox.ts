/*
 * Drives one price bubble that serves a whole list of looks. Showing it for a cell remembers that
 * cell's option, draws the price and places the bubble there; the button then hands the remembered
 * option to unlockLook, which does the checks and sends the request. While no option is
 * remembered, the button and the redraws do nothing. Changes of coins or tickets redraw the price,
 * so its colour follows what the player holds while the bubble is open.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon } from '#config/items';
import { TICKETS_CLOSED } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import { type Label, type List, tween } from '#engine';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { pointIn } from '#ui/fly/pointIn';
import { colors } from '#ui/kit/colors';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { FurnitureTicketMgr } from './FurnitureTicketMgr';
import type { LookOption } from './options';
import { unlockLook } from './wearLook';

const [HEIGHT, SECOND_PRICE] = [160, 44];
const ENOUGH = { color: '#FFF3D8', strokeColor: colors.ink };
const SHORT = { color: '#FC2E2E', strokeColor: '#F4F3E3' };

/** The bubble over a locked look's card: what it costs, and the button that buys it. */
export class UnlockBox {
  private option: LookOption | null = null;

  constructor(
    private readonly box: ui.game.home.HomeUserBtn1UI['boxFurnitureTicket'],
    private readonly list: List<LookOption>,
    tipKey: string,
  ) {
    const unlock = () => this.option && unlockLook(this.option, tipKey);
    // The throttle keeps quick repeated taps from each sending a purchase.
    box.getChildByName('unlockBtn').onClick(box, unlock, { throttle: 500 });
    // The bubble isn't part of the list, so it would stay behind when its cell scrolls away.
    list.on('scroll', box, () => this.hide());
    const redraw = () => this.drawPrice();
    listen(box, {
      UPDATE_FURNITURE_TICKET: redraw,
      UPDATE_COIN: redraw,
      [EVENT_UPDATE_PLAYER_PROP(T.MANSION_TICKET)]: redraw,
      [EVENT_UPDATE_PLAYER_PROP(T.ADV_MANSION_TICKET)]: redraw,
    });
  }

  /** Shows the bubble over a cell of the list. */
  show(index: number): void {
    const { box } = this;
    const [option, cell] = [this.list.array[index], this.list.getCell(index)];
    // Hiding comes first so that each early return below leaves no bubble with the previous look's
    // price.
    this.hide();
    if (!option || !cell) return;
    if (option.unlockWay !== ColorDoBoxUnlockWay.useCoin && !FurnitureTicketMgr.getInstance().moduleIsOpen())
      return tip(TICKETS_CLOSED, 'showColorDoBoxWithFurnishingTicket');
    this.option = option;
    this.drawPrice();
    // The point is the middle of the cell's top edge. The bubble is anchored at its bottom centre,
    // so it grows upwards from there.
    const { x, y } = pointIn(box.parent!, cell, cell.width / 2, 0);
    box.pos(x, y).scale(0.6).visible = true;
    tween(box, { scaleX: 1, scaleY: 1 }, 160, 'backOut');
  }

  hide(): void {
    this.option = null;
    this.box.visible = false;
  }

  private drawPrice(): void {
    if (!this.option) return;
    const { unlockWay, coin, otherUnlock } = this.option;
    const [price, second] = [
      this.box.getChildByName('boxPrice'),
      this.box.getChildByName('boxHaozhaiTicket'),
    ];
    const byCoins = unlockWay === ColorDoBoxUnlockWay.useCoin;
    const type = byCoins ? T.COIN : T.FURNITURE_TICKET;
    price.getChildByName('icon').skin = ResManager.getResDir(getItemIcon(type));
    drawNeed(price.getChildByName('labNum'), type, byCoins ? coin : otherUnlock.cost);

    // A mansion ticket price wins over an advanced one if both are set, and the icon below is
    // chosen in the same order.
    const need = otherUnlock.mansion_ticket || otherUnlock.adv_mansion_ticket;
    second.visible = Boolean(need);
    // The height is 204 with a second price and 160 without. The button hangs from the bottom
    // edge, so it moves down to clear the second row.
    this.box.height = HEIGHT + (need ? SECOND_PRICE : 0);
    if (!need) return;
    const ticket = otherUnlock.mansion_ticket ? T.MANSION_TICKET : T.ADV_MANSION_TICKET;
    second.getChildByName('icon').skin = ResManager.getResDir(getItemIcon(ticket));
    drawNeed(second.getChildByName('labHaozhaiNum'), ticket, need);
  }
}

/** Writes a price, after the number held if it is in tickets. It is red while the player has too little. */
function drawNeed(label: Label, type: number, need: number): void {
  const held = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(type);
  label.text = type === T.COIN ? makeSplitNumberText(need) : `${held}/${need}`;
  // Holding exactly the price is enough: 3 of 5 tickets gives "3/5" in the SHORT style, 5 of 5 the
  // ENOUGH style.
  Object.assign(label, held < need ? SHORT : ENOUGH);
}
