import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { PetVisitorEntryMediator } from './PetVisitorEntryMediator';

/** The panel from which the player visits a yard or a home, or looks up their own visitors. */
export class PetVisitorEntryView extends ui.game.petBreed.petVisitorEnterUI {
  static readonly mediator = PetVisitorEntryMediator;

  override openComplete(): void {
    if (!this.go.isPlaying) this.initAnims();
  }

  /** Brings the dog back to its idle loop. */
  initAnims(): void {
    this.go.reset();
    this.loop.play(0, true);
  }

  updateRedPoint(): void {
    const badge = PlayerProxy.getCurPlayerProxy().badges.redPointsData[RedPointType.PET_VISIT_RECORD];
    const count = Number(badge?.cur_data?.unread_count ?? 0);
    this.imgNew.visible = badge?.status === 1 && count > 0;
    this.textNew.text = count;
  }
}
