import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';

export interface BattleNotice {
  /** The label of the button that leads to the battle. */
  label: string;
  isPeak: boolean;
  go: () => void;
}

/** Tells the player that a family battle is on, once a day. */
export class UnionBattleTipsView extends ui.game.UnionBattleTipsUI {
  show({ label, isPeak, go }: BattleNotice): void {
    const banner = isPeak ? 'img_pic_dianfeng1' : 'img_union_battle';
    this.imgBanner.skin = ResManager.getResDir(`bigColorful/${banner}.png`);
    this.btnDone.label = label;
    this.btnBack.onClick(this, this.closeView);
    this.btnDone.onClick(this, () => {
      this.closeView();
      go();
    });
  }
}
