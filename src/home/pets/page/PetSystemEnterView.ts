/*
 * Shows one pet's page at a time inside a shared frame. An opening notification or an arrow leads
 * to showPetSystem, which closes the current page, takes the next from the map or builds it, and
 * has its mediator fill and open it. The arrows depend on both the travel state and the photo
 * view, so a change in either leads back to showSwitch.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PetID } from '#player/records/homePet';
import * as ui from '#ui/pages';
import { travels } from '../travel/Travels';
import { PetSystemView } from './PetSystemView';
import { showPetSwitch } from './parts/petSwitch';

/** Holds a page for each pet, and switches between them. */
export class PetSystemEnterView extends ui.game.petBreed.PetSystemEnterUI {
  readonly petSystemViewMap = new Map<string, PetSystemView>();
  private showingPetId = '';

  override init(): void {
    super.init();
    this.btnBack01.onClick(this, this.closeView, { throttle: 300 });
    this.btnLeft.onClick(this, () => this.showPetSystem(PetID.DEFAULT_CAT), { throttle: 1000 });
    this.btnRight.onClick(this, () => this.showPetSystem(PetID.DEFAULT_DOG), { throttle: 1000 });
    listen(this, {
      // The pet shown last wins over the one asked for, so petId counts just for the first
      // opening.
      OPEN_NEW_PET_SYSTEM: (petId) => this.showPetSystem(this.showingPetId || petId),
      CLOSE_NEW_PET_SYSTEM: () => this.closeView(),
      UPDATE_PET_TRAVEL_INFO: () => this.showSwitch(),
      SHOW_TRAVEL_REWARD: () => this.showSwitch(),
    });
  }

  override closeComplete(): void {
    super.closeComplete();
    notify('START_TRIGGER_GUIDE');
  }

  private showPetSystem(petId: string): void {
    if (petId === this.showingPetId) return;
    this.petSystemViewMap.get(this.showingPetId)?.closeView();
    this.showingPetId = petId;
    const page = this.petSystemViewMap.get(petId) ?? this.addPage(petId);
    page.viewMediator.doOpenNewPetSystem();
    this.showSwitch();
  }

  private addPage(petId: string): PetSystemView {
    const page = this.addChild(new PetSystemView(petId));
    Object.assign(page, { centerX: 0, centerY: 0, visible: false });
    // Must come before doOpenNewPetSystem, because init registers the mediator that receives the
    // answers to its requests.
    page.init();
    page.on('PHOTO_VIEW_CHANGED', this, this.showSwitch);
    this.petSystemViewMap.set(petId, page);
    return page;
  }

  /** A waiting reward must be taken before the player may switch. An open photo would lie under the arrows. */
  private showSwitch(): void {
    const petId = this.showingPetId;
    // With no page in the map yet this is undefined, which counts as no open photo.
    const isPhotoOpen = this.petSystemViewMap.get(petId)?.boxShow.visible;
    showPetSwitch(this, petId, !isPhotoOpen && !travels().isRewardWaiting(petId));
  }
}
