import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { PlayerProxy } from '#player/PlayerProxy';
import type { EntryCheck } from '#scene/entryChecks';
import { FAMILY_TOURNAMENT, STAR_TOURNAMENT } from './wire';

/** The steps that point at the button of each tournament, until the player has opened it once. */
const GUIDES = [
  { entry: STAR_TOURNAMENT, flag: 'guide_star_tournament', step: 10027 },
  { entry: FAMILY_TOURNAMENT, flag: 'guide_family_tournament', step: 10028 },
] as const;

export const guideToTournament: EntryCheck = (end) => {
  const { guides, views } = PlayerProxy.getCurPlayerProxy();
  const guide = GUIDES.find(({ entry, flag }) => guides.guideData[flag] === 0 && views.viewShouldShow(entry));
  if (!guide) return end();
  // A step also ends if it can't be shown.
  let isWaiting = true;
  listen(getRunningScene()!, {
    END_GUIDE: (id) => {
      if (id !== guide.step || !isWaiting) return;
      isWaiting = false;
      end();
    },
  });
  notify('TRIGGER_GUIDE', guide.step);
};
