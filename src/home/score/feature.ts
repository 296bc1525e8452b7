import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { FurnitureScoreCommand } from './FurnitureScoreCommand';

export const score: Feature = {
  commands: [FurnitureScoreCommand],
  pushes: {
    'furniture_score/score_change': (ok, change) => {
      if (!ok) return;
      notify('SYN_FURNITURE_SCORE_CHANGE', change);
      notify('ON_FURNITURE_SCORE_CHANGE');
    },
  },
};
