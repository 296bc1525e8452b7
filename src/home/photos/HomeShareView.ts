/*
 * Captures the window, logs the share and closes at once, without waiting for the share to end.
 */
import { logShare } from '#platform/share/logShare';
import * as ui from '#ui/pages';
import { shareWindow } from './shareWindow';

const SHARE = { title: 30000002, shareType: 'reform', image: 'home_share/1/101.jpg' } as const;

/** Offers to share a photo of what the player has just rebuilt. */
export class HomeShareView extends ui.game.home.ShareUI {
  override init(): void {
    super.init();
    this.btnReformDone.onClick(this, this.share);
    this.btnReformBack.onClick(this, this.closeView);
  }

  private share(): void {
    // The area is measured from `captureBox`, so this comes before the view closes.
    shareWindow(this.captureBox, SHARE);
    logShare('HomeShareView', SHARE.shareType, { component: 'reform capture' });
    this.closeView();
  }
}
