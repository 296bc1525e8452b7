/*
 * Toggles the player's strength cost between 1 and 2 and keeps the button's two faces in step with
 * it. A tap has to pass the star check, the animation check and the wheel check before
 * `realClickCostTimes` changes the value; that method checks nothing itself. The value lives in
 * the player's `throwCost`, and the faces are redrawn on `UPDATE_COST_TIMES`, so whoever changes
 * the value must also send that notification.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { DOUBLE_IS_LOCKED, NOW_DOUBLE, NOW_SINGLE, WHEEL_HAS_BEGUN } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { MainControlView } from './MainControlView';

const throwCost = () => PlayerProxy.getCurPlayerProxy().throwCost;
const isDouble = () => throwCost().strengthCostTimes === 2;
const faceOf = (double: boolean) => ResManager.getResDir(`mainControl/img_${double ? 'double' : 'one'}.png`);

/** The button that sets whether a wheel costs one strength or two. */
export class CostSwitch {
  constructor(private readonly view: MainControlView) {
    view.btn_cost_times.onClick(view, () => this.onBtnCostTimes());
    listen(view, { UPDATE_COST_TIMES: () => this.updateCostSkin() });
    this.updateCostSkin();
  }

  /** Switches to the other cost, and flips the button like a coin. */
  realClickCostTimes(): void {
    throwCost().strengthCostTimes = isDouble() ? 1 : 2;
    // Sent after the value changes and before the flip, so both faces have their new skins when
    // the animation starts.
    notify('UPDATE_COST_TIMES');
    notify('PLAY_EFFECT', 'ui_pick');
    if (isDouble()) tip(NOW_DOUBLE, 'cstmode2');
    else tip(NOW_SINGLE, 'cstmode1');
    this.view.beishu.play();
  }

  private onBtnCostTimes(): void {
    const { view } = this;
    const val0 = ConstVal('ROTARY_DOUBLE_OPEN_STAR', Number.POSITIVE_INFINITY);
    // Only raising the cost needs stars: a player at 2 can go back to 1 with any star count.
    if (!isDouble() && PlayerProxy.getCurPlayerProxy().highestStar < val0) {
      const text = GameLanguage.getFormatTextByTextID(DOUBLE_IS_LOCKED, { val0 });
      return notify('SHOW_TIPS', { text, key: 'not enough star' });
    }
    // A second tap during the flip is dropped, so a quick double tap changes the cost once.
    if (view.beishu.isPlaying) return;
    if (view.board.isWheelUntouched()) this.realClickCostTimes();
    else tip(WHEEL_HAS_BEGUN, 'cannot change cost times');
  }

  /** `img_double` shows the current cost, and `img_one` the face that the flip turns away. */
  private updateCostSkin(): void {
    this.view.img_double.skin = faceOf(isDouble());
    this.view.img_one.skin = faceOf(!isDouble());
  }
}
