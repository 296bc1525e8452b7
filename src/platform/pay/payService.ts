import { debugMode } from '#log/debugMode';

/** The services behind logins and orders, by build. A build for a host has its own; the local server stands in. */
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
  /** The game server names the service for the player's account. */
  use(baseUrl: string): void {
    const base = baseUrl.replace(/\/+$/, '');
    services.debug.purchase = services.release.purchase = base;
  },
};
