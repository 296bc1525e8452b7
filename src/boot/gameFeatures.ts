import { activityFeatures } from '#activity/feature';
import { boardFeature } from '#board/feature';
import { competeFeatures } from '#compete/feature';
import { dogsFeature } from '#dogs/feature';
import { familyFeatures } from '#family/feature';
import { homeFeature } from '#home/feature';
import { hudFeature } from '#hud/feature';
import { tutorialFeature } from '#hud/guide/feature';
import { marketFeatures } from '#market/feature';
import type { Feature } from '#scene/Feature';
import { shareFeature } from '#share/feature';
import { socialFeature } from '#social/feature';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { RuleCommand } from '#ui/rule/RuleCommand';

/** The common pages that only game scenes open. */
const commonPagesFeature: Feature = { commands: [FlyItemCommand, RuleCommand] };

/** What is needed only after login. It is built as a chunk of its own, so only tests and tools import it statically. */
export const gameFeatures: readonly Feature[] = [
  commonPagesFeature,
  hudFeature,
  tutorialFeature,
  boardFeature,
  dogsFeature,
  homeFeature,
  ...marketFeatures,
  socialFeature,
  shareFeature,
  ...familyFeatures,
  ...competeFeatures,
  ...activityFeatures,
];
