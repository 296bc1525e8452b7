import { notify } from '#core/GameFacade';
import { isEntryShown } from '#hud/entries/visibility';
import { GuideTaskStatus } from '#hud/guide/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { GiftBag, PET_GIFT_BAG_TYPE } from '../../shop/GiftBag';
import type { Hub } from './Hub';

const { NONE, ORDIRNARY_BAG, ADVANCE_BAG } = PET_GIFT_BAG_TYPE;
const MATING_GUIDE = 10020;

/** The bag that leads to the dog shop, once the player has learned to mate dogs. */
export class DogBags {
  constructor(private readonly hub: Hub) {
    for (const box of [hub.boxDogShop01, hub.boxDogShop02]) {
      box.getChildByName('btnDogShop').onClick(hub, () => entries.dog_shop?.open(), { throttle: 500 });
    }
    hub.dogBagFlyIn.on('complete', hub, () => hub.dogBagIdle2.play());
  }

  /** Shows the bag on offer. One that has only just been chosen flies in. */
  initPetBag(): void {
    const isOpen =
      PlayerProxy.getCurPlayerProxy().guides.guideTaskData[MATING_GUIDE]?.status === GuideTaskStatus.FINISH;
    if (!isOpen || !isEntryShown('dog_shop')) return this.showPetBag(NONE, false);
    const bags = GiftBag.getInstance();
    const current = bags.getCurPetBag();
    this.showPetBag(current === NONE ? bags.genPetGiftBag() : current, current === NONE);
  }

  private showPetBag(bag: PET_GIFT_BAG_TYPE, doAnim: boolean): void {
    const { boxDogShop01, boxDogShop02, dogBagIdle1, dogBagFlyIn } = this.hub;
    boxDogShop01.visible = bag === ADVANCE_BAG;
    boxDogShop02.visible = bag === ORDIRNARY_BAG;
    // The tutorial knows both bags by one name.
    for (const box of [boxDogShop01, boxDogShop02])
      if (box.visible) notify('REGISTER_UI_NODE', box.getChildByName('btnDogShop'));
    if (bag === ADVANCE_BAG && !dogBagIdle1.isPlaying) dogBagIdle1.play(0, true);
    if (bag === ORDIRNARY_BAG && doAnim) dogBagFlyIn.play();
  }
}
