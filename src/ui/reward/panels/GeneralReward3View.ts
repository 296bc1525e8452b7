/*
 * Fills the panel that offers strength for an ad, using one configured count for both the
 * description and the amount.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { VIDEO_FOR_STRENGTH } from '#config/TextId';
import * as ui from '#ui/pages';
import { applyAdIconSwitch } from '../../adIcon';
import { GeneralReward3ViewMediator } from './GeneralReward3ViewMediator';

/** Offers strength for watching an ad. */
export class GeneralReward3View extends ui.game.GeneralReward3UI {
  static readonly mediator = GeneralReward3ViewMediator;

  override init(): void {
    super.init();
    // Without a configured count the panel shows "+0".
    const count = ConstVal('VIDEO_STRENGTH_WATCH_GOT', 0);
    this.tipsLabel.text = GameLanguage.getFormatTextByTextID(VIDEO_FOR_STRENGTH, { val0: count });
    this.strengthLabel.text = `+${count}`;
    applyAdIconSwitch(this.iconWatch);
  }

  /**
   * The light and the floating prize start once the page has opened, and loop from the beginning.
   */
  override openComplete(): void {
    this.xunhuan.play(0, true);
  }
}
