import type { Feature } from '#server/Feature';
import { adMarket } from './adMarket';
import { ads } from './ads';
import { firstPurchase } from './firstPurchase';
import { goods } from './goods';
import { holiday } from './holiday';
import { orders } from './orders';
import { popout } from './popout';
import { firstCharge } from './tiered/firstCharge';
import { monthlyGift } from './tiered/monthlyGift';
import { vip } from './vip';
import { weekCard } from './weekCard';

/** The server's side of the shop, offers and payments. */
export const marketFeatures: readonly Feature[] = [
  ads,
  adMarket,
  goods,
  orders,
  vip,
  weekCard,
  holiday,
  firstPurchase,
  popout,
  firstCharge,
  monthlyGift,
];
