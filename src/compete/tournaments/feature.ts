/*
 * Connects the tournaments to the rest of the game: their command, their buttons, the pushed
 * progress of the family task and the guide on the home screen. The hooks refresh the manager's
 * data after a resync and on a new day, and ask for the star ranking when the player has gained
 * stars.
 */
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { guideToTournament } from './guides';
import { familyEntry, starEntry, taskEntry } from './hud/entries';
import { sendReqStarTournaRankInfo } from './requests';
import { TournamentCommand } from './TournamentCommand';
import { tournamentMgr } from './TournamentMgr';
import { STAR_TOURNAMENT } from './wire';

/** The star tournament and the family tournament, which take turns. */
export const tournaments: Feature = {
  commands: [TournamentCommand],
  entries: { star_tournament: starEntry, family_tournament: familyEntry, family_task: taskEntry },
  pushes: {
    'family_tournament/dyn_achieve': (ok, { achieve_list }) => {
      if (ok) tournamentMgr().progress(achieve_list);
    },
  },
  checks: { home: { TRIGGER_FAMILY_GUIDE: guideToTournament } },
  registerHooks() {
    // Kept between events to tell a rise from a mere update. The first event only records the
    // stars, since the empty player matches nobody.
    const last = { player: '', star: 0 };
    listen(tournaments, {
      // The progress of the family task is pushed.
      RESYNC_PLAYER: () => tournamentMgr().refresh(),
      // The number of tasks is limited by the day.
      NEW_DAY: () => tournamentMgr().refresh(),
      UPDATE_STAR: () => {
        const { star } = PlayerProxy.getCurPlayerProxy();
        // The player is compared too, or changing from an account with 10 stars to one with 50
        // would pass for a rise.
        const isRise = last.player === playerId() && star > last.star;
        // Recorded after the comparison, and also when the stars have not risen, so that the next
        // event has the right base.
        Object.assign(last, { player: playerId(), star });
        if (isRise && tournamentMgr().cur_tournament_name === STAR_TOURNAMENT) sendReqStarTournaRankInfo();
      },
    });
  },
};
