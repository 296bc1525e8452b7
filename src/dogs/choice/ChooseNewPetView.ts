import * as ui from '#ui/pages';
import { askForRoom } from '../room/askForRoom';
import { BreedLocks } from '../unlock/BreedLocks';
import { NewPetMessageHandler } from '../unlock/NewPetMessageHandler';
import { KindCarousel } from './KindCarousel';

/** Lets the player choose the next kind to unlock. */
export class ChooseNewPetView extends ui.game.petBreed.ChooseDogUI {
  readonly carousel = new KindCarousel(this);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.done.onClick(this, this.confirm, { throttle: 1000 });
  }

  override openComplete(): void {
    this.shine.play(0, true);
  }

  override closeComplete(): void {
    this.shine.stop();
    this.visible = false;
  }

  /** A dog comes with the kind, which gifts may have filled before. */
  private confirm(): void {
    const kind = this.carousel.selectType;
    askForRoom(this, [kind], () => {
      NewPetMessageHandler.sendUnlockBreedPet(kind, BreedLocks.getInstance().unlockBreedPetList.length + 1);
      this.closeView();
    });
  }
}
