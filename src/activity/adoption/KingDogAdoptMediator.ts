/*
 * Connects the adoption page with the server: it asks for the record, sends draws and shows what
 * comes back. A draw runs from `askToDraw` through the request and the wheel's spin to
 * `presentDraw`, and ends when the reward's callback runs. `isDrawing` is set all that time, and
 * records that arrive meanwhile are dropped, so each way out of a draw clears the flag before it
 * asks for a new record.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { askBeforeDraw } from '#dogs/room/askForRoom';
import { Handler, holdClicks } from '#engine';
import { holdDirectRewards, showHeldRewards } from '#market/ads/directReward';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { AniProxy } from '#res/animation/AniProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { openOverActivity } from '../framework/frame';
import { updatePlace } from '../framework/requests';
import { tryPopFlashSale } from '../framework/shop/activityGoods';
import { Little_Activity_Id } from '../framework/wire';
import type { KingDogAdoptView } from './KingDogAdoptView';
import { KingDogTasksView } from './KingDogTasksView';
import { getKingDogAdoptFirstChargeGoodsID, isGiftBought, kingDogAdopt, levelRow } from './kingDogAdopt';
import { sendReqShowDailyFirstCharge } from './requests';
import { type AdoptDraw, type AdoptRecord, CHAMPION_KIND, TICKETS_SHORT } from './wire';

const ID = Little_Activity_Id.king_dog_adopt;
const THROTTLE = 500;

/** Draws on the wheel, and presents what it has brought. */
export class KingDogAdoptMediator extends VexaMediator<KingDogAdoptView> {
  static override readonly NAME = 'KingDogAdoptMediator';

  override readonly notifications: NotificationHandlers = {
    // A record that comes during a draw is dropped, not kept for later. The query after the draw
    // makes up for it.
    UPDATE_KING_DOG_ADOPT_VIEW: (record) => this.isDrawing || this.showRecord(record),
    BUY_ITEM_SUCCESS: () => notify('QUERY_ADOPT_INFO'),
    CASH_BUY_ITEM_SUCCESS: () => notify('QUERY_ADOPT_INFO'),
    RESYNC_PLAYER: () => notify('QUERY_ADOPT_INFO'),
    NEW_DAY: () => notify('QUERY_ADOPT_INFO'),
  };

  /** From a tap on the wheel until its prize is seen. The record, which would give it away, is loaded again after that. */
  private isDrawing = false;

  override init(): void {
    const { btnAdopt, btnTask, shopLtd } = this.view;
    // Rewards that the server grants by itself wait while this page is open, until
    // `showHeldRewards` runs after a draw or the page closes.
    holdDirectRewards(this.view);
    btnAdopt.onClick(this, this.askToDraw, { throttle: THROTTLE });
    btnTask.onClick(this, () => openOverActivity(KingDogTasksView), { throttle: THROTTLE });
    shopLtd.onClick(this, offerGift, { throttle: 2 * THROTTLE });
    // Shows what is already loaded at once, then asks for the current state.
    const { data } = kingDogAdopt();
    if (data) this.view.updateView(data);
    notify('QUERY_ADOPT_INFO');
  }

  private showRecord(record: AdoptRecord): void {
    this.view.updateView(record);
    if (record.daily_first_charge_showed || isGiftBought()) return;
    // Marked on the record itself, so that showing the same record again doesn't offer the gift
    // twice.
    record.daily_first_charge_showed = 1;
    sendReqShowDailyFirstCharge();
    offerGift();
  }

  /** A draw without enough tickets only offers some. */
  private askToDraw(): void {
    // With too few tickets the request is still sent, but without the question about room for a
    // dog. The server's refusal then leads to the pack. A level without a row counts as costing 0.
    const { data } = kingDogAdopt();
    // Checked when the draw is to start, not when the button is tapped, because the question may
    // be answered later.
    const draw = () => this.isDrawing || this.draw();
    if (data && data.king_dog_ticket_cnt >= (levelRow(data.adopt_level)?.iCostCnt ?? 0))
      askBeforeDraw(this, [CHAMPION_KIND], draw);
    else draw();
  }

  private draw(): void {
    const { view } = this;
    // Both the reply and the refusal have to call `release`, or the three buttons would stay
    // blocked.
    const release = holdClicks(view.btnAdopt, view.btnTask, view.shopLtd);
    this.isDrawing = true;
    const onReply = (draw: AdoptDraw) => {
      syncItems([{ type: T.KING_DOG_TICKET }]);
      this.showCost();
      const present = () => {
        release();
        presentDraw(draw, () => {
          // The flag goes first: `showProgress` asks for the record, which would be dropped if it
          // were still set. Held rewards and the place are brought up to date even if the page has
          // closed.
          this.isDrawing = false;
          showHeldRewards();
          updatePlace(ID);
          if (!view.destroyed) this.showProgress(draw);
        });
        if (draw.is_draw_success && !view.destroyed) AniProxy.playLiHua(view);
      };
      // If the page closed before the reply came, there is no wheel to turn and the prize is shown
      // at once.
      if (view.destroyed) present();
      else view.wheel.spin(draw, present);
    };
    const onRefused = (refusal: Refusal & { ret_code?: number }) => {
      release();
      this.isDrawing = false;
      notify('QUERY_ADOPT_INFO');
      showReason(refusal);
      if (refusal.ret_code === TICKETS_SHORT && !view.destroyed) tryPopFlashSale(ID);
    };
    GameMessageMgr.ask('king_dog_adopt/draw_lottery_king_dog', {}, onReply, { onRefused, needReSend: true });
  }

  /** The tickets are gone at once. The counters would give the result away, so they follow it. */
  private showCost(): void {
    const { data } = kingDogAdopt();
    const cost = data && levelRow(data.adopt_level)?.iCostCnt;
    if (!cost || this.view.destroyed) return;
    // With 3 tickets and a cost of 1 the page shows 2/1 while the wheel is still turning.
    data.king_dog_ticket_cnt -= cost;
    this.view.showTickets(data.king_dog_ticket_cnt, cost);
  }

  private showProgress({ adopt_level_up }: AdoptDraw): void {
    const update = () => notify('QUERY_ADOPT_INFO');
    if (adopt_level_up) this.view.switchLevel(update);
    else update();
  }
}

function offerGift(): void {
  notify('SHOW_LITTLE_ACTIVITY_POP_SALE', { activity_id: ID, goodsId: getKingDogAdoptFirstChargeGoodsID() });
}

function presentDraw({ reward_list: data, is_draw_success }: AdoptDraw, ended: () => void): void {
  // A won dog is fetched with the breeding info. Other prizes are items and go to the bag.
  if (is_draw_success) notify('REQ_GET_PET_BREED_INFO');
  else syncItems(data);
  notify('PLAY_EFFECT', 'ui_makedonut_done');
  notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(null, ended) });
}
