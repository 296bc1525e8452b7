import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { WizardViewMediator } from './WizardViewMediator';

/** Over the board, under every page of the game. */
const LAYER = 2000;

/** The debug panel. Closing only hides it, so it can be reused until the scene is left. */
export class WizardView extends ui.game.main.WizardUI {
  static readonly mediator = WizardViewMediator;

  override closeComplete(): void {
    this.visible = this.closing = false;
  }
}

/** Shows the debug panel over the running scene. */
export function showWizardView(): void {
  openView(WizardView, { layer: LAYER });
}
