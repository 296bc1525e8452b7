import type { Feature } from '#server/Feature';
import { diary } from './diary';
import { homeInfo } from './homeInfo';

/** The server's side of the home. */
export const homeFeatures: readonly Feature[] = [diary, homeInfo];
