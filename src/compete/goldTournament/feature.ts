import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { GoldTournamentCommand } from './GoldTournamentCommand';
import { goldTournamentMgr } from './GoldTournamentMgr';

/** The main level from which the rewards are pointed out, once per player. */
const FIRST_LEVEL = 11;
const POINTED_OUT = 'PASS_11LEVEL_CNT';

/** A weekly race on the level board, which wins the bones that summon dogs. */
export const goldTournament: Feature = {
  commands: [GoldTournamentCommand],
  entries: {
    gold_tournament: {
      open: () => notify('SHOW_GOLD_TOURNAMENT'),
      badge: () =>
        goldTournamentMgr().getRedPointVisible('MAINBTN') || isBadgeOn(RedPointType.GOLD_TOURNAMENT),
      onShow: () => notify('CHECK_COMMON_RED_POINT', RedPointType.GOLD_TOURNAMENT),
      refreshOn: ['UPDATE_GOLDTOURNAMENT_REDPOINT'],
    },
  },
  registerHooks() {
    listen(goldTournament, {
      UPDATE_NCROWN_LEVEL_INFO: ({ main_level_id }) => pointOutRewards(main_level_id),
      // The box about the passed level shows the player's standing.
      SHOW_PASS_LEVEL_BOX: () => notify('QUERY_TOURNAMENT_INFO'),
    });
  },
};

function pointOutRewards(level: number): void {
  const { views } = PlayerProxy.getCurPlayerProxy();
  if (level < FIRST_LEVEL || !views.viewShouldShow('gold_tournament')) return;
  if (LocalStorageMgr.getUserItem(POINTED_OUT)) return;
  LocalStorageMgr.setUserItem(POINTED_OUT, 1);
  goldTournamentMgr().setRedPointVisible('REWARD', true);
}
