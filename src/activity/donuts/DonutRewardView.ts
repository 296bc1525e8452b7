/*
 * Books a won donut in the player's bag, loads its picture and then shows it on a page with a keep
 * and a share button. The booking comes first and does not wait for the picture. `NewDonut` fills
 * and animates the page, and both buttons end in `leave`, which closes the view after the last
 * animation.
 */
import { getDonutInfoConfig } from '#config/donuts';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { loadOne } from '#engine';
import { SHARE_TYPE } from '#platform/share/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import * as ui from '#ui/pages';
import { NewDonut } from './NewDonut';
import { shareDonut } from './shareDonut';

/** Books the donut in the bag and presents it. */
class DonutRewardViewMediator extends VexaMediator<DonutRewardView> {
  static override readonly NAME = 'DonutRewardViewMediator';

  override onRemove(): void {
    super.onRemove();
    notify('DONUT_REWARD_VIEW_DESTROYED');
  }
}

/** Presents a donut that the player has got. Further ones take its place. */
export class DonutRewardView extends ui.game.main.Turntable3UI {
  static readonly BUNDLE_NAME = 'DonutBase';
  static readonly mediator = DonutRewardViewMediator;

  /**
   * Created together with the page, so the result box is hidden before any picture is loaded.
   */
  private readonly newDonut = new NewDonut(this);
  /**
   * The kind booked last, kept for the share button; 0 until a known donut arrives.
   */
  private type = 0;

  override init(): void {
    super.init();
    this.btnMake.onClick(this, () => this.leave());
    this.btnShowoff.onClick(this, () => {
      shareDonut(this.type, SHARE_TYPE.SHARE_DONUT_DRAWING, 'DonutDrawingView', 'get donut return');
      this.leave();
    });
  }

  updateFeedbackRendering({ type, amount }: ItemAmount): void {
    const row = getDonutInfoConfig()[type];
    // An unknown kind books nothing. A page already on show stays as it is, and a hidden one is
    // destroyed.
    if (!row) return this.visible ? undefined : this.destroy();
    const { bag } = PlayerProxy.getCurPlayerProxy();
    // Must be read before `addProp`: afterwards the bag holds the donut, and a first one would
    // pass for a known one.
    const isNew = !bag.hasItem(type);
    bag.addProp([{ type, amount }]);
    this.type = type;
    loadOne(ResManager.getResDir(row.cRes), this, () => {
      this.newDonut.set(type, isNew);
      // A further donut only swaps the images; opening and revealing belong to the first.
      if (this.visible) return;
      this.openView();
      this.newDonut.reveal();
    });
  }

  private leave(): void {
    if (!this.isOpen) return;
    this.newDonut.leave(() => this.closeView());
  }
}
