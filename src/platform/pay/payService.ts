import { gameConfig } from '#core/gameConfig';
import { debugMode } from '#log/debugMode';

/** The login and order service URLs, by build type. They are relative to the game's web host. */
const services = {
  debug: { login: '/sdk', purchase: '/sdk' },
  release: { login: '/sdk', purchase: '/sdk' },
};

/** The path of the order service, which its signature covers. */
const CREATE_ORDER = '/create_order';

function current(): (typeof services)['debug'] {
  return debugMode.IS_DEBUG ? services.debug : services.release;
}

/** Hosts without a page can't resolve a relative URL. */
function absolute(url: string): string {
  return url.startsWith('/') ? gameConfig.channel_settings.web_host + url : url;
}

export const payService = {
  get loginUrl(): string {
    return absolute(current().login);
  },
  get purchaseUrl(): string {
    return absolute(current().purchase);
  },
  get orderUrl(): string {
    return payService.purchaseUrl + CREATE_ORDER;
  },
  /** Uses the service that the game server assigned to the player's account. */
  use(baseUrl: string): void {
    const base = baseUrl.replace(/\/+$/, '');
    services.debug.purchase = services.release.purchase = base;
  },
};
