import { sdkPlatform } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';

/** Invites the player to subscribe to the game's messages on the host's messenger. */
export class BotQueryView extends ui.game.facebook.BotQueryUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.onDone, { throttle: 1000 });
  }

  onDone(): void {
    sdkPlatform()?.trySubscribeBot();
    this.closeView();
  }
}
