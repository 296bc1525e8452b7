/*
 * Opens the server selection when `SHOW_CHOOSE_SERVER_VIEW` is sent. The page gets a layer 300
 * above the ordinary popups, and its `ended` callback sends `SHOW_KEFU`.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { ChooseServerView } from './ChooseServerView';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_CHOOSE_SERVER_VIEW: void;
  }
}

/** Opens the server choice above the account centre. */
export class ChooseServerCommand extends FeatureCommand implements Handles<'SHOW_CHOOSE_SERVER_VIEW'> {
  static override readonly commands = ['SHOW_CHOOSE_SERVER_VIEW'] as const;

  /**
   * The handler's name is the notification's name in lower case after `_do_`.
   */
  _do_show_choose_server_view(): void {
    openView(ChooseServerView, { layer: UI_ZORDER_POPUP + 300, ended: () => notify('SHOW_KEFU') });
  }
}
