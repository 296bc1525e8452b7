import * as ui from '#ui/pages';

/** Announces that the player has opened the final breed. */
export class PetFinalBreedTipsView extends ui.game.petBreed.supperBreedTipsUI {
  override init(): void {
    super.init();
    for (const button of [this.btnDone, this.btnClose]) button.onClick(this, this.closeView);
  }

  override openComplete(): void {
    this.xunhuan.play(0, true);
  }
}
