import { BONE_ITEM_TYPES, ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { askForRoom } from '#dogs/room/askForRoom';
import { clock } from '#engine';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { VexaMediator } from '#scene/VexaMediator';
import { checkOpen5sGetDataArr, getSummonedKinds } from './offers';
import { GOLD_SUMMON_ACHIEVE } from './rules';
import { summonDogMgr } from './SummonDogMgr';
import type { SummonDogView } from './SummonDogView';

declare module '#core/Notifications' {
  interface Notifications {
    /** The card of a dog from the summon page is closing. */
    UPDATE_6S_SUMMON: void;
  }
}

/** From opening to the summon that an earlier page has left undone: the bones are synced meanwhile. */
const LEFT_BOWL_MS = 300;
const SYNC_MS = 200;
const THROTTLE = 200;

/** Keeps the summon page true to the bag, the kennel and the server's answers. */
export class SummonDogMediator extends VexaMediator<SummonDogView> {
  static override readonly NAME = 'SummonDogMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_SUMMON_DOG_INFO: () => {
      this.view.bowl.finish();
      // The last gold bones may have been the reason for their tab.
      this.updateOffers();
      this.checkSummonDog();
    },
    ...Object.fromEntries(
      BONE_ITEM_TYPES.map((type) => [EVENT_UPDATE_PLAYER_PROP(type), () => this.view.updateBones()]),
    ),
    UPDATE_SUMMONDOG_BONE_REDPOINT: () => this.view.updateAllRedpoint(),
    FINISHED_ONE_ACHIEVE: ({ achieve_id }) => achieve_id === GOLD_SUMMON_ACHIEVE && this.offerGoldSummon(),
    KENNEL_LOADED: () => this.updateOffers(),
    REMOVE_PET_ADVANCED_QUEUE: (dog) => this.view.evolution.removePetAdvancedQueue(dog),
    PET_ADVANCED_SUCCESS: (reply) => this.view.evolution.showPetAdvancedSuccess(reply),
    UPDATE_6S_SUMMON: () => this.view.evolution.draw(),
    // Also if the evolved dog's card couldn't open.
    Event_PetBreedInfoView_Close: () => this.view.evolution.draw(),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(this, () => view.closeView());
    view.btn_switch01.onClick(this, () => view.turnTab(-1), { throttle: THROTTLE });
    view.btn_switch02.onClick(this, () => view.turnTab(1), { throttle: THROTTLE });
    view.list_tab.onMouse(this, ({ type }, index) => type === 'click' && view.selectTab(index));
    this.updateOffers();
    notify('REQ_SYNC_PROP', BONE_ITEM_TYPES);
    clock.once(LEFT_BOWL_MS, this, this.checkSummonDog);
  }

  /** Sends the bones of a bowl that was full when the page closed. */
  private checkSummonDog(): void {
    const type = summonDogMgr().fullBowl();
    if (!type || this.view.isBusy) return;
    askForRoom(this, getSummonedKinds(), () => this.view.isBusy || this.view.bowl.summon(type));
  }

  private updateOffers(): void {
    notify('IS_PET_ADVANCED_OPEN');
    notify('IS_5S_SUMMON_OPEN');
    notify('IS_4S_SUMMON_OPEN');
    this.view.updateTabBtnList(checkOpen5sGetDataArr());
  }

  private offerGoldSummon(): void {
    notify('REQ_SYNC_PROP', [T.GOLD_BONE_SSSSS]);
    clock.once(SYNC_MS, this, this.showGoldSummon);
  }

  private showGoldSummon(): void {
    this.updateOffers();
    this.view.selectTab(0);
  }
}
