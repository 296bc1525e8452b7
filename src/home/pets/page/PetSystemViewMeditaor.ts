/*
 * Feeds one pet's page with data. On opening it renders what the client already holds and requests
 * the rest; the notifications then render the answers as they come. Mediators of both pets can be
 * registered at once, so news about a single pet is checked against the pet id, and travel and
 * coin updates are rendered just while the page is visible.
 */
import { PET_AWAY } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetStatus } from '#player/records/homePet';
import { VexaMediator } from '#scene/VexaMediator';
import { homePets } from '../requests';
import { ActivityTab } from '../travel/ActivityTab';
import { Album } from '../travel/Album';
import { sendReqGetTravelHistory, sendReqQueryTravelInfo } from '../travel/requests';
import { travels } from '../travel/Travels';
import type { PetSystemView } from './PetSystemView';
import { PetHeader } from './parts/PetHeader';

/** Routes a pet's news to the header and tabs of its page. Its name is `NAME` followed by the pet id. */
export class PetSystemViewMeditaor extends VexaMediator<PetSystemView> {
  static override readonly NAME = 'PetSystemViewMeditaor';

  private readonly petId = this.view.petId;
  private readonly header = new PetHeader(this.view);
  private readonly album = new Album(this.view);
  /**
   * The tab is given the album, so the album's field must stay above this one.
   */
  private readonly activity = new ActivityTab(this.view, this.album);

  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_TRAVEL_HISTORY: () => this.album.renderPhoto(),
    UPDATE_PET_TRAVEL_INFO: () => this.renderIfVisible(),
    UPDATE_COIN: () => this.renderIfVisible(),
    UPDATE_PET_COND: ({ pet_id, cond_id, ret_code }) => {
      // Another pet's answer is ignored, and so is one with a nonzero ret_code.
      if (pet_id === this.petId && !ret_code) this.activity.conditions.doPetCondAni(cond_id);
    },
    SHOW_COMMON_RED_POINT: (key) => {
      if (key === RedPointType.PET_TRAVEL) this.markAreaTravel();
    },
    SHOW_TRAVEL_REWARD: ({ pet_id }) => {
      if (pet_id === this.petId) this.activity.doRewardShowAni();
    },
  };

  override init(): void {
    this.view.btnAreaTravel.onClick(this, () => this.leaveFor('OPEN_PET_TRAVEL_VIEW'));
    this.view.btnPhoto.onClick(this, this.takePhoto);
    clock.loop(1000, this, () => this.activity.tick());
  }

  doOpenNewPetSystem(): void {
    const { petId } = this;
    // Travel and history are looked up apart: if just the history is missing, the activity is
    // drawn at once and the photos follow with UPDATE_PET_TRAVEL_HISTORY. This calls
    // renderActivity directly, because renderIfVisible would skip a page that is still hidden.
    if (travels().getOnePetTravelInfo(petId)) this.activity.renderActivity();
    else sendReqQueryTravelInfo([petId]);
    if (travels().getOnePetTravelHistory(petId)) this.album.renderPhoto();
    else sendReqGetTravelHistory([petId]);
    this.header.show(petId);
    this.markAreaTravel();
    this.view.openView();
  }

  /** Leads to the reward of an area travel, which this page doesn't show. */
  private markAreaTravel(): void {
    const { redPointsData } = PlayerProxy.getCurPlayerProxy().badges;
    const back = redPointsData[RedPointType.PET_TRAVEL]?.cur_data?.back_from_area;
    // Badge data may be missing at any level, and the array check then turns the mark off.
    this.view.redAreaTravel.visible = Array.isArray(back) && back.includes(this.petId);
  }

  private renderIfVisible(): void {
    // A hidden page can skip the work, since doOpenNewPetSystem renders it anew on the next
    // opening.
    if (this.view.visible) this.activity.renderActivity();
  }

  private takePhoto(): void {
    // A pet without a record doesn't count as away, so the photo view is opened for it.
    const isAway = homePets().getPetData(this.petId)?.petStatus === PetStatus.OUTHOME;
    if (isAway) tip(PET_AWAY, 'pet_away');
    else this.leaveFor('SHOW_PET_PHOTO_VIEW');
  }

  private leaveFor(page: 'OPEN_PET_TRAVEL_VIEW' | 'SHOW_PET_PHOTO_VIEW'): void {
    notify(page, this.petId);
    notify('CLOSE_NEW_PET_SYSTEM');
  }
}
