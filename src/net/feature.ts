import { notify } from '#core/GameFacade';
import { takeDelivery } from '#platform/pay/takeDelivery';
import { LogCommand } from '#platform/reports/LogCommand';
import { serverLink } from '#platform/serverLink';
import type { Feature } from '#scene/Feature';
import { ConfCommand } from './ConfCommand';
import { channelLink } from './channelLink';
import { GameCommand } from './GameCommand';
import { LoginCommand } from './LoginCommand';
import { sendClientLog } from './serviceRequests';

/** The connection to the game server, for itself and for the tiers below it. */
export const netFeature: Feature = {
  commands: [LoginCommand, GameCommand, ConfCommand],
  pushes: {
    // Hands what the player has paid for to the order that waits for it.
    'market/cash_buy_item': (ok, delivery) =>
      ok ? takeDelivery(delivery) : notify('DELIVERY_FAILED', { reason: '', ...delivery }),
  },
  registerHooks() {
    serverLink.now = channelLink;
    LogCommand.send = sendClientLog;
  },
};
