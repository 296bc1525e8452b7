/*
 * Registers the command that opens the dialog for gift codes. The handler is named after its
 * notification, in lower case behind "_do_".
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { ExchangeAppView } from './ExchangeAppView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the dialog for gift codes, above the account centre. */
    SHOW_EXCHANGE_APP_VIEW: void;
  }
}

class GiftCodeCommand extends FeatureCommand implements Handles<'SHOW_EXCHANGE_APP_VIEW'> {
  static override readonly commands = ['SHOW_EXCHANGE_APP_VIEW'] as const;

  _do_show_exchange_app_view(): void {
    // Sits 250 above the base layer for popups. SHOW_KEFU goes out when the view has ended.
    openView(ExchangeAppView, { layer: UI_ZORDER_POPUP + 250, ended: () => notify('SHOW_KEFU') });
  }
}

/** Codes that pay a gift once. */
export const giftCode: Feature = { commands: [GiftCodeCommand] };
