/*
 * Loads one pet's area travel and album from the server and keeps the page in step with them.
 * Switching pets clears the old state and asks again, and the replies land in `showTravel` and
 * `showAlbum`, which compare their pet with `showingPetId` before they draw. The last accepted
 * `travel` is the shared state behind the switch arrows, the postcard, the one-second loop and the
 * requests. Setting off and taking the reward don't patch that state themselves, but end in a
 * fresh query.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { ON_TRIP } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { clock, isDesktopBrowser, type Node } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { flyToBar } from '#hud/currency/flyToBar';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { shareQuery } from '#platform/share/query';
import { PetID } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { getLastPetTravelArea } from '#util/storage/petTravels';
import { Overlays } from '../page/parts/Overlays';
import { PetHeader } from '../page/parts/PetHeader';
import { showPetSwitch } from '../page/parts/petSwitch';
import { TravelState } from '../page/parts/TravelState';
import { TravelStatus } from '../travel/rules';
import { getPetAreaTravelTask } from '../travel/tables';
import type { AreaAlbum, AreaTravel } from '../travel/wire';
import { areaPostcard } from './areaPostcard';
import type { PetTravelView } from './PetTravelView';
import { Roads } from './Roads';

/** Drives the area travel of the pet shown. Responses about the other pet are dropped. */
export class PetTravelMediator extends VexaMediator<PetTravelView> {
  static override readonly NAME = 'PetTravelMediator';

  showingPetId = '';
  private travel?: AreaTravel;
  private readonly header = new PetHeader(this.view);
  private readonly roads = new Roads(this.view);
  private readonly state = new TravelState(this.view, () => this.queryPetAreaTravelInfo());
  private readonly overlays = new Overlays(this.view, () => this.queryPetAreaTravelInfo());

  override init(): void {
    const { view } = this;
    const bind = (button: Node, action: () => void) => button.onClick(this, action, { throttle: 500 });
    bind(view.btnBack01, () => view.closeView());
    bind(view.btnLeft, () => this.changeShowPet(PetID.DEFAULT_CAT));
    bind(view.btnRight, () => this.changeShowPet(PetID.DEFAULT_DOG));
    bind(view.btnGo, this.sendReqStartPetAreaTravel);
    bind(view.btnActivityReceive, this.sendReqGetPetAreaReward);
    bind(view.btnSeePhoto, this.showBackPhoto);
    bind(view.btnSavePhoto, () => this.overlays.closePhoto());
    bind(view.btnShowoff, this.showOffBackPhoto);
    view.on('PHOTO_VIEW_CHANGED', this, this.showSwitch);
    // Redraws the travel state every second so that its time moves on. While no travel is loaded,
    // as just after a switch, the tick does nothing.
    clock.loop(1000, this, () => this.travel && this.state.show(this.travel));
  }

  /**
   * Asking for the pet already shown returns early, so the page isn't emptied and loaded again for
   * nothing.
   */
  changeShowPet(petId: string): void {
    const { view } = this;
    if (petId === this.showingPetId) return;
    // The new id must be set first, because `showAlbum` below drops an album whose pet isn't the
    // one shown.
    this.showingPetId = petId;
    // Forgetting the old travel stops the loop from drawing it, lifts its block on switching, and
    // lets the empty album below fall back to a time of 0.
    this.travel = undefined;
    for (const box of [view.boxRegion, view.boxTravel, view.boxBackHome, view.btnSeePhoto])
      box.visible = false;
    // An empty album wipes the other pet's photos and counts at once instead of leaving them up
    // until the reply arrives.
    this.showAlbum({ pet_id: petId, travel_list: {} });
    this.header.show(petId);
    this.showSwitch();
    this.queryPetAreaTravelInfo();
  }

  /** Requests the travel and then the album, which shows the travel's date. */
  private queryPetAreaTravelInfo(): void {
    const args = { player_id: playerId(), pet_id: [this.showingPetId] };
    GameMessageMgr.ask(
      'pet_travel/query_area_travel_info',
      args,
      ({ arrPet }) => this.showTravel(arrPet[0]),
      { page: this },
    );
    GameMessageMgr.ask(
      'pet_travel/get_area_travel_history',
      args,
      ({ arrPet }) => this.showAlbum(arrPet[0]),
      { page: this },
    );
  }

  /**
   * Takes a travel over into the page. A missing travel, one whose task isn't in the table, or one
   * of the other pet leaves everything as it was.
   */
  private showTravel(travel: AreaTravel | undefined): void {
    const { view } = this;
    const task = travel && getPetAreaTravelTask()[travel.travel_id];
    if (!task || travel.pet_id !== this.showingPetId) return;
    const isBack = travel.status === TravelStatus.RETURN_NOT_REWARD;
    // Stored before the rest is drawn, since `showSwitch` and the album's photo date read it from
    // here.
    this.travel = travel;
    this.state.show(travel);
    this.roads.showStars(task.iStarNeed);
    view.boxRegion.visible = travel.status === TravelStatus.READY_FOR_TRAVEL;
    // A `place_id` of 0 means that there is no photo to look at, and the button also stays away
    // while `boxTravel` is showing.
    view.btnSeePhoto.visible = travel.place_id > 0 && !view.boxTravel.visible;
    // `travel_cnt` is one behind the trip in the text, so a count of 2 is shown as trip 3.
    view.labelTopText.text = GameLanguage.getFormatTextByTextID(ON_TRIP, { time: travel.travel_cnt + 1 });
    view.labelReturn.text = task.cComingBackExpect;
    this.showSwitch();
    if (isBack) this.overlays.showRewardView(travel, task.iReward);
    else this.overlays.closeReceiveView();
  }

  /** A waiting reward must be taken before the player may switch. An open photo would lie under the arrows. */
  private showSwitch(): void {
    // With no travel loaded yet this is false, so the player can switch back while a query is
    // still running.
    const isBack = this.travel?.status === TravelStatus.RETURN_NOT_REWARD;
    showPetSwitch(this.view, this.showingPetId, !isBack && !this.view.boxShow.visible);
  }

  private showAlbum(album: AreaAlbum | undefined): void {
    // An undefined album is dropped here too, because its missing id never equals a string.
    if (album?.pet_id !== this.showingPetId) return;
    this.roads.showUnlockArea(album.travel_list);
    this.view.updatePhotoBox(album, this.travel?.end_time ?? 0);
  }

  /**
   * `travel` is set whenever this button can be pressed: it sits in `boxRegion`, which
   * `showTravel` reveals after storing the travel and `changeShowPet` hides again.
   */
  private sendReqStartPetAreaTravel(): void {
    const { pet_id, travel_id } = this.travel!;
    // The area comes from storage, where a click on a card in `Roads` has put it.
    const args = { pet_id, travel_id, area_id: getLastPetTravelArea() };
    GameMessageMgr.ask(
      'pet_travel/start_area_travel',
      args,
      () => this.petLeft(),
      this.holding(this.view.btnGo),
    );
  }

  /**
   * The pets and the badge are refreshed even if the page was closed before the reply came, as the
   * home scene needs them too. Querying again makes sense just for an open page.
   */
  private petLeft(): void {
    notify('REQ_GET_PET');
    notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
    if (!this.destroyed) this.queryPetAreaTravelInfo();
  }

  private sendReqGetPetAreaReward(): void {
    const { pet_id, travel_id } = this.travel!;
    GameMessageMgr.ask(
      'pet_travel/get_area_travel_reward',
      { pet_id: [pet_id], travel_id },
      ({ reward_list }) => this.responseGetPetAreaReward(reward_list),
      this.holding(this.view.btnActivityReceive),
    );
  }

  private responseGetPetAreaReward(rewards: readonly ItemAmount[]): void {
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
    notify('REQ_GET_PET');
    // Without a page there is no picture for the coins to fly from, so the general award popup
    // shows them instead.
    if (this.destroyed) return notify('COMMON_GET_AWARD', { data: rewards });
    flyToBar('coin', this.view.imgReceiveGood, 1, 0.6);
    this.overlays.closeReceiveView();
    this.queryPetAreaTravelInfo();
  }

  /**
   * Request options shared by setting off and taking the reward. A refusal suggests that the page
   * is out of date, so after the reason is shown the travel is loaded again.
   */
  private holding(hold: Node) {
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      if (!this.destroyed) this.queryPetAreaTravelInfo();
    };
    return { needReSend: true, hold, onRefused };
  }

  /**
   * Undefined without a travel or when the tables lack its place, so the callers check it before
   * use.
   */
  private get postcard() {
    return this.travel && areaPostcard(this.travel.pet_id, this.travel.place_id, this.travel.end_time);
  }

  private showBackPhoto(): void {
    if (this.postcard) this.overlays.showPhoto(this.postcard);
  }

  private showOffBackPhoto(): void {
    const { postcard, travel } = this;
    // On a desktop browser, or with no postcard to share, the button just closes the photo.
    if (isDesktopBrowser() || !postcard || !travel) return this.overlays.closePhoto();
    const query = shareQuery('pet_photo', { task_id: travel.travel_id, place_id: travel.place_id });
    sdkPlatform()?.share({
      shareId: String(travel.place_id),
      title: postcard.title,
      query,
      imagePath: ResManager.getResDir(postcard.icon),
    });
  }
}
