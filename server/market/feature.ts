import type { Feature } from '#server/Feature';
import { adMarket } from './adMarket';
import { ads } from './ads';
import { orders } from './orders';

/** The server's side of the shop, offers and payments. */
export const marketFeatures: readonly Feature[] = [ads, adMarket, orders];
