import { SEASON_REWARDS } from '#config/TextId';
import { getTextById } from '#config/texts';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { PlayerProxy } from '#player/PlayerProxy';
import { openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { GoldTournamentSettlementView } from './GoldTournamentSettlementView';
import { GoldTournamentView } from './GoldTournamentView';
import { sendQueryGoldTournamentInfo, sendQueryLastTournamentInfo } from './requests';
import type { LastSeason } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_GOLD_TOURNAMENT: void;
    /** Lists what the places earn. */
    SHOW_GOLD_TOURNAMENT_REWARD: void;
    /** Requests the player's standing. */
    QUERY_TOURNAMENT_INFO: void;
    /** Checks whether last season's reward is unclaimed. */
    QUERY_LAST_TOURNAMENT_REWARD: void;
  }
}

const names = [
  'SHOW_GOLD_TOURNAMENT',
  'SHOW_GOLD_TOURNAMENT_REWARD',
  'SHOW_GOLD_TOURNAMENT_SETTLEMENT',
  'QUERY_TOURNAMENT_INFO',
  'QUERY_LAST_TOURNAMENT_REWARD',
] as const;

/** Opens the pages of the gold tournament. For players who don't see the tournament yet, nothing is requested. */
export class GoldTournamentCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_gold_tournament(): void {
    openView(GoldTournamentView, {
      layer: UI_ZORDER_POPUP,
      opened: () => notify('QUERY_TOURNAMENT_INFO'),
    });
  }

  _do_show_gold_tournament_reward(): void {
    notify('SEASON_AWARD', { confName: 'crown/tournament_reward', title: getTextById(SEASON_REWARDS) });
  }

  _do_show_gold_tournament_settlement(last: LastSeason): void {
    openView(GoldTournamentSettlementView, {
      layer: UI_ZORDER_POPUP + 1,
      opened: (view) => view.updateView(last),
    });
  }

  _do_query_tournament_info(): void {
    if (isOpen()) sendQueryGoldTournamentInfo();
  }

  /** Waits for its turn before the request, so that a reward that has just been claimed isn't offered again. */
  _do_query_last_tournament_reward(): void {
    if (isOpen()) showInTurn(sendQueryLastTournamentInfo, getRunningScene());
  }
}

const isOpen = () => PlayerProxy.getCurPlayerProxy().views.viewShouldShow('gold_tournament');
