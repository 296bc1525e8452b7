/*
 * Turns notifications into page changes for the account. The two centre notifications open and
 * close their page at once, while the consent prompt is handed as a function to `showInTurn`,
 * which decides when to run it.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP, UI_ZORDER_TIPS } from '#core/layers';
import { closeView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { ChannelAuthView } from './authorize/ChannelAuthView';
import { UserCenterView } from './userCenter/UserCenterView';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_USER_CENTER_VIEW: void;
    HIDE_USER_CENTER_VIEW: void;
    /** The channel needs the player's consent to use their profile. */
    SHOW_CHANNEL_AUTH_VIEW: void;
  }
}

const names = ['SHOW_USER_CENTER_VIEW', 'HIDE_USER_CENTER_VIEW', 'SHOW_CHANNEL_AUTH_VIEW'] as const;

/** Opens the pages about the player's account on the channel. */
export class AccountCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  /**
   * A name such as SHOW_USER_CENTER_VIEW is handled by the method with `_do_` and the same name in
   * lower case.
   */
  static override readonly commands = names;

  _do_show_user_center_view(): void {
    // The 200 puts the centre above pages opened at the plain popup layer, such as BotQueryView.
    openView(UserCenterView, { layer: UI_ZORDER_POPUP + 200 });
  }

  _do_hide_user_center_view(): void {
    closeView(UserCenterView);
  }

  _do_show_channel_auth_view(): void {
    showInTurn(askForProfile);
  }
}

function askForProfile(): void {
  openView(ChannelAuthView, { layer: UI_ZORDER_TIPS });
}
