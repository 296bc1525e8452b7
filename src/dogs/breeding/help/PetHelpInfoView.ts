/*
 * Shows the breeding guide as a popup with its own opening and closing sounds.
 */
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';

/** Explains breeding. */
export class PetHelpInfoView extends ui.game.petBreed.petDescriptionUI {
  static readonly NAME = 'PetHelpInfoView';

  override init(): void {
    super.init();
    // `balck` is the mask behind the popup, so a tap outside closes it too.
    for (const button of [this.btnDone, this.balck]) button.onClick(this, this.closeView);
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }
}
