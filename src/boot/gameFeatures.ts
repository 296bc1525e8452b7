import { activityFeatures } from '#activity/feature';
import { boardFeatures } from '#board/feature';
import { competeFeatures } from '#compete/feature';
import { dogsFeatures } from '#dogs/feature';
import { familyFeatures } from '#family/feature';
import { homeFeatures } from '#home/feature';
import { hudFeatures } from '#hud/feature';
import { marketFeatures } from '#market/feature';
import { gameAssetMap } from '#res/gamePageAssets';
import { UIAssetMap } from '#res/pageAssets';
import type { Feature } from '#scene/Feature';
import { shareFeatures } from '#share/feature';
import { socialFeatures } from '#social/feature';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { RuleCommand } from '#ui/rule/RuleCommand';

/** The common pages that only game scenes open, and the files of all game pages. */
const commonPagesFeature: Feature = {
  commands: [FlyItemCommand, RuleCommand],
  registerHooks: () => void Object.assign(UIAssetMap, gameAssetMap),
};

/** What is needed only after login. It is built as a chunk of its own, so only tests and tools import it statically. */
export const gameFeatures: readonly Feature[] = [
  commonPagesFeature,
  ...hudFeatures,
  ...marketFeatures,
  ...boardFeatures,
  ...homeFeatures,
  ...dogsFeatures,
  ...socialFeatures,
  ...shareFeatures,
  ...familyFeatures,
  ...competeFeatures,
  ...activityFeatures,
];
