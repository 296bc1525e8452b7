import { GameLanguage } from '#config/GameLanguage';
import { ODDS_RISE, TOWARDS_FINAL_BREED } from '#config/TextId';
import * as ui from '#ui/pages';
import { PetQualificationScoreType } from '../../model/enums';
import { PetManager } from '../../model/PetManager';
import { EventPanel } from '../EventPanel';
import type { RunningEvent } from '../wire';
import { PetSuperBreedMediator } from './PetSuperBreedMediator';

/** The page of the super breed event. */
export class PetSuperBreedView extends ui.game.petBreed.supperBreedUI {
  static readonly mediator = PetSuperBreedMediator;

  readonly panel = new EventPanel(this);

  updateView(event: RunningEvent): void {
    this.panel.show(event);
    this.updatePetTargetLabel();
  }

  /** Counts the dogs that lead to the final breed, once the player has any. */
  updatePetTargetLabel(): void {
    const num = PetManager.getInstance().getDogListWithEvaluate(PetQualificationScoreType.SSSSS, true).length;
    this.text05.text = GameLanguage.getFormatTextByTextID(num > 0 ? TOWARDS_FINAL_BREED : ODDS_RISE, { num });
  }
}
