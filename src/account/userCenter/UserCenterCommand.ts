/*
 * Opens and closes the account centre on a pair of notifications that carry no data. `names` lists
 * them for the base class and also types the handlers, so the list and the `_do_` methods have to
 * change together.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { closeView, openView } from '#core/view/openView';
import { UserCenterView } from './UserCenterView';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_USER_CENTER_VIEW: void;
    HIDE_USER_CENTER_VIEW: void;
  }
}

const names = ['SHOW_USER_CENTER_VIEW', 'HIDE_USER_CENTER_VIEW'] as const;

export class UserCenterCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_user_center_view(): void {
    openView(UserCenterView, { layer: UI_ZORDER_POPUP + 200 });
  }

  _do_hide_user_center_view(): void {
    closeView(UserCenterView);
  }
}
