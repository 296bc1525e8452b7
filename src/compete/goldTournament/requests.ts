import { SEASON_REWARD_NOT_PAID } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { isSceneFree } from '#scene/view/PopUpQueue';
import { openUnasked } from '#scene/view/unasked';
import { flyReward } from './flyReward';
import { type GoldTournamentStanding, type LastSeason, LastSeasonState } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player's standing in the current season has been loaded. */
    UPDATE_GOLD_TOURNAMENT: GoldTournamentStanding;
    /** Shows the result of the last season, whose reward waits for the player. */
    SHOW_GOLD_TOURNAMENT_SETTLEMENT: LastSeason;
  }
}

const timeout = 5000;
const query = { ...readQuietly, needReSend: true, timeout };

export function sendQueryGoldTournamentInfo(): void {
  const show = (standing: GoldTournamentStanding) => notify('UPDATE_GOLD_TOURNAMENT', standing);
  GameMessageMgr.ask('crown_tournament/query_tournament_info', {}, show, query);
}

/** Shows the last season's result while its reward is unclaimed. If a page has opened meanwhile, it is requested again later. */
export function sendQueryLastTournamentInfo(): void {
  const show = (last: LastSeason) => {
    if (last.state !== LastSeasonState.UNCLAIMED) return;
    if (isSceneFree()) openUnasked(() => notify('SHOW_GOLD_TOURNAMENT_SETTLEMENT', last));
    else notify('QUERY_LAST_TOURNAMENT_REWARD');
  };
  GameMessageMgr.ask('crown_tournament/query_tournament_reward_info', {}, show, query);
}

/** Claims the reward of the last season. If that fails, its page opens again with the next level. */
export function sendReqGetTournamentReward(): void {
  GameMessageMgr.ask(
    'crown_tournament/request_give_tournament_reward',
    {},
    ({ reward_list }) => {
      notify(
        'REQ_SYNC_PROP',
        reward_list.map(({ type }) => type),
      );
      flyReward(reward_list);
    },
    { needReSend: true, timeout, onRefused: () => tip(SEASON_REWARD_NOT_PAID, 'respReqGetTournamentReward') },
  );
}
