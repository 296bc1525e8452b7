import { debugMode } from '#log/debugMode';

/** The login and order service URLs, by build type. These point at the local server; host builds set their own. */
const services = {
  debug: { login: '/sdk', purchase: '/sdk' },
  release: { login: '/sdk', purchase: '/sdk' },
};

/** The path of the order service, which its signature covers. */
const CREATE_ORDER = '/create_order';

function current(): (typeof services)['debug'] {
  return debugMode.IS_DEBUG ? services.debug : services.release;
}

export const payService = {
  get loginUrl(): string {
    return current().login;
  },
  get purchaseUrl(): string {
    return current().purchase;
  },
  get orderUrl(): string {
    return current().purchase + CREATE_ORDER;
  },
  /** Uses the service that the game server assigned to the player's account. */
  use(baseUrl: string): void {
    const base = baseUrl.replace(/\/+$/, '');
    services.debug.purchase = services.release.purchase = base;
  },
};
