import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import { FurnitureScoreCommand } from './FurnitureScoreCommand';

export const score: Feature = {
  commands: [FurnitureScoreCommand],
  // The push brings only differences, so one that was lost would be missing for good.
  registerHooks: () => listen(score, { RESYNC_PLAYER: () => notify('QUERY_FURNITURE_SCORE_DATA') }),
  pushes: {
    'furniture_score/score_change': (ok, change) => {
      if (!ok) return;
      notify('SYN_FURNITURE_SCORE_CHANGE', change);
      notify('ON_FURNITURE_SCORE_CHANGE');
    },
  },
};
