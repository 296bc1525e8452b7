/*
 * Shows whether a finished house still has its reward of the day, and collects it. A tap on Go
 * plays the chest's animation, its end sends the request, and the notification about waiting
 * profits draws the page again through show. The field houseId links these steps, so show must run
 * before the buttons mean anything.
 */
import { COLLECT, COLLECTED } from '#config/TextId';
import { getTextById } from '#config/texts';
import { listen } from '#core/listen';
import * as ui from '#ui/pages';
import { changeViewHouse, sendReqGetDayFinishedHouseReward } from '../building/houses';
import { homeData } from '../data/homeData';
import { wiggle } from './houseCell';
import { houseName, housePortrait } from './houseLooks';

/** Pays a finished house's reward of the day, and leads to the house. */
export class HouseProfitView extends ui.game.home.HomeCompletedUI {
  private houseId = 0;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.Go.onClick(
      this,
      () => homeData().hasProfit(this.houseId) && !this.opengift.isPlaying && this.opengift.play(),
    );
    // Waits for the animation's end; taps while it plays start nothing, so one run sends one
    // request.
    this.opengift.on('complete', this, () => sendReqGetDayFinishedHouseReward(this.houseId, this.Go));
    this.Comfirm.onClick(this, () => {
      this.closeView();
      changeViewHouse(this.houseId);
    });
    wiggle(this.imgGift);
    listen(this, { QUERY_DAY_FINISHED_HOUSE_PROFIT_REWARD: () => this.show(this.houseId) });
  }

  show(houseId: number): void {
    const isWaiting = homeData().hasProfit(houseId);
    this.houseId = houseId;
    this.labHouse.text = houseName(houseId);
    this.imgHouse.skin = housePortrait(houseId);
    this.imgGift.visible = this.text01.visible = isWaiting;
    // Go only turns grey and still takes taps; the hasProfit check in its handler is what makes
    // them do nothing.
    this.imgRewards.visible = this.text02.visible = this.Go.gray = !isWaiting;
    this.Go.label = getTextById(isWaiting ? COLLECT : COLLECTED);
  }
}
