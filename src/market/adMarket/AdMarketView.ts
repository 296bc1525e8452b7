/*
 * Shows the three ad boxes and keeps their countdowns current. The view owns the `AdBox` objects
 * and the timer, while its mediator fetches the offers and handles the claim buttons.
 */
import { clock } from '#engine';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { AdBox } from './AdBox';
import { AdMarketViewMediator } from './AdMarketViewMediator';

const BOXES = ['boxReward1', 'boxReward2', 'boxReward3'] as const;
const TICK = 1000;

/** Boxes with rewards for watching ads. */
export class AdMarketView extends ui.game.GeneralReward4UI {
  static readonly mediator = AdMarketViewMediator;

  /**
   * The order matters: the mediator matches boxes with offers and ad placements by index.
   */
  readonly boxes = BOXES.map((name) => new AdBox(this.boxQiandao.getChildByName(name)));

  override init(): void {
    super.init();
    for (const { button } of this.boxes) applyAdIconSwitch(button.getChildByName('iconWatch'));
    this.btnBack.onClick(this, this.closeView);
    this.black01.onClick(this, this.closeView);
    // Each tick computes the time left from the server time, so a late tick causes no lasting
    // error.
    clock.loop(TICK, this, this.timerLoopRewardState);
  }

  timerLoopRewardState(): void {
    for (const box of this.boxes) box.refresh();
  }
}
