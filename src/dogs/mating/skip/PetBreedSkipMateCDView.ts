/*
 * Fills the dialog that sells the end of a dog's rest. The currency is chosen once in setData, and
 * the picture, the price and the request all follow that choice.
 */
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { type DogKind, dogPictures } from '#content/art/dogs/breeds';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType } from '#market/marketTypes';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { dogFood } from '../../food/dogFood';
import type { PetBreedInfo } from '../../model/wire';
import { sendReqMatePetCDSkip } from '../requests';
import { type SkipCDCost, SkipCDCostType } from '../rules';

/** The value of the skip's switch that allows diamonds when dog food is short. */
const DIAMONDS_ALLOWED = 2;

/** Asks the player to pay for ending a dog's rest. */
export class PetBreedSkipMateCDView extends ui.game.petBreed.ReconfirmUI {
  setData(cost: SkipCDCost, { type, index }: PetBreedInfo): void {
    // Food comes first. With 30 food and a price of 50 the dialog asks for diamonds if they are
    // allowed; otherwise it still shows the food price.
    const inDiamonds = dogFood() < cost.dogfood && canPayDiamonds();
    const costType = inDiamonds ? SkipCDCostType.gem : SkipCDCostType.dogfood;
    this.imgDog.skin = dogPictures.pose(type as DogKind, 'adult', 'sleep');
    this.labFoodNum.text = inDiamonds ? cost.gem : cost.dogfood;
    setImage(this.imgCostItem, inDiamonds ? 'common/icon_diamond.png' : 'petBreed/icon_dogfood.png');
    // Old handlers are removed first, so that a repeated setData doesn't send several requests.
    // The request handler of btnOk must be added after this loop, or offAll would drop it.
    for (const button of [this.btnClose, this.btnCancel, this.btnOk])
      button.offAll('click').onClick(this, this.closeView);
    this.btnOk.onClick(this, () => sendReqMatePetCDSkip(type, index, costType));
    this.breathing.play(0, true);
  }
}

function canPayDiamonds(): boolean {
  return (
    ModuleSwitchMgr.getModuleValue('DOG_CD_DECREASE_OPEN') === DIAMONDS_ALLOWED &&
    MarketMgr.getInstance().getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME
  );
}
