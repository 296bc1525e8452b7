/*
 * Wires the tabs of one pet's page and ties the page to a mediator of its own. The mediator's name
 * ends in the pet id, so the pages of two pets can be registered side by side.
 */
import { GameFacade, notify } from '#core/GameFacade';
import { own } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { PetSystemViewMeditaor } from './PetSystemViewMeditaor';
import { bindTabs } from './parts/bindTabs';

/** One pet's page. It is hidden, not destroyed, when the frame switches to the other pet. */
export class PetSystemView extends ui.game.petBreed.NewPetsystemUI {
  readonly viewMediator: PetSystemViewMeditaor;

  constructor(readonly petId: string) {
    super();
    // petId is already assigned here, and must be, since the mediator's fields read view.petId
    // while it is being built.
    this.viewMediator = new PetSystemViewMeditaor(this, PetSystemViewMeditaor.NAME + petId);
  }

  override init(): void {
    super.init();
    // Without a platform object the call gives undefined, and the tab is shown.
    this.tabPersonalise.visible = !sdkPlatform()?.isAudit();
    bindTabs(
      [this.tabActivity, this.tabPhoto, this.tabPersonalise],
      [this.boxActivity, this.boxPhoto, this.boxPersonalise],
    );
    this.clickMask.onClick(this, () => notify('CLOSE_NEW_PET_SYSTEM'));
    const facade = GameFacade.getInstance();
    facade.registerMediator(this.viewMediator);
    // Hiding the page in closeComplete doesn't remove the mediator, so a hidden page still
    // receives news.
    own(this, { end: () => facade.removeMediator(this.viewMediator.name) });
  }

  override closeComplete(): void {
    this.visible = false;
  }

  // The frame plays the sounds.
  override playOpenSound(): void {}
  override playCloseSound(): void {}
}
