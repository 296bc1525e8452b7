/*
 * Translates notifications into calls on the parts of the page and holds no state itself. Changes
 * to the kennel lead to a full redraw through updateViewInfo, while the passing of bank time takes
 * the lighter path through updateTimes. Other messages go straight to the one part that they
 * concern. On start, init draws everything once, so the page doesn't depend on a first message.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { EntryBar } from '#hud/entries/EntryBar';
import { bindChatHead } from '#hud/entries/ornaments';
import { VexaMediator } from '#scene/VexaMediator';
import { ownKennel } from './Hub';
import type { PetBreedCenterView } from './PetBreedCenterView';

/** Keeps the hub in step with the kennel and the bank. Each entry's behaviour comes from its own feature. */
export class PetBreedCenterMediator extends VexaMediator<PetBreedCenterView> {
  static override readonly NAME = 'PetBreedCenterMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_BREED_DATA: () => this.updateViewInfo(),
    EVENT_ON_PET_WARDROBEINFO: () => this.view.adults.draw(),
    UPDATE_BREED_PET_LOCK_DATA: () => this.view.shadow.draw(),
    EVENT_MODIFY_TOTAL_COIN: () => this.view.adults.updateCoinBubble(),
    EVENT_MODIFY_BANK_CUR_IDLE_TIME: () => this.updateTimes(),
    PET_RECEIVE_DOGFOOD: (amount) => this.view.gains.showGetDogFood(amount),
    // If there is no box for the kind, showGetCoin returns without flying coins or holding back
    // the counter.
    PET_RECEIVE_GOLD: ([kind, amount]) => this.view.gains.showGetCoin(this.view.adults.boxOf(kind), amount),
    // This and the next message form a pair: the first keeps the puppy's bed empty, and the second
    // fills it and plays the birth.
    PET_PUPPY_ANIM_HIDE: (dog) => this.view.puppies.puppyDogDoHide(dog),
    PET_PUPPY_ANIM_APPEAR: (dog) => dog && this.view.puppies.puppyDogDoAppear(dog),
    // One closing plays at most one arrival, so further rewards wait for later closings.
    Event_PetBreedInfoView_Close: () => this.view.arrivals.checkNewPet(),
    // This and the next three messages can change which bag is on offer. Repeating the call is
    // fine, since a bag is generated only when there is none.
    UPDATE_GUIDE_TASK_DATA: () => this.view.bags.initPetBag(),
    EVNET_PAID_PROGRESS_CHANGE: () => this.view.bags.initPetBag(),
    EVENT_GET_FREE_GIFT: () => this.view.bags.initPetBag(),
    EVENT_GET_PAID_GIFT: () => this.view.bags.initPetBag(),
    PET_LEVEL_ICON_RET: ({ dogs }) => this.view.levels.showPetLevelFloatIcon(dogs),
    REQ_UNREAD_RECORD_CHECK_RET: (reply) => this.view.visitors.handleUnreadVisitRecord(reply),
    SHOW_CUTE_HOUSE_TIPS: (tip) => this.view.stall.showCuteHouseTips(tip),
    SHOW_CUTE_HOUSE_VIEW: () => this.view.stall.hide(),
  };

  get petBreedCenterView(): PetBreedCenterView {
    return this.view;
  }

  override init(): void {
    new EntryBar(this.view);
    bindChatHead(this.view.boxChat, 'petBreedCenterView');
    notify('RESUME_WORLD_TICKER');
    this.view.food.updateTotalFood();
    this.view.bags.initPetBag();
    this.updateViewInfo();
  }

  private updateViewInfo(): void {
    const { boxCenter, boxPets, puppies, adults, shadow } = this.view;
    // The kennel is null until it has loaded and also when it belongs to another player. The draws
    // below still run then: the beds become empty and the silhouette counts a worth of 0.
    boxCenter.visible = boxPets.visible = ownKennel() !== null;
    puppies.draw();
    adults.draw();
    shadow.draw();
  }

  /**
   * No bed is shown anew here, only the prompts, because a puppy may become ready to be raised
   * just by waiting.
   */
  private updateTimes(): void {
    const { food, adults, puppies } = this.view;
    food.updateTotalFood();
    adults.updateCoinBubble();
    puppies.updatePrompts();
  }
}
