import type { Feature } from '#scene/Feature';
import { awardPages } from '#ui/reward/awardPages';
import { SeasonRewardView } from './SeasonRewardView';

/** The page that lists a season's rewards, for every ranking. */
export const seasonRewards: Feature = {
  registerHooks() {
    awardPages.seasonTable = SeasonRewardView;
  },
};
