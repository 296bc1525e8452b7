import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import type { PeakArenaMainRankView } from './PeakArenaMainRankView';

/** Draws the championship anew when its records have arrived. */
export class PeakArenaMainRankViewMediator extends VexaMediator<PeakArenaMainRankView> {
  static override readonly NAME = 'PeakArenaMainRankMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_QUIZ: (slot) => this.view.showBet(slot),
    // A stage may have ended while a reply was lost.
    RESYNC_PLAYER: () => this.view.load(),
  };

  updateView(): void {
    this.view.updateView();
  }
}
