/*
 * Decides what a player sees when news of the bets arrives: the result of a decided bet, a hint
 * that they can't bet, or the page for betting. A result comes first; once its page has ended, the
 * same news is sent again without it and takes one of the other two ways.
 */
import { PLAYS_IN_MATCH } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { closeView, openView } from '#scene/view/openView';
import { QuizState } from './enums';
import { PeakArenaQuizResultView } from './PeakArenaQuizResultView';
import { PeakArenaQuizView } from './PeakArenaQuizView';
import { queryQuizDigest } from './requests';
import type { QuizInfo } from './wire';

/** Opens the bets on the peak championship. */
export class BetsCommand extends FeatureCommand implements Handles<'SHOW_PEAK_QUIZ_VIEW'> {
  static override readonly commands = ['SHOW_PEAK_QUIZ_VIEW'] as const;

  /**
   * `info` leaves out `quiz_result`. Sent again with it, the result page would open over and over.
   */
  _do_show_peak_quiz_view({ quiz_result, ...info }: QuizInfo): void {
    const layer = UI_ZORDER_POPUP;
    if (quiz_result) {
      notify('REQ_SYNC_BASIC_INFO');
      openView(PeakArenaQuizResultView, {
        layer,
        opened: (view) => view.showResult(quiz_result),
        // After `left`, nothing more opens.
        ended: (how) => how !== 'left' && notify('SHOW_PEAK_QUIZ_VIEW', info),
      });
    } else if (info.quiz_now.state === QuizState.EXCLUDED) {
      // The page may still be open from before, as its reload also ends up here.
      closeView(PeakArenaQuizView);
      tip(PLAYS_IN_MATCH);
      queryQuizDigest();
    } else {
      // Its players and past matches open over it.
      openView(PeakArenaQuizView, { layer, keepsPlace: true, opened: (view) => view.updateView(info) });
    }
  }
}
