import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { TurntableCommand } from '../TurntableCommand';
import { GameUIStatus } from '../turn/enums';
import type { GameUIView } from './GameUIView';
import { StrengthOffers } from './StrengthOffers';

const PACE_MS = 196;
/** Holding a press this long starts continuous throwing. */
const HOLD_MS = 300;
/** How many throws in a row may fail, as on a slow device, before a hold ends. */
const MAX_FAILURES = 10;

/** Handles throw input: one knife per press, and more while the press is held. */
export class Throwing {
  destroyed = false;
  private pressedAt = 0;
  private failures = 0;

  private readonly offers = new StrengthOffers();

  constructor(private readonly board: GameUIView) {}

  press(): void {
    this.pressedAt = clock.now;
    this.failures = 0;
    clock.loop(PACE_MS, this, this.holdOn);
    this.throwKnife();
  }

  release(): void {
    clock.clear(this, this.holdOn);
  }

  private holdOn(): void {
    if (clock.now - this.pressedAt < HOLD_MS) return;
    if (this.throwKnife()) this.failures = 0;
    else if (!TurntableCommand.isCanShootKnife() || this.failures++ >= MAX_FAILURES) this.release();
  }

  /** Returns whether a knife was thrown. */
  private throwKnife(): boolean {
    const { board } = this;
    const isIdle = board.status === GameUIStatus.IDLE;
    const { bag, throwCost } = PlayerProxy.getCurPlayerProxy();
    if (bag.strength + throwCost.curgame_use_tili < throwCost.strengthCostTimes) {
      // End the hold, so that whatever opens under the finger stays open.
      this.release();
      this.offers.show(isIdle);
      return false;
    }
    if (!isIdle || !TurntableCommand.isCanShootKnife() || !board.shootKnife()) return false;
    notify('PLAY_EFFECT', 'shoosh');
    notify('KNIFE_SHOOT');
    return true;
  }
}
