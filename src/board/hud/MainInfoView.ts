/*
 * Shows the knives of a turn as a centred row of marks, which grows and shrinks with the turn's
 * total.
 */
import * as ui from '#ui/pages';
import { MainInfoMediator } from './MainInfoMediator';
import { Marks } from './Marks';

const KNIFE_STEP = 24;

/** The classic board's HUD. */
export class MainInfoView extends ui.game.main.DonutUI {
  static readonly mediator = MainInfoMediator<MainInfoView>;

  private readonly knifeBox = this.field.getChildByName('knife');
  private readonly knives = new Marks(
    this.knifeBox,
    { page: MainInfoView.uiPage, name: 'knifeItem' },
    { x: KNIFE_STEP, y: 0 },
  );

  updateKnifeCount(curCount: number, maxCount: number): void {
    // Five knives make the row 120 wide; `centerX` in the layout then keeps it in the middle.
    this.knifeBox.width = KNIFE_STEP * maxCount;
    this.knifeBox.visible = maxCount > 0;
    this.knives.show(curCount, maxCount);
  }
}
