/*
 * Handles the answers to the rating popup. Accepting, refusing and closing all end in closeView,
 * which stores the flag that an answer was given. The two buttons also log the answer first, and
 * accepting calls the app's shell with the store id.
 */
import { gameConfig } from '#core/gameConfig';
import { playerId } from '#core/playerChange';
import { GameLogger } from '#log/GameLogger';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, shellBridge } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const ONCE = { throttle: 1000 };

/** Asks a player of the iOS app for a rating. However they leave it, they aren't asked again. */
export class CommentView extends ui.game.CommentUI {
  override init(): void {
    super.init();
    this.loop.play(0, true);
    this.btnClose.onClick(this, this.closeView, ONCE);
    this.btnAccept.onClick(this, this.accept, ONCE);
    this.btnNo.onClick(this, this.refuse, ONCE);
  }

  override closeView(): void {
    // The flag is stored under this exact spelling, so a renamed key would no longer find the
    // answers already given.
    LocalStorageMgr.setItem('IOSAskForEvalute', '1');
    super.closeView();
  }

  private accept(): void {
    // Under another SDK the button only closes the popup: nothing is logged and the shell isn't
    // called.
    if (cur_sdk() === SDK_TYPE.SDK_APP_IOS) {
      logAnswer('ios_comment_accept');
      shellBridge()?.call(
        'tsExtendFunc',
        JSON.stringify({ methodId: 'AppStoreComment', appId: gameConfig.channel_settings.store_id }),
      );
    }
    this.closeView();
  }

  private refuse(): void {
    logAnswer('ios_comment_refuse');
    this.closeView();
  }
}

function logAnswer(tag: string): void {
  GameLogger.LogInfo(JSON.stringify({ user_id: playerId() }), tag);
}
