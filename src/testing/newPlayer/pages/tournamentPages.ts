/*
 * Pairs the tournament views with handlers that claim rewards and, in the family tournament,
 * finish or swap tasks. readyGift serves both progress rows and gives either the button or false,
 * which can go straight into a tap call. As usePage leaves a page whose handlers all return false,
 * nothing here needs to close a finished one.
 */
import { GoldTournamentSettlementView } from '#compete/goldTournament/GoldTournamentSettlementView';
import { FamilyTournamentView } from '#compete/tournaments/family/FamilyTournamentView';
import { FamilyTournaResultView } from '#compete/tournaments/family/FamilyTournaResultView';
import { TournamentView } from '#compete/tournaments/star/TournamentView';
import type { Button, Node } from '#engine';
import { on } from './Use';

/** The button of a `trackRow` whose reward can be claimed. */
function readyGift(row: Node): Button | false {
  // The row must have a btnClaim child, as its fields are read without a check.
  const button = row.getChildByName<Button>('btnClaim')!;
  return button.visible && !button.gray && button;
}

/** What the player does in the tournaments: claims what they have earned, and finishes the free tasks. */
export const tournamentPages = [
  on(TournamentView, (view, hands) =>
    hands.tapOnce(readyGift(view.boxProgress), view.btnGetFinalReward.visible && view.btnGetFinalReward),
  ),
  on(FamilyTournamentView, (view, hands) => {
    // While this box is up, nothing beneath it is offered.
    if (view.boxComplete.visible) return hands.tap(view.imgBlack);
    const { btnChangeTask, btnDoTaskDone, labPrice } = view;
    // A visible price label means that the change costs something, so the button is then left out.
    const isFree = btnChangeTask.visible && !btnChangeTask.gray && !labPrice.visible;
    return (
      hands.tapOnce(view.btnKnow, readyGift(view.boxProgress)) ||
      hands.tap(btnDoTaskDone, isFree && btnChangeTask)
    );
  }),
  on(FamilyTournaResultView, (view, hands) =>
    hands.tapOnce(view.boxResult.visible ? view.btnOk : view.blackBg),
  ),
  on(GoldTournamentSettlementView, (view, hands) => hands.tapOnce(view.btnAccept)),
];
