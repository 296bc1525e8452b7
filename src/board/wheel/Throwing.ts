import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { TurntableCommand } from '../TurntableCommand';
import { GameUIStatus } from '../turn/enums';
import type { GameUIView } from './GameUIView';
import { StrengthOffers } from './StrengthOffers';

const PACE_MS = 196;
/** A finger that stays down for so long throws on. */
const HOLD_MS = 300;
/** So many throws in a row may fail, as on a slow device, before a hold ends. */
const PATIENCE = 10;

/** Throws the knives of a board: one with each press, and more while the finger stays down. */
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
    else if (!TurntableCommand.isCanShootKnife() || this.failures++ >= PATIENCE) this.release();
  }

  /** Whether a knife has left. */
  private throwKnife(): boolean {
    const { board } = this;
    const isIdle = board.status === GameUIStatus.IDLE;
    const { bag, throwCost } = PlayerProxy.getCurPlayerProxy();
    if (bag.strength + throwCost.curgame_use_tili < throwCost.strengthCostTimes) {
      // Once for each press: what has opened under the finger stays.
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
