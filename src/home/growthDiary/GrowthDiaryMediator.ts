/*
 * Routes notifications to the parts of an open growth diary. Requests for a box go to the pack
 * boxes, new pack data goes through the view to both pack renderers, and changes to furniture or
 * scores redraw the monument.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { GrowthDiaryView } from './GrowthDiaryView';
import { reloadGrowthGiftpacks } from './requests';

/** Keeps the growth diary in step with purchases, unlocks and scores. */
export class GrowthDiaryMediator extends VexaMediator<GrowthDiaryView> {
  static override readonly NAME = 'GrowthDiaryMediator';

  override readonly notifications: NotificationHandlers = {
    SHOW_GROWTH_GIFTPACK_DETAILS: (type) => this.view.packBoxes.openBoxGiftpackDetails(type),
    SHOW_GROWTH_GIFTPACK_TIPS: (type) => this.view.packBoxes.openBoxTips(type),
    UPDATE_GROWTH_GIFTPACK: (data) => this.view.updateGrowthGiftpack(data),
    // After a resync or at the start of a new day the pack record on screen may be out of date, so
    // it is requested again.
    RESYNC_PLAYER: () => reloadGrowthGiftpacks(this.view),
    NEW_DAY: () => reloadGrowthGiftpacks(this.view),
    UPDATE_HOME_PROGRESS: () => this.onFurnitureScoreChange(),
    UPDATE_FURNITURE_SCORE_VIEW: () => this.onFurnitureScoreChange(),
    ON_FURNITURE_SCORE_CHANGE: () => this.onFurnitureScoreChange(),
    // A changed list of looks or a changed set only needs the cells redrawn, so the tab's badge is
    // left alone.
    UPDATE_FURNITURE_LIST: () => this.view.monument.render(),
    UPDATE_TASK_POS_SET_NET: () => this.view.monument.render(),
  };

  /**
   * A score change can earn or use up a progress reward, so the badge on the monument tab is
   * worked out again too.
   */
  private onFurnitureScoreChange(): void {
    this.view.monument.render();
    this.view.refreshTabsRedPointStatus();
  }
}
