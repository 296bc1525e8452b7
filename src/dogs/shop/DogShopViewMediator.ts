/*
 * Connects the shop's buttons to draw requests and the answers to the page. A press goes through
 * onDraw to the functions in prices, which check the cost and ask the player before requesting
 * anything; the result comes back later as a notification. A single dog bursts the bag and ends
 * the page, while a ten draw is presented on the page itself. Changes of diamonds or tickets
 * refresh the counters and the prices together.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { ANI_FRAME_INTERVAL, clock, type Node } from '#engine';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import type { OwnedDog } from '../model/wire';
import type { DogShopView } from './DogShopView';
import { GiftBag } from './GiftBag';
import { addDiamonds, askToDraw, buyOneDog, getTenPaidDogs } from './prices';
import { requestPetFreeGift, requestProgressGift } from './requests';
import { showProtection } from './showProtection';

const COUNT_MS = 1000;
const TAP = { throttle: 1000 };

/** Starts the shop's draws and hands on their results. */
export class DogShopViewMediator extends VexaMediator<DogShopView> {
  static override readonly NAME = 'DogShopViewMediator';

  override readonly notifications: NotificationHandlers = {
    EVENT_GET_FREE_GIFT: ({ modelData }) => this.showPetResult(modelData),
    EVENT_GET_PAID_GIFT: ({ modelData, protect_reward }) => {
      showProtection(protect_reward);
      this.showPetResult(modelData);
    },
    EVENT_GET_TEN_PAID_GIFT: ({ playerPetData, protect_reward }) => {
      // The dogs are laid out before the protection is shown, since show resets the whole ten draw
      // panel.
      this.view.tenDraw.show(playerPetData);
      showProtection(protect_reward);
    },
    // These are only collected here; the player sees them on confirming the ten draw.
    EVENT_GET_SELL_DOGS_ITEMS: (items) => this.view.tenDraw.addSellDogItem(Object.values(items)),
    EVNET_PAID_PROGRESS_CHANGE: () => this.view.showProgress(),
    UPDATE_DIAMOND: () => this.showAmounts(COUNT_MS),
    [EVENT_UPDATE_PLAYER_PROP(T.COMMON_PET_TICKET)]: () => this.showAmounts(COUNT_MS),
  };

  override init(): void {
    const { view } = this;
    // A pending draw also holds the ways out, so that its result has a page to show on.
    const hold = [view.btnBuy, view.buyBtn1, view.buyBtn10, view.btnAgain, view.btnConfirm, view.btn_back];
    this.onDraw(view.btnBuy, () => askToDraw(this, () => requestPetFreeGift(hold)));
    this.onDraw(view.buyBtn1, () => buyOneDog(this, hold));
    for (const button of [view.buyBtn10, view.btnAgain])
      this.onDraw(button, () => getTenPaidDogs(this, hold));
    view.btn_back.onClick(view, view.closeView);
    view.targetimg.onClick(this, this.claimProgressReward, TAP);
    view.add_gems_btn.onClick(this, addDiamonds, TAP);
    view.add_gems_btn.visible = PlayerProxy.getCurPlayerProxy().views.viewShouldShow(VIEW_TYPE.MARKET);
    // The same handler serves both: the button opens the rules, and a tap on the dimmed background
    // closes them.
    for (const control of [view.btnShopTips, view.tipsBg])
      control.onClick(this, this.toggleRules, { throttle: 100 });
    // The amounts already known are shown at once, without a counting time; those from the sync
    // requested below arrive through the handlers above.
    this.showAmounts();
    notify('REQ_SYNC_PROP', [T.DIAMOND_ITEM_TYPE, T.COMMON_PET_TICKET]);
  }

  /**
   * Gives each draw button the same sound and allows one press a second.
   */
  private onDraw(button: Node, draw: () => void): void {
    const press = () => {
      notify('PLAY_EFFECT', 'ui_hint');
      draw();
    };
    button.onClick(this, press, TAP);
  }

  private toggleRules(): void {
    this.view.boxTips.visible = !this.view.boxTips.visible;
    notify('PLAY_EFFECT', 'common_click');
  }

  private showAmounts(ms = 0): void {
    const { bag } = PlayerProxy.getCurPlayerProxy();
    this.view.diamonds.show(bag.diamond_cnt, ms);
    this.view.tickets.show(bag.common_pet_ticket, ms);
    // The tickets decide how the ten draw is priced, and an empty purse can turn the single draw
    // into a cash purchase, so new amounts need new prices.
    this.view.showPrices();
  }

  private claimProgressReward(): void {
    const [done, target] = GiftBag.getInstance().getPaidProgress();
    // With 9 of 10 done a tap does nothing; from 10 on it requests the reward.
    if (done >= target) requestProgressGift(this.view.targetimg);
  }

  private showPetResult({ ownerId, breedInfo }: OwnedDog): void {
    // The dog's own page is requested one frame interval after the burst begins, so it comes up
    // while the bag is still bursting.
    clock.once(ANI_FRAME_INTERVAL, this, () =>
      notify('SHOW_SHOP_PET', { ownerId, breedInfo, from: 'dogshopview' }),
    );
    this.view.burst();
  }
}
