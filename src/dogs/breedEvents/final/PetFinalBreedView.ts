/*
 * Shows the final breed on the shared `EventPanel` and adds the switch of the target. A full state
 * comes in through `updateView`, a switched offer through `updateBtnChange` alone, which redraws
 * the target, the cost and the text but not the odds.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ODDS_RISE_UNTIL } from '#config/TextId';
import * as ui from '#ui/pages';
import { showGrade } from '../../components/parts';
import { gradeRow } from '../../model/tables';
import { EventPanel } from '../EventPanel';
import { getCanChangeEvaluate } from '../rules';
import type { BreedEventOffer, RunningEvent } from '../wire';
import { PetFinalBreedMediator } from './PetFinalBreedMediator';

/** The page of the final breed event, whose target can be switched before the first try. */
export class PetFinalBreedView extends ui.game.petBreed.supperBreed1UI {
  static readonly mediator = PetFinalBreedMediator;

  readonly panel = new EventPanel(this, true);

  updateView(event: RunningEvent): void {
    this.panel.show(event);
    this.btnChange.visible = event.extreme_version > 0;
    this.btnChange.gray = event.cur_breed_amounts > 0;
    this.updateBtnChange(event.cur_breed_info);
  }

  updateBtnChange(offer: BreedEventOffer): void {
    const xiyoudu = gradeRow(offer.target_evaluate)?.cLevel ?? '';
    // Merges the offer into the panel's event, so the next try checks the food against the new
    // cost.
    this.panel.showOffer(offer);
    // The emblem on the button shows the grade to switch to, not the current target.
    showGrade(this.imgS, getCanChangeEvaluate(offer.target_evaluate));
    this.text05.text = GameLanguage.getFormatTextByTextID(ODDS_RISE_UNTIL, { xiyoudu });
  }
}
