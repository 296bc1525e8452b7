/*
 * Drives the out-of-strength page from its opening to the end of its ad. `init` writes the amount
 * on offer and later uncovers the board's strength counter. A watched ad leads through
 * `flyStrength` to `finish`, which closes the page, while an ad that fails destroys it at once.
 * The counter belongs to another view and may be absent, in which case the hole and the flight are
 * left out.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardShowById } from '#config/rewards';
import { STRENGTH_GAIN } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock, holdClicks } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { WatchADType } from '#platform/share/watchAdLog';
import { getTotalPercentSkillEffect } from '#player/skills/effects';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { wayBetween } from '#ui/fly/pointIn';
import type { MainControlMediator } from '../control/MainControlMediator';
import type { NoStrengthView } from './NoStrengthView';
import { watchStrengthAd } from './watchStrengthAd';

const REWARD = 807;
/**
 * The page is the flight's parent, so it has to stay open this long after the ad.
 */
const FLIGHT_MS = 1000;

/** Plays the out-of-strength page's ad, and flies its strength to the board's counter. */
export class NoStrengthViewMediator extends VexaMediator<NoStrengthView> {
  static override readonly NAME = 'NoStrengthViewMediator';

  /**
   * Looked up once, when the mediator is created, and undefined if the main controls don't exist
   * then.
   */
  private readonly counter =
    getMediator<MainControlMediator>('MainControlMediator')?.view.board.strengthCounter;

  override init(): void {
    const { view } = this;
    // A missing reward row gives 0 instead of an error.
    const amount = Number(getRewardShowById(REWARD)?.[0]?.amount ?? 0);
    // The text shows the amount after the player's skills have been applied to it.
    const val0 = getTotalPercentSkillEffect('AD_VIDEO_BUFF', amount);
    view.strengthText.text = GameLanguage.getFormatTextByTextID(STRENGTH_GAIN, { val0 });
    view.watchAdsButton.onClick(this, this.watchAds);
    view.btnClose.onClick(view, view.closeView);
    // A player who is tapping fast to throw mustn't close the page by accident.
    view.blackBg.onClick(this, () => view.open.isPlaying || view.closeView());
    clock.callLater(this, this.revealCounter);
  }

  private revealCounter(): void {
    // The page's hole stays invisible without a counter, so the background simply covers
    // everything.
    if (this.counter) this.view.addMask(this.counter.area);
  }

  private watchAds(): void {
    watchStrengthAd({
      pos: AD_POS.NO_STRENGTH_AD,
      page: 'NostrengthView',
      type: WatchADType.ADCoin,
      hold: [this.view.watchAdsButton],
      ended: (ok) => {
        // The ad ends some time after the click, and the page may be gone by then.
        if (this.destroyed) return;
        if (ok) this.flyStrength();
        else this.view.destroy();
      },
    });
  }

  private flyStrength(): void {
    const { view, counter } = this;
    // Keeps a second ad from starting while the strength is still flying.
    holdClicks(view.watchAdsButton);
    // Scheduled before the check for the counter, so the page closes even when there is nothing to
    // fly to.
    clock.once(FLIGHT_MS, this, this.finish);
    if (!counter) return;
    notify('FLY_IMG', {
      parent: view,
      realResUrl: view.imgStrength.skin,
      itemNum: 10,
      ...wayBetween(view, view.imgStrength, counter.icon),
      offScaleX: 0.6,
      offScaleY: 0.5,
      fadeScale: 0.2,
      endNode: counter.icon,
    });
  }

  private finish(): void {
    this.view.closeView();
    // Sent after the page has been told to close, so that whatever answers it follows this page.
    notify('CHECK_SHOW_AD_VIP', AD_POS.NO_STRENGTH_AD);
  }
}
