import { account } from './account';
import { activityFeatures } from './activity/feature';
import { auth } from './auth';
import { boardFeatures } from './board/feature';
import { competeFeatures } from './compete/feature';
import { configuration } from './configuration';
import { debug } from './debug';
import { dogsFeatures } from './dogs/feature';
import type { Feature } from './Feature';
import { familyFeatures } from './family/feature';
import { gates } from './gates';
import { homeFeatures } from './home/feature';
import { hosts } from './hosts';
import { hudFeatures } from './hud/feature';
import { keepAlive } from './keepAlive';
import { marketFeatures } from './market/feature';
import { neighbours } from './neighbours';
import { competitors } from './neighbours/results';
import { notices } from './notices';
import { playerFeatures } from './player/feature';
import { reports } from './reports';
import { shareFeatures } from './share/feature';
import { socialFeatures } from './social/feature';
import { streams } from './streams';
import { time } from './time';

/** What every area builds on. */
const base = [
  auth,
  hosts,
  keepAlive,
  account,
  configuration,
  streams,
  time,
  ...playerFeatures,
  gates,
  neighbours,
  competitors,
  notices,
  reports,
  debug,
];

/** Every feature, in the order in which their hooks run. A new feature goes into its area's list, not here. */
export const features: readonly Feature[] = [
  ...base,
  ...boardFeatures,
  ...homeFeatures,
  ...dogsFeatures,
  ...marketFeatures,
  ...socialFeatures,
  ...shareFeatures,
  ...familyFeatures,
  ...competeFeatures,
  ...activityFeatures,
  ...hudFeatures,
];
