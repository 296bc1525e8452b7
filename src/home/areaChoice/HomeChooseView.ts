/*
 * Shows one of two boxes, depending on whether two areas are offered, and fills a button for each
 * area with its text and picture. A tap closes the view and sends the area id on, under a name
 * that differs for mansion areas.
 */
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';
import { isMansionArea } from '../data/rules';
import { showAreaPicture } from './areaPicture';

export interface AreaOption {
  areaId: number;
  desc: string;
}

/** The player's dog asks which of one or two areas to build next. */
export class HomeChooseView extends ui.game.home.HomeChooseUI {
  show(options: readonly AreaOption[]): void {
    const isPair = options.length === 2;
    const box = isPair ? this.boxOption2 : this.boxOption1;
    const bubble = box.getChildByName('qipao');
    this.boxOption1.visible = !isPair;
    this.boxOption2.visible = isPair;
    for (const [index, { areaId, desc }] of options.entries()) {
      const button = bubble.getChildByName(`btnSure${index}` as 'btnSure0');
      if (!button) return;
      button.getChildByName('labelOption').text = desc;
      showAreaPicture(button.getChildByName('boxPicture'), areaId);
      // The old handler goes first, or a button filled twice would answer for both areas.
      button.offAll('click').onClick(this, () => this.onBtnSureClick(areaId));
    }
  }

  private onBtnSureClick(areaId: number): void {
    this.closeView();
    notify(isMansionArea(areaId) ? 'CHOOSE_MANSION_AREA' : 'REQ_CHOOSE_AREA', areaId);
  }
}
