/*
 * Ties the bar's auto button to the board's optional self-throwing mode and holds its on/off
 * state. Every change of that state goes through `set`, which switches the flag, the bar's touch
 * handling, the button's animation and the board together. Star updates only decide whether the
 * button is visible, while strength is needed to turn the mode on and a lack of it turns the mode
 * off.
 */
import { ConstVal } from '#config/ConstVal';
import { STRENGTH_SHORT_FOR_AUTO } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import type { Touch } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { MainControlView } from './MainControlView';

declare module '#core/Notifications' {
  interface Notifications {
    /** The level board refused a throw for lack of strength. */
    NO_STRENGTH: void;
    /** Turns automatic throwing off. */
    STOP_AUTO_SHOOT: void;
  }
}

/** The button that lets the board throw by itself. While that is on, a tap anywhere turns it off. */
export class AutoShootSwitch {
  private isOn = false;

  constructor(private readonly view: MainControlView) {
    const close = () => this.closeAutoShoot();
    view.btn_auto.onClick(view, (touch) => this.onBtnAutoShoot(touch));
    view.onClick(view, close);
    listen(view, {
      UPDATE_STAR: () => this.unlockAutoShoot(),
      UPDATE_STRENGTH: () => hasStrength() || close(),
      NO_STRENGTH: close,
      STOP_AUTO_SHOOT: close,
      TRIGGER_GUIDE: close,
      PLATFORM_ON_HIDE: close,
    });
    this.unlockAutoShoot();
  }

  private unlockAutoShoot(): void {
    const { btn_auto, board } = this.view;
    // Without a configured threshold the infinite fallback keeps the button hidden, as no star
    // count reaches it.
    const threshold = ConstVal('ROTARY_AUTOSHOOT_OPEN_STAR', Number.POSITIVE_INFINITY);
    btn_auto.visible =
      (board.autoShoot?.isOpen() ?? false) && PlayerProxy.getCurPlayerProxy().highestStar >= threshold;
  }

  private onBtnAutoShoot(touch: Touch): void {
    if (!hasStrength()) return tip(STRENGTH_SHORT_FOR_AUTO, 'autoshootmode_nostrength');
    // Without this the same tap would go on to the bar's own click handler, which would turn the
    // mode off again at once.
    touch.stopPropagation();
    this.set(!this.isOn);
  }

  private closeAutoShoot(): void {
    if (this.isOn) this.set(false);
  }

  private set(isOn: boolean): void {
    const { view } = this;
    this.isOn = isOn;
    // While the mode is on, the bar itself catches touches, so a tap on its free area reaches
    // `close`.
    view.mouseThrough = !isOn;
    if (isOn) view.auto2.play(0, true);
    else {
      view.auto2.stop();
      view.auto1.goto(0);
    }
    view.board.autoShoot?.set(isOn);
  }
}

function hasStrength(): boolean {
  const { bag, throwCost } = PlayerProxy.getCurPlayerProxy();
  return bag.strength >= throwCost.strengthCostTimes;
}
