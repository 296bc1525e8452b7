/*
 * Shows one pet event by handing the page to the dialog for its kind. The view itself binds the
 * closing buttons and plays the sounds. `showEvent` comes after `init`, once the page is open, and
 * a red bag goes to a different dialog in the player's own home than on a visit.
 */
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { PET_EVENT_TYPE } from '../enums';
import { PetEventManager } from '../PetEventManager';
import type { PetEvent } from '../wire';
import { FosterDialog } from './FosterDialog';
import { closersOf } from './parts';
import { RedBagDialog } from './RedBagDialog';
import { showReturnRedBagEvent } from './returnDialog';
import { StealDialog } from './StealDialog';

/** The page of one pet event. The dialog of the event's kind does the work. */
export class PetEventView extends ui.game.home.PeteventUI {
  /**
   * The dialogs add their handlers to the page, so a second event would leave two sets on the same
   * buttons.
   */
  private isFilled = false;

  override init(): void {
    super.init();
    // `allrightBtn` closes too: it replaces the two answers once the foster story has nothing left
    // to ask.
    for (const closer of [this.allrightBtn, ...closersOf(this)]) closer.onClick(this, this.closeView);
    for (const button of [this.redBagBtnDouble, this.redBagOrigin, this.stealAgainBtn])
      applyAdIconSwitch(button.getChildByName('iconWatch'));
  }

  showEvent(event: PetEvent): void {
    if (this.isFilled) return;
    this.isFilled = true;
    const { eventUserId } = PetEventManager.getInstance();
    if (event.event_type === PET_EVENT_TYPE.PET_FOSTER) new FosterDialog(this, event);
    else if (event.event_type === PET_EVENT_TYPE.PET_RETURN_RED_BAG) showReturnRedBagEvent(this, event);
    else if (eventUserId === playerId()) new RedBagDialog(this, event);
    else new StealDialog(this, event, eventUserId);
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }
}
