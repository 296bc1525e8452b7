import { getGeneralConfig } from '#config/getGeneralConfig';
import { HOUSE_NOT_RELEASED, HOUSE_TOO_DEAR, NO_NEW_HOUSE } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { goToWork } from '../building/houses';
import { homeData } from '../data/homeData';
import { lastHouse } from '../data/PlayerHomeData';
import type { NewHouseView } from './NewHouseView';

const FAIL_KEY = '__unlock_new_house_fail';
/** The page can show this house as a building site. */
const ANNOUNCED_HOUSE = 4;

/** Sells the next house, and moves the player into it. */
export class NewHouseViewMediator extends VexaMediator<NewHouseView> {
  static override readonly NAME = 'NewHouseViewMediator';

  override readonly notifications: NotificationHandlers = {
    OPEN_NEW_HOUSE_VIEW: () => this.showNewHouseView(),
    UNLOCK_NEW_HOUSE_SUCCESS: () => this.view.showAfterBuy(homeData().maxHouseId),
  };

  /** The highest house when the offer was shown, so that a second tap can't buy the house after the next. */
  private boughtFrom = 0;

  override init(): void {
    const { view } = this;
    view.btnReformDone.onClick(this, this.onBtnBuy, { throttle: 500 });
    view.btnGo.onClick(this, this.onBtnGo);
    for (const back of [view.btnReformBack, view.btnBuildingBack]) back.onClick(view, view.leave);
  }

  private showNewHouseView(): void {
    const { view } = this;
    const { houseId, maxHouseId } = homeData();
    const price = priceOf(maxHouseId + 1);
    this.boughtFrom = maxHouseId;
    if (maxHouseId > houseId) view.showAfterBuy(maxHouseId);
    else if (houseId < lastHouse() && price !== undefined) view.showBeforeBuy(houseId + 1, price);
    else if (houseId + 1 === ANNOUNCED_HOUSE) view.showBuilding();
    else {
      tip(HOUSE_NOT_RELEASED, 'lock_new_house');
      view.destroy();
    }
  }

  /** The request goes out even without the coins: its refusal brings the offer of more. */
  private onBtnBuy(): void {
    if (!homeData().isOwnHouse) return;
    if (PlayerProxy.getCurPlayerProxy().bag.coin < priceOf(this.boughtFrom + 1)!)
      tip(HOUSE_TOO_DEAR, FAIL_KEY);
    notify('REQ_UNLOCK_NEW_HOUSE', this.boughtFrom);
  }

  private onBtnGo(): void {
    const { houseId, maxHouseId } = homeData();
    this.view.closeView();
    if (maxHouseId > houseId) goToWork(maxHouseId);
    else tip(NO_NEW_HOUSE, FAIL_KEY);
  }
}

function priceOf(houseId: number): number | undefined {
  return getGeneralConfig('home/house')?.[houseId]?.cUnlock;
}
