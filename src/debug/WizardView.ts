import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { WizardViewMediator } from './WizardViewMediator';

/** Over the board, under every page of the game. */
const LAYER = 2000;

/** The panel for testers. It hides in place of closing, to be there again until its scene is left. */
export class WizardView extends ui.game.main.WizardUI {
  static readonly BUNDLE_NAME = 'Market';
  static readonly mediator = WizardViewMediator;

  override closeComplete(): void {
    this.visible = this.closing = false;
  }
}

/** Brings the panel up over the running scene. */
export function showWizardView(): void {
  openView(WizardView, { layer: LAYER });
}
