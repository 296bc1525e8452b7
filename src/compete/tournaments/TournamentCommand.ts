/*
 * Turns notifications about the tournaments into requests and pages. Digests are requested only if
 * `mayAsk` and a throttle agree, while the ranking is requested without either. Pages get their
 * data in `opened`, once the view exists. The family's result and finished tasks also depend on
 * which page is open at the moment. `firstTime` keeps an introduction from being repeated.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { frequent_request_precheck } from '#net/FrequentMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView, openView } from '#scene/view/openView';
import { FamilyImmediateFinishTipView, type FinishOffer } from './family/FamilyImmediateFinishTipView';
import { FamilyTournaContributeView } from './family/FamilyTournaContributeView';
import { FamilyTournamentView } from './family/FamilyTournamentView';
import { FamilyTournaResultView } from './family/FamilyTournaResultView';
import { FamilyTournaRewardView } from './family/FamilyTournaRewardView';
import {
  sendReqFamilyTournaCompetDigest,
  sendReqFamilyTournaReward,
  sendReqStarTournaCompeteDigest,
  sendReqStarTournaCompetitorList,
} from './requests';
import { TournamentView } from './star/TournamentView';
import { tournamentMgr } from './TournamentMgr';
import { type Contributor, FAMILY_TOURNAMENT, type FamilyTournamentResult, STAR_TOURNAMENT } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    GET_STAR_TOURNA_DIGEST: void;
    GET_FAMILY_TOURNA_DIGEST: void;
    /** Opens the star tournament with its current ranking. */
    GET_STAR_TOURNA_COMPETITOR_LIST: void;
    SHOW_FAMILY_TOURNAMENT: void;
    /** Closes the family tournament. */
    CLOSE_FAMILY_VIEW: void;
    SHOW_FAMILY_TOURNA_CONTRIBUTE: { contribute_list: Contributor[] };
    SHOW_FAMILY_TOURNA_REWARD: void;
    SHOW_FAMILY_TOURNA_IMME_TIP: FinishOffer;
    SHOW_FAMILY_TOURNA_RESULT: FamilyTournamentResult;
  }
}

/**
 * `Handles` derives the methods that the class must have from these literals, hence `as const`. A
 * name added here needs its `_do_` method in lower case, such as `_do_show_task_done` for
 * `SHOW_TASK_DONE`.
 */
const names = [
  'GET_STAR_TOURNA_DIGEST',
  'GET_FAMILY_TOURNA_DIGEST',
  'GET_STAR_TOURNA_COMPETITOR_LIST',
  'SHOW_TOURNAMENT_VIEW',
  'SHOW_FAMILY_TOURNAMENT',
  'SHOW_FAMILY_TOURNA_CONTRIBUTE',
  'SHOW_FAMILY_TOURNA_REWARD',
  'SHOW_FAMILY_TOURNA_IMME_TIP',
  'SHOW_FAMILY_TOURNA_RESULT',
  'SHOW_TASK_DONE',
] as const;

/**
 * The family tournament opens one below this layer, so that its contributions, rewards and result
 * lie above it. The offer to finish at once goes 20 higher, over all of them.
 */
const layer = UI_ZORDER_POPUP;

/** Requests the digests of the tournaments, and opens their pages. */
export class TournamentCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_get_star_tourna_digest(): void {
    // The throttle is asked last, so a tournament that may not be requested never gets that far. A
    // throttled request is dropped here, not postponed.
    if (mayAsk(STAR_TOURNAMENT) && frequent_request_precheck('GET_STAR_TOURNAMENT_DIGEST_TIME'))
      sendReqStarTournaCompeteDigest();
  }

  _do_get_family_tourna_digest(): void {
    if (mayAsk(FAMILY_TOURNAMENT) && frequent_request_precheck('GET_FAMILY_TOURNAMENT_DIGEST_TIME'))
      sendReqFamilyTournaCompetDigest();
  }

  _do_get_star_tourna_competitor_list(): void {
    sendReqStarTournaCompetitorList();
  }

  _do_show_tournament_view(list: Notifications['SHOW_TOURNAMENT_VIEW']): void {
    openView(TournamentView, {
      layer,
      keepsPlace: true,
      // The ranking is drawn before the introduction starts, so the dialog appears over a filled
      // page. The guide follows when the dialog ends.
      opened: (view) => {
        view.renderView(list);
        firstTime('guide_star_tournament', () =>
          notify('TRIGGER_DIALOG', { mainId: '5002', endNotification: 'TRIGGER_GUIDE', args: 10030 }),
        );
      },
    });
  }

  _do_show_family_tournament(): void {
    openView(FamilyTournamentView, {
      layer: layer - 1,
      opened: (view) => {
        view.getViewData();
        firstTime('guide_family_tournament', () => notify('TRIGGER_DIALOG', { mainId: '5004' }));
      },
    });
  }

  _do_show_family_tourna_contribute({
    contribute_list,
  }: Notifications['SHOW_FAMILY_TOURNA_CONTRIBUTE']): void {
    openView(FamilyTournaContributeView, { layer, opened: (view) => view.updateView(contribute_list) });
  }

  _do_show_family_tourna_reward(): void {
    openView(FamilyTournaRewardView, { layer: layer + 1 });
  }

  _do_show_family_tourna_imme_tip(offer: FinishOffer): void {
    openView(FamilyImmediateFinishTipView, { layer: layer + 20, opened: (view) => view.updateView(offer) });
  }

  /** The share is claimed when the player has closed the letter. */
  _do_show_family_tourna_result(result: FamilyTournamentResult): void {
    // A second result is dropped while a letter is open. Otherwise closing each letter would claim
    // the share again.
    if (findView(FamilyTournaResultView)) return;
    openView(FamilyTournaResultView, {
      layer: layer + 1,
      hidden: true,
      opened: (view) => view.showResult(result),
      // Any other way in which the view ends claims nothing.
      ended: (how) => {
        if (how === 'closed') sendReqFamilyTournaReward();
      },
    });
  }

  /** Without the page, only the prize is left to show. */
  _do_show_task_done(reply: Notifications['SHOW_TASK_DONE']): void {
    const view = findView(FamilyTournamentView);
    // The open page shows the whole reply itself. Elsewhere a reply without a won prize, whose
    // `prize_pool_result` isn't 1, shows nothing.
    if (view) view.showTaskDone(reply);
    else if (reply.prize_pool_result === 1)
      notify('COMMON_GET_AWARD', { data: reply.prize_pool_reward_list });
  }
}

function mayAsk(name: typeof STAR_TOURNAMENT | typeof FAMILY_TOURNAMENT): boolean {
  // The view flags must show the tournament, and the manager must not hold a digest of the other
  // one that is still running. Without any digest the end counts as 0, which has passed, so the
  // first request goes through.
  return PlayerProxy.getCurPlayerProxy().views.viewShouldShow(name) && tournamentMgr().mayAsk(name);
}

function firstTime(flag: 'guide_star_tournament' | 'guide_family_tournament', explain: () => void): void {
  const { guideData } = PlayerProxy.getCurPlayerProxy().guides;
  // Only an explicit 0 means that the introduction is still due; a flag that is undefined skips
  // it. The flag is set before `explain` runs, so opening the page again meanwhile doesn't start
  // it twice.
  if (guideData[flag] !== 0) return;
  guideData[flag] = 1;
  explain();
}
