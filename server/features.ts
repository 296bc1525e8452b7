import { account } from './account';
import { adMarket } from './adMarket';
import { auth } from './auth';
import { configuration } from './configuration';
import { debug } from './debug';
import { diary } from './diary';
import type { Feature } from './Feature';
import { home } from './home';
import { messages } from './messages';
import { notices } from './notices';
import { orders } from './orders';
import { player } from './player';
import { reports } from './reports';
import { rotary } from './rotary';
import { session } from './session';
import { streams } from './streams';

/** Everything that answers requests. */
export const features: readonly Feature[] = [
  auth,
  session,
  account,
  configuration,
  streams,
  player,
  rotary,
  diary,
  home,
  orders,
  messages,
  notices,
  adMarket,
  reports,
  debug,
];
