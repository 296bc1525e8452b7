/*
 * Closes the star bonus popup on a click on its close button or on the background, both by way of
 * `hide`.
 */
import { VexaMediator } from '#scene/VexaMediator';
import type { StarBuffView } from './StarBuffView';

export class StarBuffMediator extends VexaMediator<StarBuffView> {
  static override readonly NAME = 'StarBuffMediator';

  get starBuffView(): StarBuffView {
    return this.view;
  }

  override init(): void {
    this.view.btnBack.onClick(this, this.hide);
    this.view.blackBg.onClick(this, this.hide);
  }

  hide(): void {
    this.view.closeView();
  }
}
