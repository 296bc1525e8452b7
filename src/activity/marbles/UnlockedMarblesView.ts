/*
 * Fills a row with capsules and their names, and closes on either button. `show` copies the ids,
 * so the list doesn't share the caller's array.
 */
import * as ui from '#ui/pages';
import { marbleName, showCapsule } from './marbles';

const THROTTLE = 500;

/** Shows the donuts that the shop sells from now on. */
export class UnlockedMarblesView extends ui.game.operatingActivities.MarblesHandbook.UnlockedMarblesUI {
  private readonly marbles = this.unlockShopList.onRender(this, (cell, id: number) => {
    showCapsule(cell.getChildByName('boxDonut'), id);
    cell.getChildByName('buyNum').text = marbleName(id);
  });

  override init(): void {
    super.init();
    // Both buttons do the same, as there is nothing to confirm.
    for (const button of [this.btnClose, this.btnUnlockShopSure])
      button.onClick(this, this.closeView, { throttle: THROTTLE });
  }

  show(marbles: readonly number[]): void {
    this.marbles.array = [...marbles];
  }
}
